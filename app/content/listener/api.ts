import { post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { whole } from '../../core/http/whole';
import type { ActiveService, PlanOrder } from '../../core/store';

/** A service of the client, as the order of a listener tells it. */
export interface ServiceAfterOrder
  extends Pick<ActiveService, 'active' | 'expiresIn' | 'provider_id'> {
  service: { id: number; display_name: string; default_img: string; service_name: string };
}

export interface ListenerOrder {
  order: PlanOrder;
  services: ServiceAfterOrder[];
}

/** Orders the listener service, which costs nothing. */
export async function setOrder(): Promise<ListenerOrder> {
  const { order, services } = whole(await post<ListenerOrder>('/user/listener/order'));
  return {
    order: { ...order, services: listOf(order?.services, 'service_id') },
    services: listOf(services, 'service'),
  };
}
