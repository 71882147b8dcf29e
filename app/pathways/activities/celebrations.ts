import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { emitter } from '../../core/flow/emitter';
import { acknowledgeConfetti, fetchUncelebratedActivity, pathwayKeys } from '../api';
import { refreshPathways } from '../refresh';

/** What the user has closed in this run. The server may not know it yet, but nobody is shown it twice. */
const closed = new Set<number>();
const changes = emitter();

function close(id: number) {
  closed.add(id);
  changes.tell();
}

/** The activity to celebrate on this screen now, if any. The server names one at a time. */
export function useCelebration() {
  const isFocused = useIsFocused();
  const { data: record } = useQuery({
    queryKey: pathwayKeys.uncelebrated(),
    queryFn: fetchUncelebratedActivity,
    // Read whenever the screen is shown. Beneath another one it would celebrate over that.
    enabled: isFocused,
  });
  const id = record?.id;
  const isClosed = useSyncExternalStore(changes.on, () => id !== undefined && closed.has(id));

  // The server names the next one only when it knows of this, so it is told again at each visit.
  const told = useRef(new Set<number>());
  useEffect(() => {
    if (!isFocused) return told.current.clear();
    if (id === undefined || !isClosed || told.current.has(id)) return;
    told.current.add(id);
    acknowledgeConfetti(id).then(refreshPathways, () => {});
  }, [isFocused, id, isClosed]);

  return {
    celebrated: isFocused && record && !isClosed ? record : undefined,
    close,
  };
}
