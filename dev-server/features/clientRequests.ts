/*
 * Serves the requests that clients send to experts, from a list kept with the world. The list
 * starts with generated requests for two experts, and askExpert puts new ones at its front. Routes
 * page through one expert's requests or answer one of them. An acceptance sets the status, then
 * sees that the client has a plan with this expert, then opens a care room. Since filters hand out
 * the stored objects themselves, a change of status shows in the next list.
 */
import type { Sent } from '../../app/core/kinds';
import type { ClientRequest } from '../../app/provider/clients/records';
import type { Api } from '../api.ts';
import { done } from '../api.ts';
import { addOrder, planOf } from '../care/orders.ts';
import { COACHING, serviceOf, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { DAY, HOUR } from '../times.ts';
import { part, type World } from '../world.ts';
import { openCareRoom } from './careRoom.ts';

/**
 * Adds the numeric keys that the server filters and joins by: provider_id picks the expert's list,
 * while client_id and service_id find the plan on acceptance.
 */
interface Asked extends Sent<ClientRequest> {
  ID: number;
  status: string;
  provider_id: number;
  service_id: number;
  client_id: number;
}

const PAGE = 10;
const [AMARA, ELIF] = [11, 15];

/**
 * Each row is read by position as service_lookup, gender, language and country, so the columns
 * must keep this order.
 */
const WISHES = [
  ['Sleep', 'Female', 'English', 'Germany'],
  ['Stress at work', 'No preference', 'German', 'Germany'],
  ['Anxiety and panic attacks in crowded places', 'Female', 'English', 'United Kingdom'],
  ['Grief', 'Male', 'French', 'France'],
  ['A change of career', 'No preference', 'English', 'United States'],
] as const;
/**
 * Plan lengths in days, dealt out in turn: place 0 gets 28, place 6 gets 84, and place 7 starts
 * again at 28.
 */
const PLANS = [28, 30, 7, 90, 10, 365, 84];

/** The days that a plan lasts, as the server keeps them: without a time. */
const period = (start: number, days: number) => {
  // Cuts the time off an ISO string, so the day is the one in UTC, not in the server's own zone.
  const day = (ms: number) => new Date(ms).toISOString().slice(0, 10);
  return { plan_start: day(start), plan_end: day(start + days * DAY) };
};

/**
 * Derives everything but the clock from place, so the same place gives the same client, wish and
 * price. A higher place means an older request with a lower ID: for provider 15, place 0 gets ID
 * 15500 and place 2 gets 15498.
 */
function request(
  world: World,
  provider_id: number,
  place: number,
  status: ClientRequest['status'],
): Asked {
  // The world must hold at least one client. Without one the index below is not a number and
  // reading client.id throws.
  const clients = world.people.filter(({ role }) => role === 'client');
  const client = clients[place % clients.length] as Person;
  const wish = WISHES[place % WISHES.length] ?? WISHES[0];
  const [service_lookup, gender, language, country] = wish;
  // Place 0 was created one hour ago, place 2 was created 63 hours ago (2 × 31 + 1).
  const created = Date.now() - place * 31 * HOUR - HOUR;
  const service_id = provider_id === ELIF && place % 2 === 0 ? COACHING : THERAPY;
  const price = 45 + (place % 4) * 15;
  // Places 1, 4, 7 and so on carry no local prices and no currency, so that both shapes of a
  // request occur.
  const isAbroad = place % 3 !== 1;
  return {
    ID: provider_id * 1000 + 500 - place,
    provider_id,
    service_id,
    client_id: client.id,
    status,
    sent_by: place % 2 ? 'provider' : 'user',
    created_at: new Date(created).toISOString(),
    user: { name: client.name, img: client.image },
    service: { service_name: serviceOf(service_id).name },
    preference: { service_lookup, gender, language, country },
    order: period(created, PLANS[place % PLANS.length] ?? 28),
    price,
    ...(isAbroad && {
      price_local: price * 0.92,
      next_order_price: price + 10,
      next_order_price_local: (price + 10) * 0.92,
      currency: { code: 'EUR' },
    }),
  };
}

/**
 * Leaves out "pending": the seeds that draw from here have been settled already. At index 3 comes
 * "missed", at index 4 "accepted" again.
 */
const PAST = ['accepted', 'rejected', 'accepted', 'missed'] as const;

/** Clients who ask for an expert, the newest first. Tests and handlers change it. */
export const clientRequests = part((world) => ({
  all: [
    ...Array.from({ length: 14 }, (_, i) =>
      request(world, ELIF, i, i < 3 ? 'pending' : (PAST[i % 4] ?? 'missed')),
    ),
    ...Array.from({ length: 23 }, (_, i) => request(world, AMARA, i + 2, PAST[i % 4] ?? 'missed')),
  ],
}));

/** A client asks an expert. */
export function askExpert(
  world: World,
  client: Person,
  asked: Pick<Asked, 'provider_id' | 'service_id' | 'preference'>,
): void {
  // Goes to the front, because the pages show the list in its stored order without sorting. The
  // fixed fields follow the spread, so they win over what the caller passes.
  clientRequests(world).all.unshift({
    ...asked,
    ID: world.nextId(),
    client_id: client.id,
    status: 'pending',
    sent_by: 'user',
    created_at: new Date().toISOString(),
    user: { name: client.name, img: client.image },
    service: { service_name: serviceOf(asked.service_id).name },
    order: period(Date.now(), 30),
    price: 60,
  });
}

const requestsTo = (world: World, me: Person, kind: string): Asked[] =>
  clientRequests(world).all.filter(
    ({ provider_id, status }) => provider_id === me.id && (kind === 'all' || status === kind),
  );

/** For the start of the app. */
export const pendingRequests = (world: World, me: Person): Sent<ClientRequest[]> =>
  requestsTo(world, me, 'pending');

/**
 * Looks the request up among those of this expert, so the ID of somebody else's request gives the
 * same 404 as an unknown one.
 */
function answer(world: World, me: Person, id: string, status: 'accepted' | 'rejected'): object {
  const asked = requestsTo(world, me, 'all').find(({ ID }) => ID === Number(id));
  if (!asked) throw refuse(404, 'This request does not exist');
  // Stops a second answer, which would otherwise add another order or reopen the room.
  if (asked.status !== 'pending') throw refuse(409, 'This request has been answered already');
  asked.status = status;
  const { client_id, provider_id, service_id } = asked;
  if (status === 'accepted') {
    const paid = planOf(world, client_id, service_id);
    // A client with an active plan for the service keeps it and is moved to this expert; without
    // one, or with an ended one, a new order is added.
    if (paid?.order.active) paid.provider_id = provider_id;
    else {
      const about = { id: world.nextId(), client_id, name: serviceOf(service_id).name };
      addOrder(world, about, { service_id, provider_id });
    }
    openCareRoom(world, asked);
  }
  return done;
}

export function clientRequestLists(api: Api): void {
  for (const kind of ['all', 'pending', 'accepted']) {
    api.on(`GET /client-requests/${kind}`, ({ me, world, query }) => {
      const asked = requestsTo(world, me, kind);
      // Pages count from 0. With 23 requests, page 0 ends at 10 and names page 1 as next; page 2
      // ends at 30, holds the last three and gives null.
      const page = Number(query.page ?? 0);
      const end = (page + 1) * PAGE;
      return { data: asked.slice(end - PAGE, end), next: asked.length > end ? page + 1 : null };
    });
  }
  api.on('GET /client-requests/:id/accept', ({ me, world, params }) =>
    answer(world, me, params.id, 'accepted'),
  );
  api.on('GET /client-requests/:id/reject', ({ me, world, params }) =>
    answer(world, me, params.id, 'rejected'),
  );
}
