/*
 * Ties people to employers by invite codes and opens the plans that those codes include. An
 * employment, kept per person, holds the employer, the department and the codes applied; each code
 * also leaves its mark as the coupon of an order. Joining writes both, and leaving has to undo
 * both: first the code or the employment, then the orders. The routes answer with the services
 * that are active afterwards.
 */
import type { getSubscriptions, subscribePlan } from '../../app/account/api';
import type {
  CorpInfo,
  deleteCorpPlan,
  disconnectCorp,
  getCorpPlan,
} from '../../app/account/corporate/api';
import type { Sent } from '../../app/core/kinds';
import { type AnswerTo, type Api, done } from '../api.ts';
import { addOrder, endOrders } from '../care/orders.ts';
import { serviceOf } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { id, text } from '../shape.ts';
import type { World } from '../world.ts';
import { subscriptionsOf } from './account.ts';
import { activeServices } from './chatPlans.ts';
import { type Employment, employments, type Invite, inviteOf } from './employers.ts';

/**
 * Adds a code that the app can tell cases apart by, where several refusals share a status: two
 * different ones below are both a 409.
 */
const refusal = (status: number, errorCode: string, message: string) =>
  refuse(status, message, { errorCode });

/**
 * Accepts a missing invite and gives an empty list, so a code that is no longer known can still be
 * shown.
 */
const included = (invite: Invite | undefined) =>
  (invite?.services ?? []).map(({ service_id }) => ({
    service_name: serviceOf(service_id).name,
  }));

/**
 * Separates a code that does not exist (404) from one that exists but carries a refusal of its own
 * (403), whose value is passed on as the error code.
 */
function validInvite(code: string): Invite {
  const invite = inviteOf(code);
  if (!invite) throw refusal(404, 'INVALID_CODE', 'This invite code is not valid');
  if (invite.refusal) throw refusal(403, invite.refusal, 'This invite code is not open to you');
  return invite;
}

function employmentOf(world: World, me: Person): Employment {
  const employment = employments(world).get(me.id);
  if (!employment) throw refuse(404, 'You belong to no company');
  return employment;
}

/** Opens to a person what their employer's code includes. */
export function joinPlan(world: World, me: Person, coupon: string): void {
  // All checks come before the first change, so a refused code leaves neither an employment nor an
  // order behind.
  const { employer, planName, services } = validInvite(coupon);
  // Codes are kept in lower case, in the employment and on the order alike. Thus the same code in
  // capitals counts as applied already, and ending a plan can compare the two directly.
  const code = coupon.toLowerCase();
  const before = employments(world).get(me.id);
  if (before?.codes.has(code)) {
    throw refusal(409, 'INVITE_CODE_ALREADY_IN_USE', 'You have applied this code already');
  }
  // Further codes are welcome as long as they come from the same employer; somebody who changes
  // employer has to disconnect first.
  if (before && before.employer !== employer) {
    const message = `You belong to ${before.employer.name}`;
    throw refusal(409, 'INVITE_CODE_ORGANISATION_MISMATCH', message);
  }
  const codes = new Set([...(before?.codes ?? []), code]);
  // The order of the spread matters: null is the department for a newcomer, an earlier employment
  // overrides it, and employer and codes are set last. A second code therefore keeps the chosen
  // department.
  employments(world).set(me.id, { departmentId: null, ...before, employer, codes });
  const about = { id: world.nextId(), client_id: me.id, name: planName, coupon: code };
  addOrder(world, { ...about, type: 'B2B', price: 0, days: [0, 365] }, ...services);
}

/** Ends the client's plans that came by a code, or by any. */
function endPlans(world: World, me: Person, code?: string) {
  // With a code, orders with that coupon match; without one, code falls back to the order's own
  // coupon, so each order that has a coupon matches. Plans bought without a coupon stay in both
  // cases.
  endOrders(world, me.id, ({ coupon }) => coupon !== undefined && (code ?? coupon) === coupon);
  return { activeServices: activeServices(world, me.id) };
}

/** The plans that employers offer to their people. */
export function corporate(api: Api): void {
  // Shows what a code would open without applying it; the checks for an unknown or closed code are
  // those of joinPlan.
  const lookUp = (code: string): AnswerTo<typeof getCorpPlan> => {
    const invite = validInvite(code);
    return {
      coupon: code.toLowerCase(),
      corpName: invite.employer.name,
      planName: invite.planName,
      services: included(invite),
    };
  };
  api.on('GET /corporate/code/', () => lookUp(''));
  api.on('GET /corporate/code/:code', ({ params }) => lookUp(params.code));

  api.on(
    'POST /user/corporate/order',
    { coupon: text },
    ({ me, world, body }): AnswerTo<typeof subscribePlan> => {
      joinPlan(world, me, body.coupon);
      return { activeServices: activeServices(world, me.id) };
    },
  );

  api.on(
    'GET /user/active-sub',
    ({ me, world, request }): AnswerTo<typeof getSubscriptions> =>
      subscriptionsOf(world, me, request),
  );

  api.on('GET /user/corp-info', ({ me, world }): Sent<CorpInfo> => {
    const employment = employments(world).get(me.id);
    // Belonging to no company is an ordinary answer here, whereas the routes that change an
    // employment refuse with 404.
    if (!employment) return { notFound: true };
    const { employer, departmentId, codes } = employment;
    return {
      corporate: {
        name: employer.name,
        image: employer.image,
        userDeptId: departmentId,
        plans: [...codes].map((coupon) => ({
          coupon,
          product_name: inviteOf(coupon)?.planName ?? coupon,
          services: included(inviteOf(coupon)),
        })),
      },
      input: { departments: employer.departments },
    };
  });

  api.on('POST /user/corporate', { deptId: id }, ({ me, world, body }) => {
    const employment = employmentOf(world, me);
    // Searches the departments of the person's own employer, so an id from another company is not
    // found.
    const department = employment.employer.departments.find(
      (one) => one.id === Number(body.deptId),
    );
    if (!department) throw refuse(404, 'This department does not exist');
    // Changes the stored employment itself, so nothing has to be written back.
    employment.departmentId = department.id;
    return done;
  });

  api.on(
    'DELETE /user/corp-info/:coupon',
    ({ me, world, params }): AnswerTo<typeof deleteCorpPlan> => {
      // delete returns false if the code was not in the set, which makes removal and check one
      // step. The employment remains even when its last code is gone, so the person still belongs
      // to the company.
      if (!employmentOf(world, me).codes.delete(params.coupon)) {
        throw refuse(404, 'This code is not applied to your account');
      }
      return endPlans(world, me, params.coupon);
    },
  );

  api.on('DELETE /user/corporate', ({ me, world }): AnswerTo<typeof disconnectCorp> => {
    // Called for its refusal alone: somebody without a company gets the 404 before anything is
    // removed.
    employmentOf(world, me);
    employments(world).delete(me.id);
    return endPlans(world, me);
  });
}
