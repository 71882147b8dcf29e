/*
 * Serves the appointments behind the cards in the chat and lets both sides answer them. Every
 * route goes through find, which checks that the caller takes part, and the answers then change
 * the found entry in place. An appointment starts as pending, can be accepted once by the side
 * that did not schedule it, and ends as rejected or cancelled.
 */
import type { ChatAppointment } from '../../app/chat/room/appointment/rules';
import { type Api, done, type SignedIn } from '../api.ts';
import { refuse } from '../refusal.ts';
import { HOUR } from '../times.ts';
import { part, type World } from '../world.ts';

interface Appointment {
  id: number;
  client_id: number;
  provider_id: number;
  service_id: number;
  status: 'pending' | 'accepted' | 'cancelled' | 'rejected';
  scheduled_at: string;
  scheduled_by: 'client' | 'provider';
  cancelled_by: string | null;
  type: 'video' | 'chat';
  /**
   * Null until the appointment is accepted, which fills it in.
   */
  session: ChatAppointment['session'];
}

/** The appointments that cards in the chat show. */
const chatAppointments = part(() => {
  // The time counts from the moment this list is built, so the appointment lies 26 hours ahead
  // then. Its id 701 has to match the appointment_id on the card in the seeded therapy talk.
  const scheduled_at = new Date(Date.now() + 26 * HOUR).toISOString();
  const list: Appointment[] = [
    {
      id: 701,
      client_id: 1,
      provider_id: 11,
      service_id: 1,
      status: 'pending',
      scheduled_at,
      scheduled_by: 'provider',
      cancelled_by: null,
      type: 'video',
      session: null,
    },
  ];
  return { list };
});

const role = ({ me }: SignedIn) => me.role;

function find(world: World, id: string | undefined, userId: number): Appointment {
  const found = chatAppointments(world).list.find((one) => one.id === Number(id));
  // A stranger gets the same 404 as for an unknown id. An id that is no number turns into NaN and
  // matches nothing.
  if (!found || ![found.client_id, found.provider_id].includes(userId)) {
    throw refuse(404, 'This appointment does not exist');
  }
  return found;
}

export function appointments(api: Api): void {
  api.on('GET /chat/system-message/appointment/:id', ({ me, world, params }): ChatAppointment => {
    // The ids are taken out here so that rest carries the other fields unchanged, while the people
    // appear by name.
    const { client_id, provider_id, service_id, ...rest } = find(world, params.id, me.id);
    return {
      ...rest,
      session_expiration_hour: 2,
      ref_appointment_id: null,
      user: { name: world.byId(client_id).name },
      provider: { name: world.byId(provider_id).name },
      service: { min_session_duration: 20 },
    };
  });

  api.on('GET /appointment/:id/accept', (call) => {
    const appointment = find(call.world, call.params.id, call.me.id);
    if (appointment.status !== 'pending') throw refuse(409, 'This appointment has been answered');
    // Appointment 701 was scheduled by the provider, so client 1 can accept it and provider 11
    // gets 403.
    if (appointment.scheduled_by === role(call)) throw refuse(403, 'The other side has to accept');
    appointment.status = 'accepted';
    appointment.session = {
      id: 801,
      uuid: 'session-801',
      type: appointment.type,
      status: 'created',
      scheduled_at: appointment.scheduled_at,
      duration: null,
    };
    return done;
  });

  // The as const keeps the statuses as literal types; as plain strings they could not be assigned
  // to appointment.status.
  for (const [action, status] of [
    ['reject', 'rejected'],
    ['cancel', 'cancelled'],
  ] as const) {
    api.on(`GET /appointment/:id/${action}`, (call) => {
      const appointment = find(call.world, call.params.id, call.me.id);
      // An accepted appointment is not over yet, so it can still be rejected or cancelled.
      if (['cancelled', 'rejected'].includes(appointment.status)) {
        throw refuse(409, 'This appointment is over');
      }
      appointment.status = status;
      // A rejection leaves cancelled_by at null; the status alone tells it.
      if (action === 'cancel') appointment.cancelled_by = role(call);
      return done;
    });
  }
}
