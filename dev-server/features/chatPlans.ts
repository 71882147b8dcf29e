/*
 * Shows the plans of a client and extends them. The start of the chat gets a short list through
 * activeServices, while the allotment routes give one plan in full, with its sessions also broken
 * down by month. All of it is worked out from order.days, where the second number is the end in
 * days from today, so moving that number changes every answer that is derived from it.
 */
import type { setExtenstion } from '../../app/account/plans/api';
import type { Allotment } from '../../app/chat/box/api';
import type { ActiveService } from '../../app/core/store';
import type { AnswerTo, Api, Call } from '../api.ts';
import { dayOf, left, type Plan } from '../care/order.ts';
import { planOf, plansOf } from '../care/orders.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';
import { siteAddress } from '../sites/hosts.ts';
import type { World } from '../world.ts';
import { profile, roomBetween } from './chatWorld.ts';

const EXTENSION_DAYS = 7;

/** A client's services with their experts, as the start of the chat lists them. */
export const activeServices = (world: World, clientId: number) =>
  plansOf(world, clientId).map(({ order, service_id, provider_id }): ActiveService => {
    const { name, default_img } = serviceOf(service_id);
    // There may be no room yet for this service and expert. A missing or locked room gives the
    // tagline "Choose your expert".
    const room = roomBetween(world, { client_id: clientId, provider_id, service_id });
    return {
      service_id,
      provider_id,
      service_name: name,
      service_img: default_img,
      service_display_name: name,
      tagline:
        room && !room.locked ? `With ${profile(world, provider_id).name}` : 'Choose your expert',
      active: order.active,
      plan_end: dayOf(order.days[1]),
      expiresIn: Math.max(0, order.days[1]),
    };
  });

/**
 * The caller decides whose plan it is: the client's own id on one route, the id from the path on
 * the route for experts.
 */
function allotment(
  { world, request }: Pick<Call, 'world' | 'request'>,
  serviceId: number,
  clientId: number,
): Allotment {
  const plan = planOf(world, clientId, serviceId);
  if (!plan) throw refuse(404, 'There is no plan for this service');
  // These fields are sent under other names or in another form, so they are kept out of rest,
  // which goes into the answer as it is.
  const { order, service_id, provider_id, chat, video, ...rest } = plan;
  // Months of about 30 days, and at least one, or quota would divide by zero for a short plan.
  // Days from -30 to 60 make 3 months, while a plan of 7 days rounds to 0 and counts as 1.
  const months = Math.max(1, Math.round((order.days[1] - order.days[0]) / 30));
  // The monthly share is rounded up: 10 sessions in 3 months give 4 a month. What was taken is
  // capped at that share, so 6 taken in all show as 4 of 4.
  const quota = ({ total, taken }: Plan['chat']) => {
    const monthly_total = Math.ceil(total / months);
    return { total, taken, monthly_total, monthly_taken: Math.min(taken, monthly_total) };
  };
  const { id, name } = profile(world, provider_id);
  const service = serviceOf(service_id);
  return {
    ...rest,
    active: order.active,
    order_type: order.type,
    service: { id: service_id, name: service.name, display_name: service.name },
    serviceId: service_id,
    chatSession: left(chat),
    videoSession: left(video),
    chat_session: quota(chat),
    video_session: quota(video),
    provider: { id, name },
    planEnd: dayOf(order.days[1]),
    quelmo_plan_link: siteAddress(request, 'programs', '/plans'),
    provider_plan_link: siteAddress(request, 'programs', `/plans/expert-${provider_id}`),
  };
}

export function plans(api: Api): void {
  api.on('GET /allotment/service/:serviceId', ({ me, params, ...call }) =>
    allotment(call, Number(params.serviceId), me.id),
  );
  api.on('GET /allotment/service/:serviceId/user/:userId', ({ me, params, ...call }) => {
    // This check comes before the userId from the path is used, so a client cannot read somebody
    // else's plan.
    if (me.role !== 'provider') throw refuse(403, 'Only experts see the plans of others');
    return allotment(call, Number(params.serviceId), Number(params.userId));
  });

  api.on(
    'PATCH /order/extension/service/:serviceId',
    ({ me, world, params }): AnswerTo<typeof setExtenstion> => {
      const plan = planOf(world, me.id, Number(params.serviceId));
      // A missing plan ends here as well, with the same 409 as one that may not be extended.
      if (!plan?.is_extendable) throw refuse(409, 'This plan cannot be extended');
      // The flag is cleared together with the extension, so that one plan is extended once.
      plan.is_extendable = false;
      // The end is set, not added to: a plan that ended 3 days ago goes from -3 to 7, which means
      // 7 days from today.
      plan.order.days[1] = EXTENSION_DAYS;
      return { message: `You have ${EXTENSION_DAYS} more days with your expert` };
    },
  );
}
