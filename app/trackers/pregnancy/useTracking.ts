import { showSnackbar } from '../../ui/snackbar';
import { useEntryChange } from '../useEntryChange';
import { createPregnancyEntry, pregnancyQuery, updatePregnancyEntry } from './api';

interface Ways<Input> {
  send: (input: Input) => Promise<unknown>;
  /** Whether a pregnancy is tracked afterwards. */
  tracks: boolean;
  onSuccess?: (input: Input) => void;
}

const useTrackingChange = <Input>({ tracks, ...ways }: Ways<Input>) =>
  useEntryChange({
    ...ways,
    query: pregnancyQuery,
    holds: (tracked) => (tracked !== null) === tracks,
    onError: () =>
      showSnackbar(`Failed to ${tracks ? 'start' : 'stop'} tracking. Please try again.`, {
        tone: 'error',
      }),
  });

const changeTo = (value: 0 | 1) => (id: number) =>
  updatePregnancyEntry({ id, value, endDate: new Date() });

/** Starts and stops the tracking of a pregnancy. */
export function useTracking() {
  const start = useTrackingChange({ send: createPregnancyEntry, tracks: true });
  const resume = useTrackingChange({ send: changeTo(1), tracks: true });
  const stop = useTrackingChange({
    send: changeTo(0),
    tracks: false,
    // A slip of the thumb must not cost somebody the weeks behind her.
    onSuccess: (id) =>
      showSnackbar('Tracking stopped', {
        long: true,
        action: { label: 'Undo', onPress: () => resume.mutate(id) },
      }),
  });
  // All three wait for each other.
  return { start: start.mutate, stop: stop.mutate, isBusy: start.isRunning };
}
