import { call } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import { path, query } from '../../core/http/path';
import {
  figure,
  flag,
  id,
  list,
  maybe,
  needed,
  number,
  type Read,
  record,
  text,
} from '../../core/kinds';

/** Somebody who shares an order. */
const dependentEntry = record({
  /** The dependent's own order. */
  wp_order_id: id,
  name: text,
  email: text,
});
export type DependentEntry = Read<typeof dependentEntry>;

/** The others whom an order admits. */
const sharedPlaces = {
  dependentOrders: list(dependentEntry, 'wp_order_id'),
  dependentCount: maybe(number),
};

export type SharedPlaces = Pick<DependentOrder, keyof typeof sharedPlaces>;

/** What somebody has bought, with what is used of it. */
const orderHistoryEntry = record({
  ...sharedPlaces,
  order_id: id,
  name: text,
  currency: text,
  amount_usd: maybe(figure),
  /** A date as text, or the milliseconds of the moment. */
  start: maybe(id),
  end: maybe(id),
  sessions: maybe(number),
  sessionTaken: maybe(number),
  /** All but what has certainly expired is still the client's to use. */
  expired: flag,
  /** It can be shared with others. */
  dependentProduct: flag,
});
export type OrderHistoryEntry = Read<typeof orderHistoryEntry>;

export interface OrdersWanted {
  /** 0 stands for all services. */
  service_id?: number;
  /** Whose orders an expert looks at; clients see their own. */
  user_id?: number;
}

/** All lists of orders begin with "orders". */
export const ordersKey = ({ service_id = 0, user_id }: OrdersWanted) => [
  'orders',
  user_id,
  service_id,
];

const orders = list(orderHistoryEntry, 'order_id');
export function getOrders({ service_id, user_id }: OrdersWanted): Promise<OrderHistoryEntry[]> {
  const wanted = query({ user_id, service_id: service_id || undefined });
  return orNone(orders, call(`/order${wanted}`, { failure: 'something went wrong' }));
}

/** One order, as those who share it see it. */
const dependentOrder = record({
  ...sharedPlaces,
  orderId: needed(id),
  planName: text,
  /** The code that it was bought with. */
  coupon: text,
  services: list(record({ service_name: text }), 'service_name'),
});
export type DependentOrder = Read<typeof dependentOrder>;

export const dependentOrderKey = (orderId: number) => [`dependentOrder-${orderId}`];

export async function getDependentOrder(orderId: number): Promise<DependentOrder> {
  return dependentOrder(await call(path`/order/dependent/${orderId}`));
}
