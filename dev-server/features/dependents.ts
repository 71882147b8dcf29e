/*
 * Lists the people invited to a client's orders and adds new ones. Both routes look through the
 * orders that ordersOf gives for the signed-in person, and an invitation is pushed onto the same
 * dependents that the list reads.
 */
import type { getDependents, sendInvite } from '../../app/account/dependents/api';
import type { AnswerTo, Api } from '../api.ts';
import { ordersOf } from '../care/orders.ts';
import { refuse } from '../refusal.ts';
import { filled, nullable, number } from '../shape.ts';

/** With whom clients share their orders. */
export function dependents(api: Api): void {
  api.on(
    'GET /user/dependents',
    ({ me, world }): AnswerTo<typeof getDependents> =>
      ordersOf(world, me.id).flatMap(({ order }) =>
        order.dependents.map(({ order_id, email }) => ({ id: order_id, email })),
      ),
  );

  api.on(
    'POST /order/dependent/send-invite',
    { name: filled, email: filled, order_id: nullable(number) },
    ({ me, world, body: { name, email, order_id } }): AnswerTo<typeof sendInvite> => {
      // The empty object lets a failed search, such as one for a null id, reach the 404 below
      // instead of failing on destructuring.
      const { order } = ordersOf(world, me.id).find((one) => one.order.id === order_id) ?? {};
      if (!order) throw refuse(404, 'This order does not exist');
      if (order.dependents.length >= order.places) throw refuse(409, 'All places are taken');
      if (order.dependents.some((one) => one.email === email)) {
        throw refuse(409, `${email} is invited already`);
      }
      // The fresh number marks the invitation, not the order it hangs on; the list gives it out as
      // id.
      order.dependents.push({ order_id: world.nextId(), name, email });
      return { message: `We have sent an invitation to ${email}` };
    },
  );
}
