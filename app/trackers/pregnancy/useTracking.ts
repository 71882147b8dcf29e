import { timeout } from '../../core/flow/timeout';
import { changeCached } from '../../core/http/changeCached';
import { queryClient } from '../../core/http/queryClient';
import { LOOK_MS } from '../../core/http/takeAway';
import { whole } from '../../core/http/whole';
import { endSnackbar, showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { createPregnancyEntry, pregnancyQuery, updatePregnancyEntry } from './api';
import type { TrackedPregnancy } from './progress';

const { queryKey } = pregnancyQuery;

const show = (tracked: TrackedPregnancy | null) =>
  void changeCached<TrackedPregnancy | null>({ queryKey }, () => tracked);

const waysTo = (verb: 'start' | 'stop') => ({
  // All of them wait for each other.
  about: queryKey,
  async onError() {
    // The answer alone may have got lost.
    const now = await timeout(LOOK_MS, queryClient.fetchQuery({ ...pregnancyQuery, retry: false }));
    if (verb === 'start' ? now : now === null) return;
    showFailure(`Failed to ${verb} tracking. Please try again.`);
  },
});

const STOPPED = 'Tracking stopped';

/** Starts and stops the tracking of a pregnancy. */
export function useTracking() {
  const start = useChange({
    ...waysTo('start'),
    mutationFn: createPregnancyEntry,
    onSuccess(_, lmpDate) {
      // It would bring the former one back over this one.
      endSnackbar(STOPPED);
      show({ lmpDate });
    },
  });
  const resume = useChange({
    ...waysTo('start'),
    mutationFn: ({ id }: TrackedPregnancy) => updatePregnancyEntry(whole(id), 1),
    onSuccess: (_, tracked) => show(tracked),
  });
  const stop = useChange({
    ...waysTo('stop'),
    mutationFn: ({ id }: TrackedPregnancy) => updatePregnancyEntry(whole(id), 0),
    onSuccess(_, tracked) {
      show(null);
      // A slip of the thumb must not cost somebody the weeks behind her.
      showSnackbar(STOPPED, { action: { label: 'Undo', onPress: () => resume.mutate(tracked) } });
    },
  });
  return { start: start.mutate, stop: stop.mutate, isBusy: start.isPending };
}
