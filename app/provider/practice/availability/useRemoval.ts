/*
 * Removes entries through removeFrom, with one mutation per id, and tells the outcome in a
 * snackbar or through tellFailure.
 */
import { useMutation } from '@tanstack/react-query';
import { tellFailure } from '../../../core/http/queryClient';
import { showSnackbar } from '../../../ui/snackbar';
import { useEachOnce } from '../../../ui/useEachOnce';
import { type EntryList, removeFrom } from './lists';

/** Removes entries of a list, several at a time. */
export function useRemoval<Entry extends { id: number }>(list: EntryList<Entry>) {
  const { running: leaving, run } = useEachOnce();
  const { mutateAsync } = useMutation({
    mutationFn: (id: number) => removeFrom(list, id),
    onSuccess: () => showSnackbar(list.removed),
    onError: tellFailure,
  });
  // tellFailure has had the error by now; the catch only keeps the rejection from going unhandled.
  const remove = (id: number) => void run(id, () => mutateAsync(id).catch(() => {}));
  return { remove, leaving };
}
