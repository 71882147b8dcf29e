import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { once } from '../../core/http/once';
import { getDependentOrder } from '../orders/api';

/** Somebody who shares, or has shared, one of the client's plans. */
export interface Dependent {
  id: number;
  email: string;
}

export const dependentsKey = ['dependents'];

export const getDependents = async () =>
  listOf(await call<Dependent[]>('/user/dependents'), 'email');

export interface DependentInvitation {
  name: string;
  email: string;
  order_id: number | null;
}
export const sendInvite = once({
  send: (invitation: DependentInvitation) =>
    post<{ message?: string }>('/order/dependent/send-invite', invitation),
  async alike({ name, email, order_id }) {
    if (!order_id) return [];
    const { dependentOrders } = await getDependentOrder(order_id);
    return dependentOrders
      .filter((one) => one.name === name && one.email?.toLowerCase() === email.toLowerCase())
      .map(({ wp_order_id }) => wp_order_id);
  },
  isTakenOnce: true,
});
