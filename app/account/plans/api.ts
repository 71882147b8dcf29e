import { setChats } from '../../chat';
import { call } from '../../core/http/call';
import { once } from '../../core/http/once';
import { path } from '../../core/http/path';
import { record, text } from '../../core/kinds';
import { sameId, store } from '../../core/store';

const extension = record({ message: text });
/** Asks for more time on the order behind a service: once, since each time that is granted adds up. */
export const setExtenstion = once({
  send: async (serviceId: number) =>
    extension.read(
      await call(path`/order/extension/service/${serviceId}`, {
        method: 'PATCH',
        failure: 'somehting went wrong',
      }),
    ),
  /** The end of the plan. One that has passed asks for more, whatever was granted before. */
  async alike(serviceId) {
    await setChats();
    const { activeServices } = store.getState().chat;
    const service = activeServices.find(({ service_id }) => sameId(service_id, serviceId));
    const end = Date.parse(service?.plan_end ?? '');
    return end > Date.now() ? [end] : [];
  },
});
