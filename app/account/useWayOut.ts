import { useChange } from '../ui/useChange';

/** One way out of the account. `final` says what goes on. */
export function useWayOut(leave: () => Promise<void>, final = 'Deleting your account…') {
  const { mutate, isPending } = useChange({ about: ['way-out'], final, mutationFn: leave });
  return { leave: () => mutate(), isLeaving: isPending };
}
