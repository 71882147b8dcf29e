import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { arrive } from '../../../core/http/arrive';
import { messageOf } from '../../../core/http/errors';
import { once } from '../../../core/http/once';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import type { Session } from '../../records';
import {
  createDispute,
  getDisputeInfo,
  getSession,
  sendFeedbackForm,
  sessionKeys,
  VERDICT,
} from '../../sessionApi';
import { useComment } from '../../useComment';

/** Who says the same again has not said it by that. */
const addComment = once({
  send: ({ id, type, text }: Pick<Session, 'id' | 'type'> & { text: string }) =>
    createDispute(id, type, text, VERDICT.held),
  alike: async ({ id, type, text }) =>
    (await getDisputeInfo(id, type)).filter(({ message }) => message === text).map((one) => one.id),
});

/** What an expert can do about a session. One thing at a time: further presses wait for the answer. */
export function useVerdict({ id, type }: Session) {
  const queries = useQueryClient();
  const draft = useComment(`comment-${type}-${id}`);
  const [isSettled, setSettled] = useState(false);
  const [isFormSent, setFormSent] = useState(false);
  const leave = useLeave();
  const settle = () => {
    setSettled(true);
    leave();
  };

  const now = () => getSession(id, type);
  const judge = (state: 0 | 1, hasArrived: () => Promise<boolean>) =>
    arrive(() => createDispute(id, type, undefined, state), hasArrived);
  const actions = {
    async markAsInvalid() {
      await judge(VERDICT.notHeld, async () => (await now()).state === 'invalid');
      settle();
    },
    async markAsComplete() {
      await judge(VERDICT.held, async () =>
        ['pending', 'valid'].includes((await now()).state ?? ''),
      );
      showSnackbar('Success');
      settle();
    },
    async sendForm() {
      await arrive(
        () => sendFeedbackForm(id, type),
        async () => Boolean((await now()).feedback_form),
      );
      showSnackbar('Successfully sent');
      setFormSent(true);
    },
    async comment() {
      await addComment({ id, type, text: draft.text ?? '' });
      draft.discard();
      await queries.invalidateQueries({ queryKey: sessionKeys.dispute(id, type) });
    },
  };
  type Action = keyof typeof actions;
  const change = useChange({
    mutationFn: (action: Action) => actions[action](),
    onError: (error) =>
      showSnackbar(messageOf(error, 'Action failed'), { long: true, tone: 'error' }),
  });
  return {
    /** Tells what runs, or has been done. */
    isBusy: change.isPending || isSettled,
    isFormSent,
    /** What the expert has to say to a dispute. */
    draft,
    run: (action: Action, onDone?: () => void) => change.mutate(action, { onSuccess: onDone }),
  };
}
export type Verdict = ReturnType<typeof useVerdict>;
