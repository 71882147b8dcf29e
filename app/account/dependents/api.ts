import { arriveNew } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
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
export const sendInvite = (invitation: DependentInvitation) =>
  arriveNew(
    `dependent ${invitation.order_id} ${invitation.email}`,
    () => post<{ message?: string }>('/order/dependent/send-invite', invitation),
    () => isInvited(invitation),
  );

async function isInvited({ email, order_id }: DependentInvitation): Promise<boolean> {
  if (!order_id) return false;
  const { dependentOrders } = await getDependentOrder(order_id);
  return dependentOrders.some((one) => one.email?.toLowerCase() === email.toLowerCase());
}
