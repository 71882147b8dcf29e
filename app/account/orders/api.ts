import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path, query } from '../../core/http/path';
import type { Id } from '../../core/store';
import { boughtList } from '../api';

/** Somebody who shares an order. */
export interface DependentEntry {
  /** The dependent's own order. */
  wp_order_id: Id;
  name: string;
  email: string;
}

/** The others whom an order admits. */
export interface SharedPlaces {
  dependentOrders: DependentEntry[];
  dependentCount: number;
}

/** What somebody has bought, with what is used of it. */
export interface OrderHistoryEntry extends SharedPlaces {
  order_id: Id;
  name: string;
  currency: string;
  amount_usd?: number | string | null;
  /** A date as text, or the milliseconds of the moment. */
  start: string | number;
  end: string | number;
  sessions: number;
  sessionTaken: number;
  expired: boolean;
  /** It can be shared with others. */
  dependentProduct: boolean;
}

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

export async function getOrders({
  service_id,
  user_id,
}: OrdersWanted): Promise<OrderHistoryEntry[]> {
  const failure = 'something went wrong';
  const wanted = query({ user_id, service_id: service_id || undefined });
  const orders = await call<OrderHistoryEntry[]>(`/order${wanted}`, { failure });
  return boughtList(orders, 'order_id', failure).map((order) => ({
    ...withPlaces(order),
    sessions: order.sessions ?? 0,
    sessionTaken: order.sessionTaken ?? 0,
  }));
}

/** One order, as those who share it see it. */
export interface DependentOrder extends SharedPlaces {
  orderId: Id;
  planName: string;
  /** The code that it was bought with. */
  coupon?: string | null;
  services: { service_name: string }[];
}

export const dependentOrderKey = (orderId: number) => [`dependentOrder-${orderId}`];

export async function getDependentOrder(orderId: number): Promise<DependentOrder> {
  const order = await call<DependentOrder>(path`/order/dependent/${orderId}`);
  if (!order?.orderId) throw new Error('Something went wrong');
  return withPlaces({ ...order, services: listOf(order.services, 'service_name') });
}

const withPlaces = <Order extends SharedPlaces>(order: Order): Order => ({
  ...order,
  dependentOrders: listOf(order.dependentOrders, 'wp_order_id'),
  dependentCount: Number(order.dependentCount) || 0,
});
