import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useLeaveWhen } from '../../../ui/useGoBack';
import type { Session } from '../../records';
import { createDispute, sendFeedbackForm, sessionKeys, VERDICT } from '../../sessionApi';

/** What an expert can do about a session. One thing at a time: further presses wait for the answer. */
export function useVerdict({ id, type }: Session) {
  const queries = useQueryClient();
  const [isSettled, setSettled] = useState(false);
  const [isFormSent, setFormSent] = useState(false);
  useLeaveWhen(isSettled);

  const actions = {
    async markAsInvalid() {
      await createDispute(id, type, undefined, VERDICT.notHeld);
      setSettled(true);
    },
    async markAsComplete() {
      await createDispute(id, type, undefined, VERDICT.held);
      showSnackbar('Success');
      setSettled(true);
    },
    async sendForm() {
      await sendFeedbackForm(id, type);
      showSnackbar('Successfully sent');
      setFormSent(true);
    },
    async comment(text: string) {
      await createDispute(id, type, text, VERDICT.held);
      await queries.invalidateQueries({ queryKey: sessionKeys.dispute(id, type) });
    },
  };
  type Action = keyof typeof actions;
  const change = useChange({
    mutationFn: ({ action, text = '' }: { action: Action; text?: string }) => actions[action](text),
    onError: (error) =>
      showSnackbar(messageOf(error, 'Action failed'), { long: true, tone: 'error' }),
  });
  return {
    /** Tells what runs, or has been done. */
    isBusy: change.isPending || isSettled,
    isFormSent,
    run: (action: Exclude<Action, 'comment'>) => change.mutate({ action }),
    comment: (text: string, onSent: () => void) =>
      change.mutate({ action: 'comment', text }, { onSuccess: onSent }),
  };
}
export type Verdict = ReturnType<typeof useVerdict>;
