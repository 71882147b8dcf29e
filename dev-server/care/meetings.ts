// Appointments, and the sessions that are held for them or without one. Chats, homes, the lists of both
// sides and the booking read them here: what one side changes, the other side sees.

import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';
import { type Appointment, appointment, sessionFor } from './meeting.ts';
import { seedMeetings } from './meetingSeeds.ts';

/** All that anybody has. Tests and handlers change it. */
export const meetings = part(seedMeetings);

/** Those of a client or an expert, the earliest first. */
export const appointmentsOf = (world: World, userId: number): Appointment[] =>
  meetings(world)
    .appointments.filter((one) => [one.client_id, one.provider_id].includes(userId))
    .sort((a, b) => Date.parse(a.time) - Date.parse(b.time));

export function appointmentOf(world: World, id: number | string, userId: number): Appointment {
  const found = appointmentsOf(world, userId).find((one) => one.id === Number(id));
  if (!found) throw refuse(404, 'This appointment does not exist');
  return found;
}

export function addAppointment(
  world: World,
  about: Omit<Parameters<typeof appointment>[0], 'id' | 'session'>,
): Appointment {
  const added = appointment({ ...about, id: world.nextId() });
  meetings(world).appointments.push(added);
  if (added.status === 'accepted') accept(world, added);
  return added;
}

/** With it comes the session that the two will meet in. */
export function accept(world: World, accepted: Appointment): void {
  accepted.status = 'accepted';
  accepted.session = sessionFor(accepted, world.nextId());
  if (accepted.session) meetings(world).sessions.push(accepted.session);
}

/** Its session will not be held. */
export function end(over: Appointment, status: 'cancelled' | 'rejected'): void {
  over.status = status;
  if (over.session) over.session.state = 'cancelled';
}
