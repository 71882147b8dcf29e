/*
 * Answers what clients and experts ask about their sessions, and takes in their feedback, reports
 * and ratings. The list, the services, the counters and the questions at the start of the app all
 * build on heldBy, so they agree on which sessions count. Routes about a single session fetch it
 * through sessionOf with the caller's id and write straight onto the object they get. That is how
 * a rating given in one request stops questionsFor from asking in the next. Ratings of experts are
 * kept apart, in reviews(world).
 */
import type { Sent } from '../../app/core/kinds';
import type { Session, SessionCounters, SessionRow } from '../../app/sessions/records';
import type { getSessionServices } from '../../app/sessions/sessionApi';
import { type AnswerTo, type Api, done } from '../api.ts';
import type { Session as Held } from '../care/meeting.ts';
import { meetings } from '../care/meetings.ts';
import { left } from '../care/order.ts';
import { plansOf } from '../care/orders.ts';
import { reviews } from '../care/reviews.ts';
import { serviceOf } from '../care/services.ts';
import { judge, sessionOf } from '../care/verdicts.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { number, oneOf, optional, text } from '../shape.ts';
import { DAY } from '../times.ts';
import type { World } from '../world.ts';
import { forms } from './clientForms.ts';

const party = (world: World, id: number) => {
  const { name, image } = world.byId(id);
  return { id, name, img: image };
};

function rowOf(world: World, one: Held): Sent<SessionRow> {
  // A session that has not begun has no time yet, so its row shows the appointed one.
  const { id, type, state, time, scheduled_at, requested, duration, service_id } = one;
  return {
    id,
    type,
    state,
    time: time ?? scheduled_at,
    requested,
    duration,
    User: party(world, one.client_id),
    Provider: party(world, one.provider_id),
    Service: { service_name: serviceOf(service_id).name },
  };
}

function detailOf(world: World, one: Held): Sent<Session> {
  // The two ids give way to user and provider below, and updates is held back because GET
  // /session/report/:type/:id hands it out. Everything else goes out as it is, so a field added to
  // the held session reaches the app too.
  const { client_id, provider_id, updates: _, ...rest } = one;
  return {
    ...rest,
    active: one.state === 'active',
    user: party(world, client_id),
    provider: party(world, provider_id),
    service: { id: one.service_id, service_name: serviceOf(one.service_id).name },
  };
}

/** Set up, and its time has come, but nobody has begun it in the app. */
const isWaiting = (one: Held) => one.state === 'created' && begin(one) <= Date.now();

/** What the expert has written about it. */
function notesOn(world: World, { id, provider_id }: Held) {
  // A form may be about something other than a session, hence the look for session_id before
  // comparing it.
  const notes_count = forms(world).filled.filter(
    ({ about, ...form }) =>
      form.provider_id === provider_id && 'session_id' in about && about.session_id === id,
  ).length;
  return { has_notes: notes_count > 0, notes_count };
}

/** The sessions that a person had or has. What is still to come stands among the appointments. */
const heldBy = (world: World, { id }: Person) =>
  meetings(world).sessions.filter(
    (one) =>
      [one.client_id, one.provider_id].includes(id) &&
      one.state !== 'created' &&
      one.state !== 'cancelled',
  );

/**
 * Makes a filter for one service. No id, an empty one, "0" or a word all turn into 0 or NaN and
 * let everything through; "2" keeps service 2 only.
 */
const isOf = (serviceId: string | undefined) => (one: { service_id: number }) =>
  !Number(serviceId) || one.service_id === Number(serviceId);

/**
 * The moment to sort and compare by, in milliseconds: the real start if there is one, then the
 * appointed time, then the time of the request.
 */
const begin = ({ time, scheduled_at, requested }: Held) =>
  Date.parse(time ?? scheduled_at ?? requested);

/** What a client has had, and what the plans still give. */
function countersOf(world: World, client: Person, serviceId: string | undefined): SessionCounters {
  const had = heldBy(world, client).filter(isOf(serviceId));
  const count = (state: Held['state']) => had.filter((one) => one.state === state).length;
  const remaining = plansOf(world, client.id)
    .filter(isOf(serviceId))
    .reduce((sum, { chat, video }) => sum + left(chat) + left(video), 0);
  const counts = {
    valid: count('valid'),
    disputed: count('disputed'),
    pending: count('pending'),
    expired: count('expired'),
  };
  // The sum starts from the active sessions, which have no counter of their own but are used up
  // too. With 3 valid, 1 disputed, 1 pending, 0 expired and 1 active, used is 6; with 4 remaining,
  // purchased is 10.
  const used = Object.values(counts).reduce((sum, one) => sum + one, count('active'));
  return { ...counts, remaining, purchased: used + remaining };
}

/** What the start of the app asks a client about. */
export function questionsFor(world: World, person: Person) {
  if (person.role !== 'client') return {};
  const mine = heldBy(world, person);
  // The newest valid session, or undefined if there is none. filter makes a new array, so sorting
  // it does not disturb the shared list.
  const last = mine.filter(({ state }) => state === 'valid').sort((a, b) => begin(b) - begin(a))[0];
  // Only the newest one is asked about. Once it is rated, an older session without a rating is not
  // brought up. After 13 days the app still asks, after 14 it does not.
  const isFresh = last && last.rating === null && Date.now() - begin(last) < 14 * DAY;
  return {
    pendingSessions: mine.filter(({ state }) => state === 'pending').length,
    lastUnratedSession: isFresh ? { id: last.id, type: last.type } : undefined,
  };
}

function onlyFor(role: Person['role'], { role: given }: Person): void {
  if (given !== role) throw refuse(403, `Only a ${role} may do this`);
}

export function sessions(api: Api): void {
  api.on('GET /session', ({ me, world, query }): Sent<SessionRow[]> => {
    const { page, limit, service_id, state, user_id } = query;
    // The limit must be a number other than 0, while page need only be there: page "0" passes,
    // limit "0" does not.
    if (!Number(limit) || !page) throw refuse(400, 'Which page?');
    // An expert who looks at one client finds what there is to write notes about.
    const waiting = user_id
      ? meetings(world).sessions.filter((one) => one.provider_id === me.id && isWaiting(one))
      : [];
    // Waiting sessions are in the state created, which heldBy leaves out, so none is listed twice.
    // They may belong to any client of the expert until the user_id filter narrows them down.
    const rows = [...waiting, ...heldBy(world, me)]
      .filter(isOf(service_id))
      .filter((one) => !state || one.state === state)
      .filter((one) => !user_id || one.client_id === Number(user_id))
      .sort((a, b) => begin(b) - begin(a));
    // Notes are counted after paging, for the rows that are sent. Without user_id the spread adds
    // nothing, and the rows go out without the two note fields.
    return pageOf(rows, query, 0).map((one) => ({
      ...rowOf(world, one),
      ...(user_id && notesOn(world, one)),
    }));
  });

  api.on('GET /session/services', ({ me, world }): AnswerTo<typeof getSessionServices> => {
    const ids = new Set(heldBy(world, me).map(({ service_id }) => service_id));
    // Compares as numbers, since a plain sort would put 10 before 9.
    return [...ids].sort((a, b) => a - b).map((id) => ({ id, service_name: serviceOf(id).name }));
  });

  api.on('GET /session/stats', ({ me, world, query }): SessionCounters => {
    // Only a missing serviceId is refused. An empty one passes, and isOf then counts all services.
    if (query.serviceId === undefined) throw refuse(400, 'Which service?');
    if (query.userId) onlyFor('provider', me);
    // An expert names the client to count for; without userId the caller's own sessions are
    // counted.
    const client = query.userId ? world.byId(query.userId) : me;
    return countersOf(world, client, query.serviceId);
  });

  api.on(
    'GET /session/:type/:id',
    ({ me, world, params }): Sent<Session> =>
      detailOf(world, sessionOf(world, params.id, params.type, me.id)),
  );

  // A session takes 1 to 5 stars, while the rating of an expert below may also be 0.
  const stars = oneOf(1, 2, 3, 4, 5);
  api.on(
    'POST /session/:type/:id/feedback',
    { rating: stars, comment: text },
    ({ me, world, params, body }) => {
      onlyFor('client', me);
      const rated = sessionOf(world, params.id, params.type, me.id);
      if (rated.state !== 'valid') throw refuse(409, 'This session has not been held');
      if (rated.rating !== null) throw refuse(409, 'You have rated this session already');
      // Puts rating and comment on the session itself. The rating is then no longer null, which
      // makes the check above refuse a second one.
      Object.assign(rated, body);
      return done;
    },
  );

  // Although a GET, this changes the session: the first call sets feedback_form, and later calls
  // get a 409.
  api.on('GET /session/:type/:id/send-feedback', ({ me, world, params }) => {
    onlyFor('provider', me);
    const about = sessionOf(world, params.id, params.type, me.id);
    if (about.feedback_form) throw refuse(409, 'The form has been sent already');
    about.feedback_form = true;
    return done;
  });

  api.on(
    'POST /session/report',
    { session_id: number, type: oneOf('video', 'chat'), comment: optional(text) },
    ({ me, world, query, body }) => {
      const { session_id, type, comment = '' } = body;
      // Whether the session took place comes in the query, "1" for yes and "0" for no, while the
      // rest is in the body. Anything else is refused before the session is looked up.
      if (query.state !== '0' && query.state !== '1') throw refuse(400, 'Did it take place?');
      const judged = sessionOf(world, session_id, type, me.id);
      judge(world, judged, { by: me.role, held: query.state === '1', comment });
      return done;
    },
  );

  api.on('GET /session/report/:type/:id', ({ me, world, params }) => ({
    data: sessionOf(world, params.id, params.type, me.id).updates,
  }));

  ratings(api);
}

/** A client's word on an expert, which the expert's profile shows. */
function ratings(api: Api): void {
  api.on('GET /provider/:id/rating', ({ me, world, params }) => {
    // Finds only the caller's own review. An expert without an entry and one the caller has not
    // rated both give null.
    const own = reviews(world)
      .get(Number(params.id))
      ?.find(({ client_id }) => client_id === me.id);
    return { rating: own ? { rating: own.rating, comments: own.comment } : null };
  });

  api.on(
    'POST /provider/:id/feedback',
    { rating: oneOf(0, 1, 2, 3, 4, 5), comment: text, service_id: number },
    ({ me, world, params, body }) => {
      onlyFor('client', me);
      const given = reviews(world).get(Number(params.id));
      if (!given) throw refuse(404, 'This expert does not exist');
      // Each client has one review per expert: the earlier one is dropped, and the new one goes to
      // the front.
      const others = given.filter(({ client_id }) => client_id !== me.id);
      const own = { client_id: me.id, rating: body.rating, comment: body.comment };
      reviews(world).set(Number(params.id), [own, ...others]);
      return done;
    },
  );
}
