/*
 * Lists a person's recurring plans and lets them pause, resume or cancel one. The plans live in
 * the world's own state and know only their orders' numbers, so the listing joins them with the
 * orders of the same person to get name, price and dates. The changing routes share one function,
 * which checks owner, state and gateway in that order and then writes the status in place, so that
 * the next listing shows it.
 */
import type { getSubscriptions } from '../../app/account/subscriptions/api';
import { type AnswerTo, type Api, done } from '../api.ts';
import { dayOf } from '../care/order.ts';
import { ordersOf } from '../care/orders.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';

interface Subscription {
  id: number;
  client_id: number;
  status: 'active' | 'paused' | 'canceled' | 'completed';
  gateway: 'razorpay' | 'stripe';
  /** The orders that were charged under it, the newest first. */
  orders: [number, ...number[]];
}

const [MAYA, INES] = [1, 3];

const subscriptions = part((): { all: Subscription[] } => ({
  all: [
    { id: 812, client_id: MAYA, status: 'active', gateway: 'razorpay', orders: [5012] },
    { id: 806, client_id: MAYA, status: 'active', gateway: 'stripe', orders: [4987, 4830] },
    { id: 771, client_id: MAYA, status: 'paused', gateway: 'razorpay', orders: [4655] },
    { id: 640, client_id: MAYA, status: 'completed', gateway: 'stripe', orders: [4120] },
    { id: 790, client_id: INES, status: 'canceled', gateway: 'razorpay', orders: [4801] },
  ],
}));

/**
 * The filter makes a new list but keeps the stored objects, so a status that is written to one of
 * them lasts.
 */
const subscriptionsOf = (world: World, { id }: Person) =>
  subscriptions(world).all.filter(({ client_id }) => client_id === id);

/** Takes a subscription from one of these states to another. */
function move(
  world: World,
  me: Person,
  id: string,
  from: Subscription['status'][],
  to: Subscription['status'],
) {
  // Only the caller's own are searched, so the number of somebody else's gives the same 404 as an
  // unknown one.
  const subscription = subscriptionsOf(world, me).find((one) => one.id === Number(id));
  if (!subscription) throw refuse(404, 'This subscription does not exist');
  if (!from.includes(subscription.status)) {
    throw refuse(409, `This subscription is ${subscription.status}`);
  }
  // Pausing and resuming need this gateway, canceling does not: 806 is active on stripe, so a
  // pause passes the check of its state and is refused here, while a cancel goes through.
  if (to !== 'canceled' && subscription.gateway !== 'razorpay') {
    throw refuse(409, 'Its payments cannot rest');
  }
  subscription.status = to;
  return done;
}

/** Plans that are charged again and again. */
export function clientSubscriptions(api: Api): void {
  api.on('GET /subscription', ({ me, world }): AnswerTo<typeof getSubscriptions> => {
    const bought = ordersOf(world, me.id).map(({ order }) => order);
    return subscriptionsOf(world, me).flatMap(({ id, status, gateway, orders }) => {
      // The result keeps the sequence of ordersOf, not that of the numbers in orders. The first
      // match is therefore the newest only as long as ordersOf lists the newest first.
      const charged = bought.filter((order) => orders.includes(order.id));
      const [newest] = charged;
      // An empty list makes flatMap leave out a subscription none of whose orders was found.
      if (!newest) return [];
      // An active one is charged next on the day after its last: an end of 29 gives day 30. In the
      // other states nothing is due, and the answer is null.
      const [start, end] = newest.days;
      return {
        id,
        status,
        gateway,
        product_name: newest.name,
        currency: 'USD',
        final_amount: newest.price,
        start: dayOf(start),
        end: dayOf(end),
        next_charge: status === 'active' ? dayOf(end + 1) : null,
        orders: charged.map((order) => ({ id: order.id, created_at: dayOf(order.days[0]) })),
      };
    });
  });

  api.on('PATCH /subscription/:id/pause', ({ me, world, params }) =>
    move(world, me, params.id, ['active'], 'paused'),
  );
  api.on('PATCH /subscription/:id/resume', ({ me, world, params }) =>
    move(world, me, params.id, ['paused'], 'active'),
  );
  api.on('DELETE /subscription/:id/cancel', ({ me, world, params }) =>
    move(world, me, params.id, ['active', 'paused'], 'canceled'),
  );
}
