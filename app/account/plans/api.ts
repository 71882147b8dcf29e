import { setChats } from '../../chat';
import { HOUR } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { store } from '../../core/store';

/** Asks for more time on the order behind a service: once, since each time that is granted adds up. */
export function setExtenstion(serviceId: number) {
  const end = planEnd(serviceId);
  return arrive(
    () =>
      call<{ message?: string } | null>(path`/order/extension/service/${serviceId}`, {
        method: 'PATCH',
        failure: 'somehting went wrong',
      }),
    async () => {
      await setChats();
      return planEnd(serviceId) - end > HOUR;
    },
  );
}

function planEnd(serviceId: number): number {
  const { activeServices } = store.getState().chat;
  const service = activeServices.find(({ service_id }) => service_id === serviceId);
  return Date.parse(service?.plan_end ?? '');
}
