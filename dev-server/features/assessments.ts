/*
 * Lets clients read, share and delete their assessment results, and lets experts read what their
 * clients share. Routes come in pairs, one for the caller's own entries and one that names a
 * client. Both narrow the entries through entriesOf with the caller as viewer, and a writer made
 * for the request puts them into words. Deleting and sharing change the stored list and its
 * entries directly.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  AssessmentEntry,
  EntryReport,
  EntryReportItem,
  GraphPoint,
  InsightService,
  QuesAnsPair,
} from '../../app/pathways/assessments/api';
import { type Api, done } from '../api.ts';
import { ownClient } from '../care/orders.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, number } from '../shape.ts';
import { siteAddress } from '../sites/hosts.ts';
import type { World } from '../world.ts';
import { pointsBetween, writer } from './assessmentRecords.ts';
import { assessmentBySlug, entriesOf, ofService, type Taken, taken } from './assessmentWorld.ts';
import { choose, chosenBy } from './pathwayWorld.ts';

interface Asked {
  me: Person;
  world: World;
  request: Request;
}

/**
 * The body that both graph routes ask for, the client's own and the expert's.
 */
const window = { parameterId: number, start: filled, end: filled };

/**
 * Without a service in the query the number is NaN, which equals no service, so the list is empty.
 */
const listed = (entries: Taken[], query: Record<string, string | undefined>): Taken[] =>
  pageOf(ofService(entries, Number(query.parameter_service_id)), query, 0);

const clientOf = ({ me, world }: Asked, id: string): number => ownClient(world, me.id, id).id;

/** An entry of one's own, or one that a client shares with their expert. */
function entryOf(asked: Asked, id: string): Taken {
  const entry = taken(asked.world).find((one) => one.id === Number(id));
  // Called for its check alone; the number that it returns is dropped. One's own entry needs no
  // such step.
  if (entry && entry.person !== asked.me.id) clientOf(asked, String(entry.person));
  // The comparison is by identity, which works because entriesOf filters the stored objects and
  // does not copy them. An entry that is not shared gets the same answer as one that does not
  // exist.
  if (!entry || !entriesOf(asked.world, entry.person, asked.me).includes(entry)) {
    throw refuse(404, 'This result does not exist any more');
  }
  return entry;
}

export function assessments(api: Api): void {
  api.on('GET /user/assessments/:name', ({ request, params }) => {
    // Looking the name up first means that an unknown one ends in a 404 and not in a link to
    // nowhere.
    const { slug } = assessmentBySlug(params.name);
    return { url: siteAddress(request, 'appcontent', `/assessments/${slug}/`) };
  });

  api.on('GET /user/assessment/insights', ({ me, world, request }) => ({
    services: writer(request).insights(entriesOf(world, me.id, me)) satisfies Sent<
      InsightService[]
    >,
  }));
  // The viewer is the expert here, so entries that the client has not shared do not count towards
  // the insights.
  api.on('GET /assessment/user/:client/insights', (call) => ({
    services: writer(call.request).insights(
      entriesOf(call.world, clientOf(call, call.params.client), call.me),
    ) satisfies Sent<InsightService[]>,
  }));

  api.on(
    'POST /user/assessment/entry/parameter/graph-data',
    window,
    ({ me, world, body: { parameterId, start, end } }): Sent<GraphPoint[]> =>
      pointsBetween(entriesOf(world, me.id, me), parameterId, start, end),
  );
  api.on(
    'POST /assessment/user/:client/entry/parameter/graph-data',
    window,
    (call): Sent<GraphPoint[]> => {
      const { parameterId, start, end } = call.body;
      const entries = entriesOf(call.world, clientOf(call, call.params.client), call.me);
      return pointsBetween(entries, parameterId, start, end);
    },
  );

  api.on(
    'GET /user/assessment/entry',
    ({ me, world, request, query }): Sent<AssessmentEntry[]> =>
      listed(entriesOf(world, me.id, me), query).map(writer(request).entry),
  );
  api.on(
    'GET /assessment/user/:client/entry',
    (call): Sent<AssessmentEntry[]> =>
      listed(entriesOf(call.world, clientOf(call, call.params.client), call.me), call.query).map(
        writer(call.request).entry,
      ),
  );

  api.on('DELETE /user/assessment/entry/:id', (call) => {
    const all = taken(call.world);
    // entryOf either throws or returns an object from this very list, so indexOf finds it. That
    // matters, since splice would take -1 as the last entry. The list is changed in place because
    // it is the stored one.
    all.splice(all.indexOf(entryOf(call, call.params.id)), 1);
    return done;
  });
  api.on('PATCH /user/assessment/entry/:id/provider-shared', { provider_shared: flag }, (call) => {
    // entryOf hands out the stored entry, so setting the field is all the saving there is.
    entryOf(call, call.params.id).isShared = call.body.provider_shared;
    return Response.json(call.body.provider_shared);
  });

  // The app of experts asks for the same elsewhere.
  for (const base of ['/user/assessment/entry/:id', '/assessment/entry/:id'] as const) {
    api.on(
      `GET ${base}/ques-ans`,
      (call): Sent<QuesAnsPair[]> => writer(call.request).answers(entryOf(call, call.params.id)),
    );
    api.on(`GET ${base}/report`, (call): Sent<EntryReportItem[]> => {
      const entry = entryOf(call, call.params.id);
      const { text } = writer(call.request);
      return entry.assessment.reports.map(({ id, name }) => ({
        id,
        entry_id: entry.id,
        name: text(name),
      }));
    });
    api.on(`GET ${base}/report/:report`, (call): Sent<EntryReport> => {
      const entry = entryOf(call, call.params.id);
      // What the caller may see sets the graph as well: an expert's report has points from shared
      // entries only.
      const known = entriesOf(call.world, entry.person, call.me);
      const isOwn = entry.person === call.me.id;
      return writer(call.request).report(entry, Number(call.params.report), known, {
        // Only clients are offered pathways.
        chosen: isOwn ? chosenBy(call.world, call.me).map(({ id }) => id) : undefined,
      });
    });
  }

  api.on(
    'POST /pathway/subscribe-single',
    { pathwayId: number, serviceId: number },
    ({ me, world, body: { pathwayId, serviceId } }) => {
      // The new pathway is added to those already chosen in this service, and choose gets the
      // whole list.
      const chosen = chosenBy(world, me, serviceId).map(({ id }) => id);
      choose(world, me, serviceId, [...chosen, pathwayId]);
      return done;
    },
  );
}
