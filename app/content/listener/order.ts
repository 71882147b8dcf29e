import { followPlans } from '../../account';
import { setChats } from '../../chat';
import { sendOnce } from '../../core/http/sendOnce';
import { type ActiveService, appActions, chatActions, SERVICE_IDS, store } from '../../core/store';
import { isOrdered } from '../../homes';
import { type ListenerOrder, type ServiceAfterOrder, setOrder } from './api';

/** A second order would be refused. When the answer gets lost, the plans tell of it. */
const order = sendOnce<void, ListenerOrder, true>({
  send: setOrder,
  async find() {
    await followPlans(undefined, (error) => {
      throw error;
    });
    return isOrdered(store.getState().subs, SERVICE_IDS.LISTENER) || undefined;
  },
});

/** Orders a listener and lets the app follow. Gives the service whose expert is to be chosen next. */
export async function orderListener(): Promise<number> {
  const answer = await order();
  if (answer === true) return SERVICE_IDS.LISTENER;
  store.dispatch(appActions.addSub({ ...answer.order, active: true }));
  // What the app has is kept where the answer tells of no others.
  if (answer.services) {
    store.dispatch(chatActions.setActiveServices(answer.services.map(activeService)));
  }
  // They also tell how long each plan runs.
  setChats().catch(() => {});
  return answer.order.services[0]?.service_id ?? SERVICE_IDS.LISTENER;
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
