/*
 * Bundles the expert's actions on a session behind one run function, with one busy flag and the
 * draft of a comment. Each action goes through the same mutation, so success and failure are
 * handled alike. Marking a session closes the screen afterwards; sending the form or a comment
 * leaves it open.
 */
import { useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { readAgain } from '../../../core/http/readAgain';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useComment } from '../../../ui/useComment';
import { useLeave } from '../../../ui/useGoBack';
import type { Session } from '../../records';
import { createDispute, sendFeedbackForm, sessionKeys, VERDICT } from '../../sessionApi';
import { useDispute } from '../Timeline';
import { readSession } from '../useSession';

/** What an expert can do about a session. One thing at a time: further presses wait for the answer. */
export function useVerdict(session: Session) {
  const { id, type } = session;
  // The callback below looks for a text among the messages already in the dispute. It yields
  // undefined until those are loaded.
  const { data: steps } = useDispute(session);
  const draft = useComment(`comment-${type}-${id}`, (text) =>
    steps?.some(({ message }) => message === text),
  );
  // Keeps isBusy true once a verdict is through. isPending alone would drop back to false and free
  // the buttons while the screen is closing.
  const [isSettled, setSettled] = useState(false);
  const leave = useLeave();
  const settle = () => {
    setSettled(true);
    leave();
  };

  // A rejected request ends its action at the await: nothing is settled, reported as sent or
  // discarded, and onError takes over.
  const actions = {
    async markAsInvalid() {
      await createDispute(id, type, undefined, VERDICT.notHeld);
      settle();
    },
    async markAsComplete() {
      await createDispute(id, type, undefined, VERDICT.held);
      showSnackbar('Success');
      settle();
    },
    async sendForm() {
      await sendFeedbackForm(id, type);
      showSnackbar('Successfully sent');
    },
    // The draft is discarded only after the post succeeds, so a failed one keeps its text. The
    // dispute is read again last, and onDone waits for that too.
    async comment() {
      await createDispute(id, type, draft.text, VERDICT.held);
      draft.discard();
      await readAgain(sessionKeys.dispute(id, type));
    },
  };
  type Action = keyof typeof actions;
  const change = useChange({
    mutationFn: (action: Action) => actions[action](),
    onError: (error) => {
      showFailure(messageOf(error, 'Action failed'), { long: true });
      readSession({ id, type });
    },
  });
  return {
    /** Tells what runs, or has been done. */
    isBusy: change.isPending || isSettled,
    /** What the expert has to say to a dispute. */
    draft,
    run: (action: Action, onDone?: () => void) => change.mutate(action, { onSuccess: onDone }),
  };
}
export type Verdict = ReturnType<typeof useVerdict>;
