import { post } from '../../core/http/call';
import { flag, list, maybe, number, type Read, record, text } from '../../core/kinds';
import { planOrder } from '../../core/store/records';

/** A service of the client, as the order of a listener tells it. */
const serviceAfterOrder = record({
  active: flag,
  expiresIn: number,
  provider_id: number,
  service: record({ id: number, display_name: text, default_img: text, service_name: text }),
});
export type ServiceAfterOrder = Read<typeof serviceAfterOrder>;

const listenerOrder = record({
  order: planOrder,
  services: maybe(list(serviceAfterOrder, 'service')),
});
export type ListenerOrder = Read<typeof listenerOrder>;

/** Orders the listener service, which costs nothing. */
export const setOrder = async (): Promise<ListenerOrder> =>
  listenerOrder(await post('/user/listener/order'));
