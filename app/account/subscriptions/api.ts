import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import type { Id } from '../../core/store';
import { boughtList } from '../api';

/** A plan that is charged again and again. */
export interface UserSubscription {
  id: Id;
  product_name: string;
  currency: string;
  final_amount: number | string;
  start?: string | null;
  end?: string | null;
  next_charge?: string | null;
  /** "active", "paused", "canceled", "completed", or a word that the app does not know. */
  status: string;
  /** Who takes the payments. */
  gateway: string;
  /** What has been charged under it. */
  orders: { id: Id; created_at: string }[];
}

export const subscriptionsKey = ['subscriptions'];

export async function getSubscriptions(): Promise<UserSubscription[]> {
  const answer = await call<UserSubscription[]>('/subscription');
  return boughtList(answer, 'id').map((subscription) => ({
    ...subscription,
    orders: listOf(subscription.orders, 'id'),
  }));
}

export const pauseSub = (id: Id) =>
  call<unknown>(path`/subscription/${id}/pause`, { method: 'PATCH' });

export const resumeSub = (id: Id) =>
  call<unknown>(path`/subscription/${id}/resume`, { method: 'PATCH' });

export const cancelSub = (id: Id) =>
  call<unknown>(path`/subscription/${id}/cancel`, { method: 'DELETE' });
