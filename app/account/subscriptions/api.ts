import { call } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import { path } from '../../core/http/path';
import { figure, id, list, maybe, type Read, record, text } from '../../core/kinds';
import type { Id } from '../../core/store';

/** A plan that is charged again and again. */
const userSubscription = record({
  id,
  product_name: text,
  currency: text,
  final_amount: maybe(figure),
  start: maybe(text),
  end: maybe(text),
  next_charge: maybe(text),
  /** "active", "paused", "canceled", "completed", or a word that the app does not know. */
  status: text,
  /** Who takes the payments. */
  gateway: text,
  /** What has been charged under it. */
  orders: list(record({ id, created_at: text }), 'id'),
});
export type UserSubscription = Read<typeof userSubscription>;

export const subscriptionsKey = ['subscriptions'];

const subscriptions = list(userSubscription, 'id');
export const getSubscriptions = (): Promise<UserSubscription[]> =>
  orNone(subscriptions, call('/subscription'));

export const pauseSub = (id: Id) => call(path`/subscription/${id}/pause`, { method: 'PATCH' });

export const resumeSub = (id: Id) => call(path`/subscription/${id}/resume`, { method: 'PATCH' });

export const cancelSub = (id: Id) => call(path`/subscription/${id}/cancel`, { method: 'DELETE' });
