import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';

/** Somebody who shares, or has shared, one of the client's plans. */
export interface Dependent {
  id: number;
  email: string;
}

export const dependentsKey = ['dependents'];

export const getDependents = async () =>
  listOf(await call<Dependent[] | null>('/user/dependents'), 'email');

export interface DependentInvitation {
  name: string;
  email: string;
  order_id: number | null;
}
export const sendInvite = (invitation: DependentInvitation) =>
  post<{ message?: string } | null>('/order/dependent/send-invite', invitation);
