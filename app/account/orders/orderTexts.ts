import { readableDate } from '../../core/dates/dates';
import { shownPrice } from '../PlanFacts';
import type { DependentOrder, OrderHistoryEntry, SharedPlaces } from './api';

/** A count that the server does not tell is no 0. */
const countOf = (count: number | undefined) => count ?? '–';

/** "1 / 3" */
export const placesOf = ({ dependentOrders, dependentCount }: SharedPlaces, between: string) =>
  dependentOrders.length + between + countOf(dependentCount);

/** What a card of the order history says of an order. */
export function orderTexts(order: OrderHistoryEntry) {
  const { currency, amount_usd, start, end } = order;
  const [taken, sessions] = [countOf(order.sessionTaken), countOf(order.sessions)];
  return {
    used: `${taken} / ${sessions}`,
    price: shownPrice(currency, amount_usd),
    duration: `${readableDate(start)} - ${readableDate(end)}`,
    sessions: `${taken} taken out of ${sessions}`,
    dependents: placesOf(order, ' / '),
  };
}

/** Whether all places are taken. */
export const isFull = ({ dependentOrders, dependentCount }: SharedPlaces) =>
  dependentCount !== undefined && dependentOrders.length >= dependentCount;

/** The number that an order's id begins with; none when there is no order with it. */
export const orderIdOf = (given: DependentOrder['orderId']): number | undefined =>
  Number.parseInt(String(given), 10) || undefined;
