import { useChange } from '../ui/useChange';

/** One way out of the account. */
export function useWayOut(leave: () => Promise<void>) {
  const { mutate, isPending } = useChange({ about: ['way-out'], mutationFn: leave });
  return { leave: () => mutate(), isLeaving: isPending };
}
