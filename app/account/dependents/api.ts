/*
 * Reads the people with whom plans are shared and sends an invitation to a further one, passing
 * both answers through readers built from `core/kinds` before they are handed on.
 */
import { call, post } from '../../core/http/call';
import { list, number, type Read, record, text } from '../../core/kinds';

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
  /**
   * Null when the form has no order to name.
   */
  order_id: number | null;
}
export const sendInvite = async (invitation: DependentInvitation) =>
  told.read(await post('/order/dependent/send-invite', invitation));
