import { DAY, toDate } from '../../../core/dates/dates';
import { daysBetween, localDay } from '../../../core/dates/day';
import type { ClientRequest } from '../records';

/** How many whole days a plan lasts on the calendar; none without both of its ends. */
function lengthOf({ order }: ClientRequest): number {
  const [from, to] = [toDate(order.plan_start), toDate(order.plan_end)];
  if (Number.isNaN(from.getTime()) || Number.isNaN(to.getTime())) return 0;
  const days = daysBetween(localDay(from), localDay(to));
  const last = new Date(from);
  last.setDate(from.getDate() + days);
  // In between the clocks here may have been put back, while those of the server were not.
  const onServer = Math.floor((to.getTime() - from.getTime()) / DAY);
  return Math.max(0, last > to ? days - 1 : days, onServer);
}

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

/** For a card with room: "4 weeks". */
export function planLength(request: ClientRequest): string {
  const days = lengthOf(request);
  const units = [
    [7, 'week'],
    [30, 'month'],
    [365, 'year'],
  ] as const;
  const [size, unit] = units.find(([length]) => days > 0 && days % length === 0) ?? [1, 'day'];
  return counted(days / size, unit);
}

/** For a small tag: "4 wk". */
export function validity(request: ClientRequest): string {
  const days = lengthOf(request);
  if (days > 0 && days % 30 === 0) return `${days / 30} mo`;
  if (days > 0 && days % 7 === 0) return `${days / 7} wk`;
  return `${days} d`;
}

const amount = (value: number): string => (value ? value.toFixed(2) : '');

const currencyOf = ({ currency }: ClientRequest) => currency.code || 'USD';

/** What the first order costs: "$45.00 (EUR 41.40)". */
export function price(request: ClientRequest): string {
  const local = amount(request.price_local);
  const dollars = `$${amount(request.price) || '--'}`;
  return local ? `${dollars} (${currencyOf(request)} ${local})` : dollars;
}

/** The same with what later ones cost. */
export function prices(request: ClientRequest): string {
  const next = amount(request.next_order_price);
  const first = price(request) + (amount(request.price_local) && ' 1st order');
  if (!next) return first;
  const nextLocal = amount(request.next_order_price_local);
  return `${first}, $${next} (${currencyOf(request)} ${nextLocal}) next order`;
}

/** What the client is looking for, with a word for whatever is left open. */
export const wishesOf = ({ preference }: ClientRequest) => ({
  gender: preference.gender || 'No preference',
  language: preference.language || 'Language',
  country: preference.country || 'Country',
});

export const serviceLine = (request: ClientRequest): string =>
  [request.service.service_name || 'Service', request.preference.service_lookup]
    .filter(Boolean)
    .join(' for ');
