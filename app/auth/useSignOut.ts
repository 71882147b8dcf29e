import { usePageTexts } from '../core/i18n/useTranslate';
import { alert } from '../core/platform/alert';
import { areWordsLeft } from '../core/session/keptWords';
import { useChange } from '../ui/useChange';
import { signOut } from './signOut';
import { confirmLogoutTexts } from './texts';

/** Asks only who has written what no server has yet: the phone forgets everything. */
const maySignOut = async (t: typeof confirmLogoutTexts.english) =>
  !(await areWordsLeft()) ||
  new Promise<boolean>((answer) => {
    alert('Not saved yet', 'What you wrote and did not save or send will be lost.', [
      { text: t.cancel, style: 'cancel', onPress: () => answer(false) },
      { text: t.logout, style: 'destructive', onPress: () => answer(true) },
    ]);
  });

/** Signs the user out: every way to do so in the app comes here. */
export function useSignOut() {
  const t = usePageTexts(confirmLogoutTexts);
  const leave = useChange({
    about: ['way-out'],
    final: 'Signing you out…',
    mutationFn: signOut,
  });
  const ask = useChange({
    mutationFn: () => maySignOut(t),
    onSuccess: (isAgreed) => isAgreed && leave.mutate(),
  });
  return { signOut: () => ask.mutate(), isLeaving: leave.isPending };
}
