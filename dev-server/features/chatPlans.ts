import type { Allotment } from '../../app/chat/box/api';
import type { ActiveService } from '../../app/core/store';
import { type Api, done } from '../api.ts';
import { refuse } from '../refusal.ts';
import { id } from '../shape.ts';
import { DAY } from '../times.ts';
import type { World } from '../world.ts';
import { services } from './account.ts';
import { chatWorld, type Plan, profile } from './chatWorld.ts';

const planEnd = ({ daysLeft }: Plan) => new Date(Date.now() + daysLeft * DAY).toISOString();

const serviceOf = (serviceId: number) => {
  const name = services.find((one) => one.id === serviceId)?.name ?? 'Care';
  return { id: serviceId, name, display_name: name };
};

/** A client's services with their experts, as the start of the chat lists them. */
export const activeServices = (world: World, clientId: number) =>
  chatWorld(world)
    .plans.filter(({ client_id }) => client_id === clientId)
    .map((plan): ActiveService => {
      const { name } = serviceOf(plan.service_id);
      return {
        service_id: plan.service_id,
        provider_id: plan.provider_id,
        service_name: name,
        service_img: `/static/images/service-${plan.service_id}.svg`,
        service_display_name: name,
        tagline: `With ${profile(world, plan.provider_id).name}`,
        active: plan.active,
        plan_end: planEnd(plan),
        expiresIn: Math.max(0, plan.daysLeft),
      };
    });

function allotment(world: World, serviceId: string | undefined, clientId: number): Allotment {
  const plan = chatWorld(world).plans.find(
    (one) => one.client_id === clientId && one.service_id === Number(serviceId),
  );
  if (!plan) throw refuse(404, 'There is no plan for this service');
  const {
    client_id,
    provider_id,
    service_id,
    daysLeft,
    chatSession,
    videoSession,
    coupon,
    ...rest
  } = plan;
  const quota = (left: number, total: number) => ({
    monthly_total: total,
    monthly_taken: total - left,
    total: total * 3,
    taken: total - left,
  });
  const { id, name } = profile(world, provider_id);
  return {
    ...rest,
    service: serviceOf(service_id),
    serviceId: service_id,
    chatSession,
    videoSession,
    chat_session: quota(chatSession, Math.max(12, chatSession)),
    video_session: quota(videoSession, Math.max(4, videoSession)),
    provider: { id, name },
    planEnd: planEnd(plan),
    quelmo_plan_link: '/sites/programs/plans',
    provider_plan_link: `/sites/programs/plans/expert-${provider_id}`,
  };
}

export function plans(api: Api): void {
  api.on('GET /allotment/service/:serviceId', ({ me, world, params }) =>
    allotment(world, params.serviceId, me.id),
  );
  api.on('GET /allotment/service/:serviceId/user/:userId', ({ me, world, params }) => {
    if (me.role !== 'provider') throw refuse(403, 'Only experts see the plans of others');
    return allotment(world, params.serviceId, Number(params.userId));
  });

  api.on('POST /session/chat/end', { user_id: id, service_id: id }, ({ world, body }) => {
    const plan = chatWorld(world).plans.find(
      ({ client_id, service_id }) =>
        client_id === Number(body.user_id) && service_id === Number(body.service_id),
    );
    if (!plan?.chat_session_active) throw refuse(409, 'No chat session is running');
    plan.chat_session_active = false;
    return done;
  });

  api.on(
    'POST /prescription/user-prescription',
    { user_id: id, service_id: id },
    ({ me, world }) => {
      if (me.role !== 'provider') throw refuse(403, 'Only experts write prescriptions');
      return { id: world.nextId() };
    },
  );
}
