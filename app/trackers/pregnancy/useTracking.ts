import type { Day } from '../../core/dates/day';
import { endSnackbar, showSnackbar } from '../../ui/snackbar';
import { useEntryChange } from '../useEntryChange';
import { createPregnancyEntry, pregnancyQuery, updatePregnancyEntry } from './api';
import type { TrackedPregnancy } from './progress';

interface Ways<Input> {
  send: (input: Input) => Promise<unknown>;
  /** Whether a pregnancy is tracked afterwards. */
  tracks: boolean;
  /** Whether it is the one that was sent. */
  holds: (tracked: TrackedPregnancy | null, input: Input) => boolean;
  onSuccess?: (input: Input) => void;
  onRead?: (input: Input) => void;
}

const useTrackingChange = <Input>({ tracks, ...ways }: Ways<Input>) =>
  useEntryChange({
    ...ways,
    query: pregnancyQuery,
    onError: () =>
      showSnackbar(`Failed to ${tracks ? 'start' : 'stop'} tracking. Please try again.`, {
        tone: 'error',
      }),
  });

const changeTo = (value: 0 | 1) => (id: number) =>
  updatePregnancyEntry({ id, value, endDate: new Date() });

const STOPPED = 'Tracking stopped';

/** Starts and stops the tracking of a pregnancy. */
export function useTracking() {
  const start = useTrackingChange({
    send: createPregnancyEntry,
    tracks: true,
    // The user may have corrected the day since the answer got lost.
    holds: (tracked, lmp: Day) => tracked?.lmpDate === lmp,
    // It would bring the former one back over this one.
    onSuccess: () => endSnackbar(STOPPED),
  });
  const resume = useTrackingChange({
    send: changeTo(1),
    tracks: true,
    holds: (tracked) => tracked !== null,
  });
  const stop = useTrackingChange({
    send: changeTo(0),
    tracks: false,
    holds: (tracked) => tracked === null,
    // A slip of the thumb must not cost somebody the weeks behind her.
    onRead: (id) =>
      showSnackbar(STOPPED, {
        action: { label: 'Undo', onPress: () => resume.mutate(id) },
      }),
  });
  // All three wait for each other.
  return { start: start.mutate, stop: stop.mutate, isBusy: start.isRunning };
}
