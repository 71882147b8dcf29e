/*
 * Wraps `leave` as a change about `way-out`, and returns a starter that takes no arguments.
 */
import { useChange } from '../ui/useChange';

/** Deletes the account. */
export function useAccountDeletion(leave: () => Promise<void>) {
  const final = 'Deleting your account…';
  const { mutate } = useChange({ about: ['way-out'], final, mutationFn: leave });
  return { leave: () => mutate() };
}
