import { HOUR } from '../../core/dates/dates';
import type { Appointment } from '../records';

/** How long after its start an appointment counts as under way. */
const WINDOW = 2 * HOUR;

export function isOngoing(
  { status, type, time }: Pick<Appointment, 'status' | 'type' | 'time'>,
  now: number,
): boolean {
  const since = now - Date.parse(time);
  return status === 'accepted' && type !== 'offline' && since > 0 && since < WINDOW;
}

export type Action = 'Join' | 'Reschedule' | 'Accept' | 'Cancel' | 'Decline';

/** What a row offers, the first at its left end. */
export function actionsOf(
  appointment: Pick<Appointment, 'status' | 'type' | 'time' | 'scheduled_by'>,
  now: number,
  isProvider: boolean,
): readonly Action[] {
  const { status, scheduled_by } = appointment;
  if (status !== 'accepted' && status !== 'pending') return [];
  if (isOngoing(appointment, now)) return ['Join', 'Cancel'];
  // An appointment that names nobody is the client's.
  const isOwn = (scheduled_by === 'provider') === isProvider;
  return status === 'accepted' || isOwn ? ['Reschedule', 'Cancel'] : ['Accept', 'Decline'];
}
