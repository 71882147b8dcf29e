import { setChats } from '../../chat';
import { HOUR } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { onSessionEnd } from '../../core/session/endSession';
import { sameId, store } from '../../core/store';

/**
 * The ends of plans, by service, for which time was asked without that anybody could look afterwards
 * whether it was granted.
 */
const doubtful = new Map<number, number>();
onSessionEnd(() => doubtful.clear());

/** Asks for more time on the order behind a service: once, since each time that is granted adds up. */
export async function setExtenstion(serviceId: number) {
  const mayBeGranted = doubtful.has(serviceId);
  let end = doubtful.get(serviceId) ?? planEnd(serviceId);
  const isGranted = async () => {
    doubtful.set(serviceId, end);
    await setChats();
    doubtful.delete(serviceId);
    return planEnd(serviceId) - end > HOUR;
  };
  if (mayBeGranted && (await isGranted())) {
    if (planEnd(serviceId) > Date.now()) return undefined;
    // What was granted then has run out since, so this asks for more.
    end = planEnd(serviceId);
  }
  return arrive(
    () =>
      call<{ message?: string }>(path`/order/extension/service/${serviceId}`, {
        method: 'PATCH',
        failure: 'somehting went wrong',
      }),
    isGranted,
  );
}

function planEnd(serviceId: number): number {
  const { activeServices } = store.getState().chat;
  const service = activeServices.find(({ service_id }) => sameId(service_id, serviceId));
  return Date.parse(service?.plan_end ?? '');
}
