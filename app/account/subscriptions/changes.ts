import { useRef } from 'react';
import { queryClient, tellFailureOf } from '../../core/http/queryClient';
import type { Id } from '../../core/store';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { cancelSub, pauseSub, resumeSub, subscriptionsKey, type UserSubscription } from './api';

export type SubChange = 'pause' | 'resume' | 'cancel';

interface Step {
  send: (id: Id) => Promise<unknown>;
  done: string;
}
const CHANGES: Record<SubChange, Step> = {
  pause: { send: pauseSub, done: 'Your subscription is paused' },
  resume: { send: resumeSub, done: 'Your subscription is activated' },
  cancel: { send: cancelSub, done: 'Your subscription is canceled' },
};

/** What a client can do with a subscription. Only one gateway lets payments rest. */
export function changesFor({
  status,
  gateway,
}: Pick<UserSubscription, 'status' | 'gateway'>): SubChange[] {
  const canRest = gateway === 'razorpay';
  if (status === 'active') return canRest ? ['cancel', 'pause'] : ['cancel'];
  return status === 'paused' && canRest ? ['cancel', 'resume'] : [];
}

/**
 * Sends a change of a subscription. `isRunning` is true while any change of it is under way, whoever
 * has sent it: a dialog may have been closed and opened again meanwhile. `onDone` is called also when
 * the sender is gone.
 */
export function useSubChange(id: Id, change: SubChange, onDone?: () => void) {
  const name = `Subscription # ${id}`;
  const isGone = useRef(false);
  const { mutate, isPending } = useChange({
    about: ['subscription', id],
    mutationFn: () => CHANGES[change].send(id),
    done: () => {
      isGone.current = true;
    },
    onSuccess: () => {
      const { done } = CHANGES[change];
      // The user may be asked about another one by then.
      showSnackbar(isGone.current ? `${name}: ${done}` : done);
      onDone?.();
    },
    onError: tellFailureOf(name),
    onSettled: (_, failure) => {
      // After a failure too: perhaps only the answer was lost.
      const reload = queryClient.invalidateQueries({ queryKey: subscriptionsKey });
      // Until the list tells the new status, the next change would be that of the old one.
      return failure ? undefined : reload;
    },
  });
  return { send: () => mutate(), isRunning: isPending };
}
