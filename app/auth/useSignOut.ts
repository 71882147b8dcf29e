import { alert } from '../core/platform/alert';
import { areWordsLeft } from '../core/session/keptWords';
import { useChange } from '../ui/useChange';
import { signOut } from './signOut';

/** Asks only who has written what no server has yet: the phone forgets everything. */
const maySignOut = async () =>
  !(await areWordsLeft()) ||
  new Promise<boolean>((answer) => {
    alert('Not saved yet', 'What you wrote and did not save or send will be lost.', [
      { text: 'Cancel', style: 'cancel', onPress: () => answer(false) },
      { text: 'Logout', style: 'destructive', onPress: () => answer(true) },
    ]);
  });

/** Signs the user out: every way to do so in the app comes here. */
export function useSignOut() {
  const leave = useChange({
    about: ['way-out'],
    final: 'Signing you out…',
    mutationFn: signOut,
  });
  const ask = useChange({
    mutationFn: maySignOut,
    onSuccess: (isAgreed) => isAgreed && leave.mutate(),
  });
  return { signOut: () => ask.mutate(), isLeaving: leave.isPending };
}
