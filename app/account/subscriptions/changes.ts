import { useQueryClient } from '@tanstack/react-query';
import { arrive } from '../../core/http/arrive';
import { type Id, sameId } from '../../core/store';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import {
  cancelSub,
  getSubscriptions,
  pauseSub,
  resumeSub,
  subscriptionsKey,
  type UserSubscription,
} from './api';

export type SubChange = 'pause' | 'resume' | 'cancel';

interface Step {
  send: (id: Id) => Promise<unknown>;
  /** What the subscription is afterwards. */
  status: string;
  done: string;
}
const CHANGES: Record<SubChange, Step> = {
  pause: { send: pauseSub, status: 'paused', done: 'Your subscription is paused' },
  resume: { send: resumeSub, status: 'active', done: 'Your subscription is activated' },
  cancel: { send: cancelSub, status: 'canceled', done: 'Your subscription is canceled' },
};

/** A second try would be refused, so what the server lists counts when the answer gets lost. */
const make = ({ send, status }: Step, id: Id) =>
  arrive(
    () => send(id),
    async () =>
      (await getSubscriptions()).some((one) => sameId(one.id, id) && one.status === status),
  );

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
  const cache = useQueryClient();
  const { mutate, isPending } = useChange({
    about: ['subscription', id],
    mutationFn: () => make(CHANGES[change], id),
    onSuccess: () => {
      showSnackbar(CHANGES[change].done);
      onDone?.();
    },
    onSettled: (_, failure) => {
      // After a failure too: perhaps only the answer was lost.
      const reload = cache.invalidateQueries({ queryKey: subscriptionsKey });
      // Until the list tells the new status, the next change would be that of the old one.
      return failure ? undefined : reload;
    },
  });
  return { send: () => mutate(), isRunning: isPending };
}
