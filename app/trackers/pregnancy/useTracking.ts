import { changeCached } from '../../core/http/changeCached';
import { lookInTime } from '../../core/http/look';
import { queryClient } from '../../core/http/queryClient';
import { needed, number } from '../../core/kinds';
import { endSnackbar, showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { createPregnancyEntry, pregnancyQuery, updatePregnancyEntry } from './api';
import type { TrackedPregnancy } from './progress';

const { queryKey } = pregnancyQuery;
const known = needed(number);

const show = (tracked: TrackedPregnancy | null) =>
  void changeCached<TrackedPregnancy | null>({ queryKey }, () => tracked);

const read = () => queryClient.fetchQuery({ ...pregnancyQuery, retry: false });

/** After a failure, which may be one of the answer alone. */
const isTracked = () => lookInTime(read()).then(Boolean, () => false);

const START_FAILED = 'Failed to start tracking. Please try again.';
const STOPPED = 'Tracking stopped';

/** Starts and stops the tracking of a pregnancy. */
export function useTracking() {
  const start = useChange({
    // All of them wait for each other.
    about: queryKey,
    mutationFn: createPregnancyEntry,
    // It would bring the former one back over this one.
    onMutate: () => endSnackbar(STOPPED),
    onSuccess: (_, lmpDate) => show({ lmpDate }),
    onError: async () => (await isTracked()) || showFailure(START_FAILED),
  });
  const resume = useChange({
    about: queryKey,
    mutationFn: ({ id }: TrackedPregnancy) => updatePregnancyEntry(known(id), 1),
    onSuccess: (_, tracked) => show(tracked),
    onError: async (_, tracked) => (await isTracked()) || showFailure(START_FAILED, undo(tracked)),
  });
  const undo = (tracked: TrackedPregnancy) => ({
    action: { label: 'Undo', onPress: (): void => resume.mutate(tracked) },
  });
  const stop = useChange({
    about: queryKey,
    async mutationFn(tracked: TrackedPregnancy) {
      // What has just begun has no id until it has been read again.
      const stored = tracked.id ? tracked : await read();
      if (!stored) return null;
      // Its answer alone may get lost.
      await updatePregnancyEntry(known(stored.id), 0).catch(async (error) => {
        if (await lookInTime(read())) throw error;
      });
      return stored;
    },
    onSuccess(stored) {
      show(null);
      // A slip of the thumb must not cost somebody the weeks behind her.
      showSnackbar(STOPPED, stored ? undo(stored) : undefined);
    },
    onError() {
      showFailure('Failed to stop tracking. Please try again.');
      void queryClient.invalidateQueries({ queryKey });
    },
  });
  return { start: start.mutate, stop: stop.mutate, isBusy: start.isPending };
}
