import type { getSubscriptions, subscribePlan } from '../../app/account/api';
import type { AnswerTo, Api } from '../api.ts';
import { refuse } from '../refusal.ts';
import { filled } from '../shape.ts';
import { subscriptionsOf } from './account.ts';
import { activeServices } from './chatPlans.ts';
import { plan } from './chatSeeds.ts';
import { chatWorld } from './chatWorld.ts';
import { codesOf, employerOf, inviteOf } from './employers.ts';

/** The plans that employers offer to their people. */
export function corporate(api: Api): void {
  api.on(
    'POST /user/corporate/order',
    { coupon: filled },
    ({ me, world, body }): AnswerTo<typeof subscribePlan> => {
      const refusal = (status: number, errorCode: string, message: string) =>
        refuse(status, message, { errorCode });
      const invite = inviteOf(body.coupon);
      if (!invite) throw refusal(404, 'INVALID_CODE', 'This invite code is not valid');
      const codes = codesOf(world, me);
      const code = body.coupon.toLowerCase();
      if (codes.has(code)) {
        throw refusal(409, 'INVITE_CODE_ALREADY_IN_USE', 'You have applied this code already');
      }
      const employer = employerOf(world, me);
      if (employer && employer !== invite.employer) {
        const message = `You belong to ${employer.name}`;
        throw refusal(409, 'INVITE_CODE_ORGANISATION_MISMATCH', message);
      }
      codes.add(code);
      const { plans } = chatWorld(world);
      for (const { provider_id, service_id } of invite.services) {
        const has = plans.some((one) => one.client_id === me.id && one.service_id === service_id);
        if (!has) plans.push(plan(me.id, provider_id, service_id, { order_type: 'B2B' }));
      }
      return { activeServices: activeServices(world, me.id) };
    },
  );

  api.on(
    'GET /user/active-sub',
    ({ me, world, request }): AnswerTo<typeof getSubscriptions> =>
      subscriptionsOf(world, me, request),
  );
}
