/*
 * Gives a person a free listener: it places an order at no price, opens a care room with a fixed
 * provider, and answers with the order and the person's active services.
 */
import type { ListenerOrder } from '../../app/content/listener/api';
import type { Api } from '../api.ts';
import { addOrder, planOf } from '../care/orders.ts';
import { LISTENING } from '../care/services.ts';
import { refuse } from '../refusal.ts';
import { openCareRoom } from './careRoom.ts';
import { activeServices } from './chatPlans.ts';

const SAMUEL = 14;

/** Somebody who listens, for nothing. */
export function listener(api: Api): void {
  api.on('POST /user/listener/order', ({ me, world }): ListenerOrder => {
    // Comes before anything is written, so a refused request leaves neither an order nor a room
    // behind.
    if (planOf(world, me.id, LISTENING)) throw refuse(409, 'You have a listener already');
    const id = world.nextId();
    addOrder(
      world,
      { id, client_id: me.id, name: 'Free listener', price: 0, days: [0, 30] },
      { service_id: LISTENING, provider_id: SAMUEL },
    );
    // Uses the same client, provider and service as the order above; the two must stay in step.
    openCareRoom(world, { client_id: me.id, provider_id: SAMUEL, service_id: LISTENING });
    const services = [{ service_id: LISTENING, sessions_remaining: 1, chats_remaining: 1 }];
    // activeServices is asked only after addOrder, so that it can take the new order into account.
    return {
      // The app counts it as active all the same.
      order: { id, active: false, services },
      services: activeServices(world, me.id).map(
        ({ active, expiresIn, provider_id, ...service }) => ({
          active,
          expiresIn,
          provider_id,
          service: {
            id: service.service_id,
            display_name: service.service_display_name,
            default_img: service.service_img,
            service_name: service.service_name,
          },
        }),
      ),
    };
  });
}
