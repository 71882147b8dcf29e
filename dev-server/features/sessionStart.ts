/*
 * Lets an expert start video and chat sessions, lets both parties join a video call, and lets an
 * expert enter a session after the fact or ask for its price. Routes that act on a client pass
 * through planWith first, so a caller who is not the expert of that plan is refused before
 * anything changes. A new session is put into its state by turn and then added to the shared list
 * of meetings(world). Later requests find it there, a call by its uuid and a running chat by
 * client and service.
 */
import type { Sent } from '../../app/core/kinds';
import type { SessionLogEvent } from '../../app/sessions/sessionService';
import type { getSessionCost, JoinInfo, startWebSession } from '../../app/sessions/start/api';
import { type AnswerTo, type Api, done } from '../api.ts';
import { letIn } from '../care/channels.ts';
import { type Session, session } from '../care/meeting.ts';
import { meetings } from '../care/meetings.ts';
import { left, type Plan } from '../care/order.ts';
import { planOf } from '../care/orders.ts';
import { COACHING, FITNESS, NUTRITION, serviceOf, THERAPY } from '../care/services.ts';
import { turn } from '../care/turn.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { type Check, fields, filled, number, oneOf } from '../shape.ts';
import { siteAddress } from '../sites/hosts.ts';
import { meetingRoom } from '../sites/meetingRoom.ts';
import { MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';
import { roomBetween, say } from './chatWorld.ts';

/** What the phones of a call have told of it. Tests read it. */
export const callLog = part((): SessionLogEvent[] => []);

interface With {
  user_id: number;
  service_id: number;
}

/** The plan of a client, for the expert who cares for them. */
function planWith(world: World, me: Person, { user_id, service_id }: With): Plan {
  const plan = planOf(world, user_id, service_id);
  // A client without such a plan gives undefined here, which never equals me.id, so a missing plan
  // and somebody else's plan get the same 403.
  if (me.role !== 'provider' || plan?.provider_id !== me.id) {
    throw refuse(403, 'This is not one of your clients');
  }
  return plan;
}

/** A session outside any appointment begins at once, and takes one of the client's. */
function start(world: World, me: Person, type: Session['type'], client: With, uuid?: string) {
  const plan = planWith(world, me, client);
  // Both refusals come before the session is made, so a refused start leaves the list as it was.
  if (left(plan[type]) === 0) throw refuse(409, `No ${type} session is left`);
  const { sessions } = meetings(world);
  // The uuid comes from the caller. Sending the same start twice therefore gives a 409 instead of
  // a second session.
  if (sessions.some((one) => one.uuid === uuid)) throw refuse(409, 'It has been started already');
  const begun = session({
    id: world.nextId(),
    type,
    client_id: client.user_id,
    provider_id: me.id,
    service_id: client.service_id,
    time: new Date().toISOString(),
    ...(uuid && { uuid }),
  });
  // The state is set before the session joins the list. Should turn throw, no half-started session
  // stays behind.
  turn(world, begun, 'active');
  sessions.push(begun);
  return begun;
}

/** What the client finds in the chat. */
function invite(world: World, { name }: Person, begun: Session): void {
  const room = roomBetween(world, begun);
  // Without a room nobody is told, but the session has begun all the same.
  if (!room) return;
  const message = [
    { type: 'text', text: `${name} has started a video session` },
    {
      type: 'button',
      child: { type: 'text', text: 'Join session' },
      screenName: 'JoinSession',
      screenParams: { uuid: begun.uuid },
    },
  ];
  say(world, room.id, 0, JSON.stringify(message));
}

/**
 * Finds a video session by uuid for its client or its expert. A stranger gets the same 404 as for
 * an unknown uuid, and so does a chat session.
 */
function joinable(world: World, uuid: string, me: Person): Session {
  const found = meetings(world).sessions.find(
    (one) => one.uuid === uuid && [one.client_id, one.provider_id].includes(me.id),
  );
  if (found?.type !== 'video') throw refuse(404, 'This session does not exist');
  if (found.state === 'cancelled') throw refuse(409, 'This session has been called off');
  return found;
}

const client = { user_id: number, service_id: number };

export function sessionStart(api: Api): void {
  api.on('POST /session/start', { ...client, uuid: filled }, ({ me, world, body }) => {
    const begun = start(world, me, 'video', body, body.uuid);
    invite(world, me, begun);
    return { data: letIn(world, begun, me.id) };
  });

  api.on(
    'POST /meet',
    { ...client, uuid: filled },
    ({ me, world, body, request }): AnswerTo<typeof startWebSession> => {
      const begun = start(world, me, 'video', body, body.uuid);
      // The session is in the list already. The list holds this same object, so GET
      // /session/uuid/:uuid will find the url set here.
      begun.url = siteAddress(request, 'meet', `/${begun.uuid}`);
      invite(world, me, begun);
      return { url: begun.url };
    },
  );

  api.on('GET /session/uuid/:uuid', ({ me, world, params }): Sent<JoinInfo> => {
    const found = joinable(world, params.uuid, me);
    const { id, time, scheduled_at, url, client_id, provider_id, service_id } = found;
    // What letIn gives is spread first, so the fields named below win if a name occurs twice. An
    // appointed session reports its scheduled time as start, one without an appointment the moment
    // it began.
    return {
      ...letIn(world, found, me.id),
      id,
      start: scheduled_at ?? time,
      jitsi: url !== null,
      url,
      user: { name: world.byId(client_id).name },
      provider: { name: world.byId(provider_id).name },
      user_id: client_id,
      provider_id,
      service_id,
    };
  });

  api.on('GET /session/token/:uuid', ({ me, world, params }) => {
    const { token } = letIn(world, joinable(world, params.uuid, me), me.id);
    return { status: true, data: { token } };
  });

  // The cast changes only the type: event is checked by filled, not against the names in the
  // union.
  api.on(
    'POST /session/log-event',
    { event: filled as Check<SessionLogEvent['event']>, uid: number, uuid: filled, extras: fields },
    ({ world, body }) => {
      callLog(world).push(body);
      return done;
    },
  );

  meetingRoom(api);
  chatSessions(api);
  records(api);
}

/**
 * A running chat is recorded twice, as a flag on the plan and as an active session in the list.
 * Both routes have to change the two together.
 */
function chatSessions(api: Api): void {
  api.on('POST /session/chat/start', client, ({ me, world, body }) => {
    const plan = planWith(world, me, body);
    if (plan.chat_session_active) throw refuse(409, 'A chat session is already in progress');
    // The flag is set only after start has succeeded. If no chat is left, start throws and the
    // plan does not look busy.
    start(world, me, 'chat', body);
    plan.chat_session_active = true;
    return done;
  });

  api.on('POST /session/chat/end', client, ({ me, world, body }) => {
    const plan = planWith(world, me, body);
    if (!plan.chat_session_active) throw refuse(409, 'No chat session is running');
    // Cleared before the search, so the plan is free for a new chat even if no active session
    // turns up.
    plan.chat_session_active = false;
    const running = meetings(world).sessions.find(
      (one) =>
        one.type === 'chat' &&
        one.state === 'active' &&
        one.client_id === body.user_id &&
        one.service_id === body.service_id,
    );
    if (!running?.time) return done;
    turn(world, running, 'valid');
    // Whole minutes, rounded to the nearest: 90 seconds count as 2, 20 seconds as 0.
    running.duration = Math.round((Date.now() - Date.parse(running.time)) / MINUTE);
    return done;
  });
}

/** In dollars. */
const PRICES: Record<number, number | undefined> = {
  [THERAPY]: 45,
  [NUTRITION]: 25,
  [FITNESS]: 20,
  [COACHING]: 40,
};

/**
 * Takes "45" but not "", "-5" or "4.5", so Number(duration) below cannot give NaN or a fraction.
 */
const digits: Check<string> = (v): v is string => typeof v === 'string' && /^\d+$/.test(v);

function records(api: Api): void {
  api.on(
    'POST /user/session/price',
    { ...client, session_type: oneOf('video') },
    ({ me, world, body }): AnswerTo<typeof getSessionCost> => {
      // Called only for its refusal; the plan itself is not needed.
      planWith(world, me, body);
      // A service that is not in the table costs 0.
      return { session: { price: PRICES[serviceOf(body.service_id).id] ?? 0 } };
    },
  );

  const held = { ...client, type: oneOf('chat', 'video'), duration: digits, datetime: number };
  api.on('POST /session', held, ({ me, world, body }) => {
    planWith(world, me, body);
    const { user_id, service_id, type, duration, datetime } = body;
    // datetime goes to Date as milliseconds. A number outside the range of Date makes toISOString
    // throw, before anything is stored.
    const entered = session({
      id: world.nextId(),
      type,
      client_id: user_id,
      provider_id: me.id,
      service_id,
      time: new Date(datetime).toISOString(),
      duration: Number(duration),
    });
    // The client is asked.
    turn(world, entered, 'pending');
    meetings(world).sessions.push(entered);
    return done;
  });
}
