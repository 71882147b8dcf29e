import { call, post } from '../../core/http/call';
import { once } from '../../core/http/once';
import { list, number, type Read, record, text } from '../../core/kinds';
import { getDependentOrder } from '../orders/api';

/** Somebody who shares, or has shared, one of the client's plans. */
const dependent = record({ id: number, email: text });
export type Dependent = Read<typeof dependent>;

export const dependentsKey = ['dependents'];

const dependents = list(dependent, 'email');
export const getDependents = async () => dependents(await call('/user/dependents'));

const told = record({ message: text });
export interface DependentInvitation {
  name: string;
  email: string;
  order_id: number | null;
}
export const sendInvite = once({
  send: async (invitation: DependentInvitation) =>
    told.read(await post('/order/dependent/send-invite', invitation)),
  async alike({ name, email, order_id }) {
    if (!order_id) return [];
    const { dependentOrders } = await getDependentOrder(order_id);
    return dependentOrders
      .filter((one) => one.name === name && one.email.toLowerCase() === email.toLowerCase())
      .map(({ wp_order_id }) => wp_order_id);
  },
  isTakenOnce: true,
});
