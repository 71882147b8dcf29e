import { followPlans } from '../../account';
import { setChats } from '../../chat';
import { arrive } from '../../core/http/arrive';
import { type ActiveService, appActions, chatActions, SERVICE_IDS, store } from '../../core/store';
import { isOrdered } from '../../homes';
import { type ServiceAfterOrder, setOrder } from './api';

/**
 * Orders a listener and lets the app follow. Gives the service whose expert is to be chosen next, if
 * the order names one.
 */
export async function orderListener(): Promise<number | undefined> {
  const answer = await arrive(setOrder, async () => {
    await followPlans();
    return isOrdered(store.getState().subs, SERVICE_IDS.LISTENER);
  });
  if (!answer) return SERVICE_IDS.LISTENER;
  const { order, services } = answer;
  store.dispatch(appActions.addSub({ ...order, active: true }));
  store.dispatch(chatActions.setActiveServices(services.map(activeService)));
  // They also tell how long each plan runs.
  setChats().catch(() => {});
  return order.services[0]?.service_id;
}

function activeService({ service, ...plan }: ServiceAfterOrder): ActiveService {
  const { activeServices } = store.getState().chat;
  const known = activeServices.find(({ service_id }) => service_id === service.id);
  return {
    tagline: '',
    plan_end: '',
    ...known,
    active: plan.active,
    expiresIn: plan.expiresIn,
    provider_id: plan.provider_id,
    service_display_name: service.display_name,
    service_id: service.id,
    service_img: service.default_img,
    service_name: service.service_name,
  };
}
