// Who has bought what, and who cares for whom. Chat, appointments, account, pathways and the experts'
// lists of clients all read it here, so that they tell one story.

import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';
import { type Order, order, type Plan } from './order.ts';
import { seedPlans } from './orderSeeds.ts';

/** All that anybody has bought, the newest first. Tests and handlers change it. */
const care = part(() => ({ plans: seedPlans() }));

/** All orders of a client, past ones too, with what each gives. */
export function ordersOf(world: World, clientId: number): { order: Order; plans: Plan[] }[] {
  const mine = care(world).plans.filter(({ order }) => order.client_id === clientId);
  return [...new Set(mine.map(({ order }) => order))].map((order) => ({
    order,
    plans: mine.filter((plan) => plan.order === order),
  }));
}

/** A client's services, each by its newest order. */
export function plansOf(world: World, clientId: number): Plan[] {
  const mine = care(world).plans.filter(({ order }) => order.client_id === clientId);
  return mine.filter(
    (plan, i) => mine.findIndex(({ service_id }) => service_id === plan.service_id) === i,
  );
}

export const planOf = (world: World, clientId: number, serviceId: number) =>
  plansOf(world, clientId).find(({ service_id }) => service_id === serviceId);

/** For whom an expert cares, or has cared, by service. */
export function clientsOf(world: World, providerId: number): Plan[] {
  const clients = new Set(care(world).plans.map(({ order }) => order.client_id));
  return [...clients].flatMap((id) =>
    plansOf(world, id).filter(({ provider_id }) => provider_id === providerId),
  );
}

/** A client of this expert; whoever else is asked for is none of their business. */
export function ownClient(world: World, providerId: number, id: string | number): Person {
  if (!clientsOf(world, providerId).some(({ order }) => order.client_id === Number(id))) {
    throw refuse(403, 'This is not a client of yours');
  }
  return world.byId(id);
}

export function addOrder(world: World, ...of: Parameters<typeof order>): void {
  care(world).plans.unshift(...order(...of));
}

/** Takes away a client's orders that the test holds for. */
export function endOrders(world: World, clientId: number, test: (order: Order) => boolean): void {
  const all = care(world);
  all.plans = all.plans.filter(({ order }) => order.client_id !== clientId || !test(order));
}

/** An expert no longer cares for a client in a service. */
export function endCare(
  world: World,
  {
    client_id,
    provider_id,
    service_id,
  }: Pick<Plan, 'provider_id' | 'service_id'> & Pick<Order, 'client_id'>,
): void {
  const all = care(world);
  all.plans = all.plans.filter(
    (plan) =>
      plan.order.client_id !== client_id ||
      plan.provider_id !== provider_id ||
      plan.service_id !== service_id,
  );
}
