/*
 * Runs the premium programme for experts: how they stand, their application, and the preferences
 * for each premium service. State is one membership per expert, kept with the world and changed in
 * place, so an application or a new rate shows up in the next status request. A service counts as
 * premium when the membership has an account for it; points and application only decide whether
 * the expert can apply.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  PremiumPreferences,
  PremiumProviderStatus,
  PremiumStatus,
} from '../../app/provider/practice/premium/api';
import { type Api, done } from '../api.ts';
import { type Expert, experts } from '../care/experts.ts';
import { meetings } from '../care/meetings.ts';
import { serviceOf } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { flag, number, optional } from '../shape.ts';
import { part, type World } from '../world.ts';

const POINTS_REQUIRED = 250;

interface Membership {
  points: number;
  /** How an application stands. */
  application: string | null;
  /** By service, where the expert is premium. */
  accounts: Map<number, PremiumPreferences>;
}

const [AMARA, JONAS, PRIYA, ELIF] = [11, 12, 13, 15];
const POINTS: Record<number, number | undefined> = {
  [AMARA]: 410,
  [JONAS]: 320,
  [PRIYA]: 265,
  [ELIF]: 300,
};

/**
 * An expert without an entry in POINTS starts with 125, too few to apply. The factory uses
 * firstPreferences, a constant declared further down, so it must not run before the module has
 * loaded. With a video price of 80, the first service starts with a minimum of 40 and the others
 * with none.
 */
const memberships = part(
  () =>
    new Map(
      experts.map((expert): [number, Membership] => [
        expert.id,
        {
          points: POINTS[expert.id] ?? 125,
          application: expert.id === ELIF ? 'shortlisted' : null,
          accounts: new Map(
            [AMARA, JONAS].includes(expert.id)
              ? expert.services.map((id, index) => [id, firstPreferences(expert, index)])
              : [],
          ),
        },
      ]),
    ),
);

/** Without a minimum for a service all of its requests are shown. */
const firstPreferences = ({ price }: Expert, index: number): PremiumPreferences => ({
  get_clients_from_quelmo: true,
  fixed_rate: price.video,
  minimum_rate: index === 0 ? price.video / 2 : undefined,
});

/**
 * Gives the stored membership itself, so that what the routes write to it lasts.
 */
function membershipOf(world: World, { id }: Person): Membership {
  const found = memberships(world).get(id);
  if (!found) throw refuse(403, 'Only experts can join');
  return found;
}

/** The programme that brings experts clients of the network. */
export function premium(api: Api): void {
  // Shared by the status and the application, so that can_apply and the refusal agree. Exactly 250
  // points are enough. An expert with 300 points who is already shortlisted cannot apply, and a
  // second application meets the 409 because the first one has set the field.
  const canApply = ({ points, application }: Membership) =>
    points >= POINTS_REQUIRED && application === null;

  api.on('GET /premium', ({ me, world }): { data: Sent<PremiumStatus> } => {
    const own = membershipOf(world, me);
    const services = experts.find(({ id }) => id === me.id)?.services ?? [];
    return {
      data: {
        premium_status: own.application,
        points_earned: own.points,
        points_required: POINTS_REQUIRED,
        can_apply: canApply(own),
        services: services.map((id) => ({
          service_id: id,
          service_name: serviceOf(id).name,
          premium_status: own.accounts.has(id) ? 'available' : null,
        })),
      },
    };
  });

  api.on('POST /premium/apply', ({ me, world }) => {
    const own = membershipOf(world, me);
    if (!canApply(own)) throw refuse(409, 'You cannot apply at the moment');
    own.application = 'interested';
    return done;
  });

  api.on('GET /premium/status', ({ me, world, query }): { data: Sent<PremiumProviderStatus> } => {
    // A missing parameter becomes NaN, for which there is no account, so the answer is simply "not
    // premium".
    const serviceId = Number(query.serviceId);
    const preferences = membershipOf(world, me).accounts.get(serviceId);
    if (!preferences) return { data: { is_premium: false } };
    const held = meetings(world).sessions.filter(
      ({ provider_id, service_id, state }) =>
        provider_id === me.id && service_id === serviceId && state === 'valid',
    );
    // The figures follow from the valid sessions of this service: 10 of them give "Fair", with 10
    // requests processed and 13 received, and the eleventh makes it "Good". The two rates are
    // fixed.
    return {
      data: {
        is_premium: true,
        account_active: preferences.get_clients_from_quelmo,
        preferences,
        account_health: {
          status: held.length > 10 ? 'Good' : 'Fair',
          renewal_rate: 78,
          switch_rate: 6,
          requests_processed: held.length,
          requests_received: held.length + 3,
        },
      },
    };
  });

  const change = {
    serviceId: number,
    minimum_rate: optional(number),
    get_clients_from_quelmo: optional(flag),
  };
  api.on('PATCH /premium/preferences', change, ({ me, world, body }) => {
    // The service id is taken out because it selects the account and must not end up among the
    // preferences.
    const { serviceId, ...wanted } = body;
    const preferences = membershipOf(world, me).accounts.get(serviceId);
    if (!preferences) throw refuse(403, 'You are not premium for this service');
    // Overwrites just the keys that were sent, so a rate can change without touching the switch
    // for new clients. Turning that switch off makes account_active false, but the service stays
    // premium.
    Object.assign(preferences, wanted);
    return done;
  });
}
