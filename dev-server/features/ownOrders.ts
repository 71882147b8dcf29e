/*
 * Answers two questions about what people have bought: all orders of one client, asked by that
 * client or by an expert who cares for them, and one order of the caller in detail. Both get
 * orders with their plans from ordersOf and describe the shared places through placesOf, so these
 * fields look alike in both answers. Nothing here changes the world.
 */
import type { getDependentOrder, getOrders, SharedPlaces } from '../../app/account/orders/api';
import type { AnswerTo, Api } from '../api.ts';
import { dayOf, isOver, type Order, type Plan } from '../care/order.ts';
import { clientsOf, ordersOf } from '../care/orders.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';

/**
 * The count is the number of places bought, not of those taken: three places with one dependent
 * give 3 and a list of one.
 */
const placesOf = ({ places, dependents }: Order): SharedPlaces => ({
  dependentOrders: dependents.map(({ order_id, ...about }) => ({
    ...about,
    wp_order_id: order_id,
  })),
  dependentCount: places,
});

const sum = (plans: Plan[], field: 'total' | 'taken') =>
  plans.reduce((all, { chat, video }) => all + chat[field] + video[field], 0);

/** What clients have bought, as they and their experts look back on it. */
export function orders(api: Api): void {
  api.on('GET /order', ({ me, world, query }): AnswerTo<typeof getOrders> => {
    // Text that is no number becomes NaN, which equals no id, so it ends in the 403 below.
    const clientId = Number(query.user_id ?? me.id);
    const isTheirs = clientsOf(world, me.id).some(({ order }) => order.client_id === clientId);
    if (clientId !== me.id && !isTheirs) throw refuse(403, 'You do not care for this client');
    const isWanted = ({ service_id }: Plan) =>
      !query.service_id || service_id === Number(query.service_id);
    // With a service_id, orders without such a plan drop out and sessions count the wanted plans
    // alone, while amount_usd stays the price of the whole order.
    return ordersOf(world, clientId)
      .map(({ order, plans }) => ({ order, plans: plans.filter(isWanted) }))
      .filter(({ plans }) => plans.length > 0)
      .map(({ order, plans }) => ({
        order_id: order.id,
        name: order.name,
        currency: 'USD',
        amount_usd: order.price,
        start: dayOf(order.days[0]),
        end: dayOf(order.days[1]),
        sessions: sum(plans, 'total'),
        sessionTaken: sum(plans, 'taken'),
        expired: !order.active || isOver(order),
        dependentProduct: order.places > 0,
        ...placesOf(order),
      }));
  });

  api.on(
    'GET /order/dependent/:orderId',
    ({ me, world, params }): AnswerTo<typeof getDependentOrder> => {
      // The search covers the caller's orders alone, so somebody else's order gives the same 404
      // as an unknown number.
      const own = ordersOf(world, me.id).find(({ order }) => order.id === Number(params.orderId));
      if (!own) throw refuse(404, 'This order does not exist');
      const { order, plans } = own;
      return {
        orderId: order.id,
        planName: order.name,
        coupon: order.coupon,
        services: plans.map(({ service_id }) => ({ service_name: serviceOf(service_id).name })),
        ...placesOf(order),
      };
    },
  );
}
