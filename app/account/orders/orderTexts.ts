import { readableDate } from '../../core/dates/dates';
import { shownPrice } from '../PlanFacts';
import type { DependentOrder, OrderHistoryEntry, SharedPlaces } from './api';

/** What a card of the order history says of an order. */
export function orderTexts(order: OrderHistoryEntry) {
  const { currency, amount_usd, start, end, sessions, sessionTaken } = order;
  return {
    used: `${sessionTaken} / ${sessions}`,
    price: shownPrice(currency, amount_usd),
    duration: `${readableDate(start)} - ${readableDate(end)}`,
    sessions: `${sessionTaken} taken out of ${sessions}`,
    dependents: `${order.dependentOrders.length} / ${order.dependentCount}`,
  };
}

/** All but what has certainly expired is still the client's to use. */
export const isExpired = ({ expired }: Pick<OrderHistoryEntry, 'expired'>) => expired === true;

/** Nobody else can share the order. */
export const isFull = ({ dependentOrders, dependentCount }: SharedPlaces) =>
  dependentOrders.length >= dependentCount;

/** The number that an order's id begins with; none when there is no order with it. */
export const orderIdOf = (given: DependentOrder['orderId']): number | undefined =>
  Number.parseInt(String(given), 10) || undefined;
