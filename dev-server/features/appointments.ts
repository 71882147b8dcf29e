/*
 * Serves appointments between a client and an expert: free times, booking, lists, and the steps
 * from a suggestion to its acceptance, rejection or cancellation. Booking first settles who the
 * two are, then checks the time and the sessions left, stores the appointment and announces it in
 * their chat. Later steps load it for the signed-in person and check its status before they change
 * it. Rules on times and sessions come from the care modules; here they are put in order and
 * turned into answers.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  Appointment,
  AvailableSlots,
  BookingPreview,
  ChatAppointment,
} from '../../app/sessions/records';
import { type Api, done } from '../api.ts';
import {
  freeStarts,
  hasLeft,
  isTooLateToCancel,
  minutesFor,
  type Parties,
} from '../care/booking.ts';
import { type Appointment as Booked, isOpen, isPast, WINDOW_HOURS } from '../care/meeting.ts';
import { accept, addAppointment, appointmentOf, appointmentsOf, end } from '../care/meetings.ts';
import { serviceOf } from '../care/services.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { flag, id, moment, number, oneOf, optional } from '../shape.ts';
import { DAY } from '../times.ts';
import type { World } from '../world.ts';
import { roomBetween, say } from './chatWorld.ts';

const party = (world: World, id: number) => {
  const { name, image } = world.byId(id);
  return { id, name, img: image };
};

/**
 * The chat is looked up only for appointments of type chat; all others get null. Without a session
 * its uuid is undefined.
 */
function rowOf(world: World, one: Booked): Sent<Appointment> {
  const { id, status, type, time, duration, scheduled_by, service_id, session } = one;
  const { name } = serviceOf(service_id);
  return {
    id,
    status,
    type,
    time,
    duration,
    scheduled_by,
    service_id,
    chat_room_id: type === 'chat' ? roomBetween(world, one)?.id : null,
    session_uuid: session?.uuid,
    User: party(world, one.client_id),
    Provider: party(world, one.provider_id),
    Service: { service_name: name, display_name: name },
  };
}

/**
 * Both ids are optional, since the signed-in person may leave out their own; partiesOf asks for
 * the other one.
 */
const with_whom = { userID: optional(id), providerID: optional(id), serviceID: number };
type WithWhom = { userID?: number | string; providerID?: number | string; serviceID: number };

/** The signed-in person is one of the two; the other one must be named. */
function partiesOf(world: World, me: Person, body: WithWhom): Parties {
  const isClient = me.role === 'client';
  const client = isClient ? me.id : body.userID;
  const expert = isClient ? body.providerID : me.id;
  // Compared as text, so 7 and "7" are the same. If client 7 names expert 12, both sides read
  // "7,12". If the same client sends userID 8, it is "8,12" against "7,12", and the request is
  // refused: nobody books in another's name. A missing partner makes both sides equal, so the next
  // line tests for that separately.
  const isOther =
    [body.userID ?? client, body.providerID ?? expert].join() !== [client, expert].join();
  if (!client || !expert || isOther) throw refuse(400, 'With whom?');
  // Needed because the id that was sent could belong to anybody, such as a second client.
  if (world.byId(client).role !== 'client' || world.byId(expert).role !== 'provider') {
    throw refuse(400, 'An appointment is between a client and an expert');
  }
  return {
    client_id: Number(client),
    provider_id: Number(expert),
    service_id: body.serviceID,
  };
}

/** What both find in their chat. */
function announce(world: World, me: Person, booked: Booked): void {
  const room = roomBetween(world, booked);
  // Without a common chat nothing is announced, but the appointment stands.
  if (!room) return;
  const text = `${me.name} has suggested ${booked.ref_id ? 'another time' : 'an appointment'}`;
  const card = { cardType: 'appointment', params: { appointment_id: booked.id } };
  // The message is one JSON text with two parts. The card carries only the id of the appointment;
  // its present state can be had from /chat/system-message/appointment/:id.
  say(
    world,
    room.id,
    0,
    JSON.stringify([
      { type: 'text', text },
      { type: 'card', ...card },
    ]),
  );
}

function booking(api: Api): void {
  api.on(
    'POST /appointment/available-slots',
    { ...with_whom, date: moment },
    ({ me, world, body }): AvailableSlots => {
      const parties = partiesOf(world, me, body);
      const from = Date.parse(body.date);
      // The asker's zone is unknown here. So is a day on which the clocks change: it counts 24 hours.
      const starts = freeStarts(world, parties, from, from + DAY);
      return {
        timeslots: starts.map((start) => new Date(start).toISOString()),
        chatSessionAvailable: hasLeft(world, parties, 'chat'),
        videoSessionAvailable: hasLeft(world, parties, 'video'),
      };
    },
  );

  api.on(
    'POST /appointment/details',
    { ...with_whom, date: moment },
    ({ me, world, body }): BookingPreview => {
      const { client_id, provider_id, service_id } = partiesOf(world, me, body);
      return {
        user: party(world, client_id),
        provider: party(world, provider_id),
        service: { name: serviceOf(service_id).name, duration: minutesFor(service_id) },
      };
    },
  );

  const order = {
    ...with_whom,
    date: moment,
    type: oneOf('chat', 'video'),
    call_reminder: flag,
    ref_id: optional(id),
  };
  api.on('POST /appointment/schedule', order, ({ me, world, body }) => {
    const { date, type, call_reminder, ref_id } = body;
    const parties = partiesOf(world, me, body);
    // A new suggestion in place of an earlier one: for clients only, and only once that one is
    // closed, or two would stand side by side.
    if (ref_id !== undefined) {
      if (me.role === 'provider') throw refuse(403, 'Not authorized to create appointment');
      if (isOpen(appointmentOf(world, ref_id, me.id))) {
        throw refuse(409, 'The earlier appointment still stands');
      }
    }
    const start = Date.parse(date);
    // The range is one millisecond long, so only a free start at exactly this time counts. The
    // check repeats the one behind the offered list, because the time may have been taken since.
    if (freeStarts(world, parties, start, start + 1).length === 0) {
      throw refuse(409, 'This time is no longer available. Please choose another one.');
    }
    if (!hasLeft(world, parties, type)) throw refuse(409, `No ${type} session is left`);
    // Nothing is awaited between the check of the time and this call, so no other request can take
    // the same time in between.
    const booked = addAppointment(world, {
      ...parties,
      time: date,
      duration: minutesFor(parties.service_id),
      type,
      call_reminder,
      scheduled_by: me.role,
      ref_id: ref_id === undefined ? null : Number(ref_id),
    });
    // Has to follow the booking, as the card needs its id.
    announce(world, me, booked);
    return done;
  });
}

function lists(api: Api): void {
  const add = (path: string, rows: (all: Booked[]) => Booked[]) =>
    api.on(
      `GET /appointment${path}`,
      ({ me, world }): Sent<Appointment[]> =>
        rows(appointmentsOf(world, me.id)).map((one) => rowOf(world, one)),
    );
  // Every appointment falls into one of three lists: open ones still to come, closed ones whose
  // time is not over, and all those that are past, whatever their status.
  const isCurrent = (one: Booked) => isOpen(one) && !isPast(one);
  add('', (all) => all.filter(isCurrent));
  add('/others', (all) => all.filter((one) => !isOpen(one) && !isPast(one)));

  api.on('GET /appointment/past', ({ me, world, query }): Sent<Appointment[]> => {
    // filter makes a new array, so reverse leaves the one it came from as it was.
    const past = appointmentsOf(world, me.id).filter(isPast).reverse();
    // The page is cut first, and rows are built only for what is on it.
    return pageOf(past, query, 0, past.length).map((one) => rowOf(world, one));
  });

  // Here '0' stands for every service, and without a userId all clients are included. Both arrive
  // as text from the path and are compared as numbers.
  const narrowed = (
    { me, world }: { me: Person; world: World },
    serviceId: string,
    userId?: string,
  ) =>
    appointmentsOf(world, me.id)
      .filter(isCurrent)
      .filter(({ service_id }) => serviceId === '0' || service_id === Number(serviceId))
      .filter(({ client_id }) => userId === undefined || client_id === Number(userId))
      .map((one) => rowOf(world, one));
  api.on(
    'GET /appointment/service/:serviceId',
    (call): Sent<Appointment[]> => narrowed(call, call.params.serviceId),
  );
  api.on('GET /appointment/service/:serviceId/user/:userId', (call): Sent<Appointment[]> => {
    if (call.me.role !== 'provider') throw refuse(403, 'Only experts see those of others');
    return narrowed(call, call.params.serviceId, call.params.userId);
  });
}

export function appointments(api: Api): void {
  booking(api);
  // Registers fixed paths such as /appointment/past ahead of /appointment/:id, which has the same
  // form.
  lists(api);

  api.on('GET /appointment/:id', ({ me, world, params }) =>
    rowOf(world, appointmentOf(world, params.id, me.id)),
  );

  api.on(
    'GET /chat/system-message/appointment/:id',
    ({ me, world, params }): Sent<ChatAppointment> => {
      const one = appointmentOf(world, params.id, me.id);
      const { id, status, time, scheduled_by, cancelled_by, ref_id, type, session } = one;
      return {
        id,
        status,
        scheduled_at: time,
        session_expiration_hour: WINDOW_HOURS,
        scheduled_by,
        cancelled_by,
        ref_appointment_id: ref_id,
        type,
        user: party(world, one.client_id),
        provider: party(world, one.provider_id),
        service: { min_session_duration: 20 },
        session: session && {
          id: session.id,
          uuid: session.uuid,
          type: session.type,
          status: session.state,
          scheduled_at: time,
          duration: session.duration,
        },
      };
    },
  );

  /** What an action is about, as long as there is something to do. */
  const open = (world: World, id: string, me: Person) => {
    // Loaded with the id of the signed-in person, then tested: a rejected or cancelled one gives a
    // 409 that names its status.
    const one = appointmentOf(world, id, me.id);
    if (!isOpen(one)) throw refuse(409, `This appointment has been ${one.status} already`);
    return one;
  };
  // Narrower than open: an accepted appointment is still open, but can no longer be accepted or
  // rejected.
  const pending = (world: World, id: string, me: Person) => {
    const one = open(world, id, me);
    if (one.status !== 'pending') throw refuse(409, 'This appointment has been accepted already');
    return one;
  };

  api.on('GET /appointment/:id/accept', ({ me, world, params }) => {
    const one = pending(world, params.id, me);
    // Whoever suggested the time cannot also agree to it: if scheduled_by is 'client', only the
    // expert may accept.
    if (one.scheduled_by === me.role) throw refuse(403, 'The other side has to accept');
    if (isPast(one)) throw refuse(409, 'This appointment is over');
    accept(world, one);
    return done;
  });

  api.on('GET /appointment/:id/reject', ({ me, world, params }) => {
    end(pending(world, params.id, me), 'rejected');
    return done;
  });

  api.on('GET /appointment/:id/cancel', ({ me, world, params }) => {
    const one = open(world, params.id, me);
    // The time limit is for accepted appointments only; a suggestion still waiting for its answer
    // can be withdrawn later than that.
    if (one.status === 'accepted' && isTooLateToCancel(one.time)) {
      throw refuse(409, 'Appointments can be cancelled until 3 hours before they begin');
    }
    // Keeps the role and not the person; the chat's card gets it as cancelled_by.
    one.cancelled_by = me.role;
    end(one, 'cancelled');
    return done;
  });
}
