import { usePreventRemove } from '@react-navigation/native';
import { useChange } from '../ui/useChange';

/** One way out of the account. Nobody leaves the screen while it is decided whether they are out. */
export function useWayOut(leave: () => Promise<void>) {
  const { mutate, isPending } = useChange({ mutationFn: leave });
  usePreventRemove(isPending, () => {});
  return { leave: () => mutate(), isLeaving: isPending };
}
