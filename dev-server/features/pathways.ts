/*
 * Serves pathways to three kinds of callers: people with their own plan, experts with theirs, and
 * experts who look after a client. The shared readers take the call and the person apart, so a
 * client's route passes the client where the others pass the caller. All state lives in
 * pathwayWorld. The ids that the PATCH routes expect are those of entries, which come into being
 * when a plan is read, so a step is read before it can be ticked off.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  fetchClientServices,
  fetchProviderMetadata,
  fetchProviderServices,
  fetchSubscribedServices,
} from '../../app/pathways/api';
import type {
  CompletedPage,
  Pathway,
  SelectedPathways,
  ServicePathways,
  UncelebratedActivity,
  UserActivity,
} from '../../app/pathways/records';
import { type AnswerTo, type Api, done } from '../api.ts';
import { experts } from '../care/experts.ts';
import { ownClient } from '../care/orders.ts';
import { serviceOf } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { flag, listOf, number } from '../shape.ts';
import type { World } from '../world.ts';
import { employerOf } from './employers.ts';
import {
  catalogueOf,
  choose,
  chosenBy,
  type Entry,
  entryOf,
  historyOf,
  pathwayWorld,
  planOf,
  pointsOf,
  servicesOf,
  statsOf,
  writer,
} from './pathwayWorld.ts';

type Query = Record<string, string | undefined>;
/**
 * What the shared readers need of a call. The person comes separately, because it is not always
 * the caller.
 */
interface Asked {
  world: World;
  request: Request;
  query: Query;
}

const PAGE = 5;

// What a client and their expert read of the client's pathways is the same.

const selected = ({ world, request, query }: Asked, person: Person): Sent<SelectedPathways> => {
  // Without a serviceId this is 0, which means all services.
  const service = Number(query.serviceId ?? 0);
  return {
    pathways: chosenBy(world, person, service).map(writer(request, query.langCode).pathway),
    stats: statsOf(world, person, service),
  };
};

/**
 * Splits the offer in two. The corporate list stays empty for a person without an employer,
 * because catalogueOf leaves those pathways out.
 */
const catalogue = (
  { world, request, query }: Asked,
  person: Person,
): { data: Sent<ServicePathways> } => {
  const offered = catalogueOf(world, person, Number(query.serviceId ?? 0));
  const { pathway } = writer(request, query.langCode);
  return {
    data: {
      corporate_pathway: offered.filter((one) => one.for === 'employees').map(pathway),
      general_pathway: offered.filter((one) => one.for === 'everybody').map(pathway),
    },
  };
};

const activities = (
  { world, request, query }: Asked,
  person: Person,
): { user_activity: Sent<UserActivity>[] } => {
  // Only the exact text true adds the steps marked as later. Reading the plan stores entries for
  // steps that have none today.
  const plan = planOf(world, person, Number(query.serviceId ?? 0), query.allActivity === 'true');
  return { user_activity: plan.map(writer(request, query.langCode).activity) };
};

const completed = (
  { world, request, query }: Asked,
  person: Person,
): { data: Sent<CompletedPage> } => {
  const history = historyOf(world, person);
  // Pages count from 1: page 2 starts at index 5 and shows up to five rows. Past the end the rows
  // are empty, while totalRecords still gives the full number. Skipped entries are among them,
  // with 0 points.
  const start = (Number(query.page ?? 1) - 1) * PAGE;
  const { activity } = writer(request, query.langCode);
  const row = (entry: Entry) => ({
    ...activity(entry),
    completed_at: new Date(entry.at ?? 0).toISOString(),
    point_earned: pointsOf(entry),
  });
  return {
    data: {
      activities: history.slice(start, start + PAGE).map(row),
      totalRecords: history.length,
    },
  };
};

const clientOf = (world: World, me: Person, id: string): Person => ownClient(world, me.id, id);

/**
 * Gives the expert's record, or ends the call with 403. Some routes call it for the refusal alone
 * and ignore the record.
 */
function expertOnly(me: Person) {
  const expert = experts.find(({ id }) => id === me.id);
  if (!expert) throw refuse(403, 'This is for experts');
  return expert;
}

const choice = { pathwayIds: listOf(number), serviceId: number };

export function pathways(api: Api): void {
  api.on('GET /pathway/activity', (call) => activities(call, call.me));

  api.on(
    'PATCH /pathway/activity',
    { userActivityId: number, skip: flag },
    ({ me, world, body }) => {
      const entry = entryOf(world, me, body.userActivityId);
      // The answer to the first request may have been lost.
      if (body.skip ? entry.skipped : entry.completed) return done;
      // What comes this far asks for the opposite of what is settled, such as skipping a step that
      // is done. A plain repeat has been answered above, and keeps its first time.
      if (entry.completed || entry.skipped) throw refuse(409, 'This activity is done already');
      // Either mark is enough: a step that can be replaced can be skipped too.
      if (body.skip && !entry.step.skippable && !entry.step.replaceable) {
        throw refuse(400, 'This activity cannot be skipped');
      }
      // The time moves the entry into the history and ties it to today. Since celebrated stays
      // unset, a completed entry is then found by the uncelebrated route.
      Object.assign(entry, { completed: !body.skip, skipped: body.skip, at: Date.now() });
      return done;
    },
  );

  api.on(
    'GET /pathway/activity/uncelebrated',
    ({ me, world, request }): { data: Sent<UncelebratedActivity> | null } => {
      // Gives one entry at a time, the earliest stored. It comes again with each request until the
      // app acknowledges it; then the next one follows, or null. Skipped entries do not count.
      const entry = pathwayWorld(world).entries.find(
        (one) => one.person === me.id && one.completed && !one.celebrated,
      );
      return {
        data: entry
          ? {
              id: entry.id,
              engagement_point: pointsOf(entry),
              activity_name: writer(request).activity(entry).activity?.name,
            }
          : null,
      };
    },
  );

  api.on(
    'PATCH /pathway/activity/confetti-ack',
    { userActivityId: number },
    ({ me, world, body }) => {
      // entryOf returns the stored entry, so setting the mark here is all it takes.
      entryOf(world, me, body.userActivityId).celebrated = true;
      return done;
    },
  );

  api.on('GET /pathway/activity-completed', (call) => completed(call, call.me));
  api.on('GET /pathway', (call) => selected(call, call.me));
  api.on('GET /pathway/by-service', (call) => catalogue(call, call.me));

  api.on('POST /pathway/subscribe', choice, ({ me, world, body }) => {
    choose(world, me, body.serviceId, body.pathwayIds);
    return done;
  });

  // Several chosen pathways may belong to one service; the Set names it once.
  api.on(
    'GET /pathway/service/meta',
    ({ me, world, request }): { data: AnswerTo<typeof fetchSubscribedServices> } => ({
      data: [...new Set(chosenBy(world, me).map(({ service_id }) => service_id))].map(
        writer(request).service,
      ),
    }),
  );

  api.on('GET /pathway/has-corporate-activities', ({ me, world }) => ({
    data: employerOf(world, me) !== undefined,
  }));

  // An expert's own pathway.

  api.on(
    'GET /pathway/provider/services',
    ({ me }): { data: AnswerTo<typeof fetchProviderServices> } => ({
      data: expertOnly(me).services.map((id) => {
        // The names shift on the way out: the role becomes service_name, and the name goes out
        // both as name and as display_name.
        const { name, role, ...service } = serviceOf(id);
        return { ...service, name, display_name: name, service_name: role };
      }),
    }),
  );

  api.on(
    'GET /pathway/provider/services/:service',
    ({ me, world, request, params }): { data: Sent<Pathway[]> } => {
      expertOnly(me);
      return { data: catalogueOf(world, me, Number(params.service)).map(writer(request).pathway) };
    },
  );

  api.on('POST /pathway/provider/update-subscription', ({ me }) => {
    expertOnly(me);
    return done;
  });

  api.on('POST /pathway/provider/activities/assign', { serviceId: number }, ({ me }) => {
    expertOnly(me);
    return done;
  });

  api.on('GET /pathway/provider/activities', (call) => {
    expertOnly(call.me);
    return activities(call, call.me);
  });

  api.on(
    'GET /pathway/provider/meta',
    ({ me, world, request, query }): AnswerTo<typeof fetchProviderMetadata> => {
      // The rank compares points over all services, whatever serviceId the query names for the
      // other figures. Each call goes through statsOf, so it also fills today's plan of that
      // expert.
      const points = (id: number) => statsOf(world, world.byId(id), 0).total_point;
      const mine = points(me.id);
      return {
        services: expertOnly(me).services.map(writer(request).service),
        stats: {
          ...statsOf(world, me, Number(query.serviceId ?? 0)),
          provider_rank: 1 + experts.filter(({ id }) => points(id) > mine).length,
        },
      };
    },
  );

  // One client's pathways, for their expert.

  const CLIENT = '/pathway/provider/client/:client';

  api.on(
    `GET ${CLIENT}/services`,
    ({ me, world, request, params }): AnswerTo<typeof fetchClientServices> => {
      const client = clientOf(world, me, params.client);
      // The list also holds services that the client has bought but has no pathway in yet, so that
      // the expert can choose some.
      return {
        client_name: client.name,
        data: servicesOf(world, client).map((id) => ({
          ...writer(request).service(id),
          display_name: '',
        })),
      };
    },
  );
  api.on(`GET ${CLIENT}`, (call) =>
    selected(call, clientOf(call.world, call.me, call.params.client)),
  );
  api.on(`GET ${CLIENT}/by-service`, (call) =>
    catalogue(call, clientOf(call.world, call.me, call.params.client)),
  );
  // The client is looked up before the plan is read, so if the lookup throws, no entries are made.
  api.on(`GET ${CLIENT}/activity`, (call) =>
    activities(call, clientOf(call.world, call.me, call.params.client)),
  );
  api.on(`GET ${CLIENT}/activity-completed`, (call) =>
    completed(call, clientOf(call.world, call.me, call.params.client)),
  );
  api.on(`POST ${CLIENT}/subscribe`, choice, ({ me, world, params, body }) => {
    // The ids are checked against what the client is offered, by the client's role and employer,
    // not the expert's.
    choose(world, clientOf(world, me, params.client), body.serviceId, body.pathwayIds);
    return done;
  });
}
