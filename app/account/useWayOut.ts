import { usePreventRemove } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { messageOf } from '../core/http/errors';
import { showSnackbar } from '../ui/snackbar';

/** One way out of the account. Nobody leaves the screen while it is decided whether they are out. */
export function useWayOut(leave: () => Promise<void>) {
  const { mutate, isPending } = useMutation({
    mutationFn: leave,
    onError: (error) => showSnackbar(messageOf(error)),
  });
  usePreventRemove(isPending, () => {});
  return { leave: () => mutate(), isLeaving: isPending };
}
