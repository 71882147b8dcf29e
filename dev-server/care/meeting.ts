import type { DisputeEntry, SessionState, SessionType } from '../../app/sessions/records';
import { HOUR } from '../times.ts';

interface Between {
  client_id: number;
  provider_id: number;
  service_id: number;
}

export interface Appointment extends Between {
  id: number;
  status: 'pending' | 'accepted' | 'cancelled' | 'rejected';
  type: 'video' | 'chat' | 'offline';
  /** When it begins. */
  time: string;
  /** In minutes. */
  duration: number;
  scheduled_by: 'client' | 'provider';
  cancelled_by: 'client' | 'provider' | null;
  /** The appointment that this one replaces. */
  ref_id: number | null;
  /** Who booked it wants to be reminded. */
  call_reminder: boolean;
  /** Once it is accepted, unless the two meet elsewhere. */
  session: Session | null;
}

/** A meeting that is held, was held or will be. */
export interface Session extends Between {
  id: number;
  uuid: string;
  type: SessionType;
  state: SessionState;
  /** Of the web meeting in which it is held; null for the app's own calls. */
  url: string | null;
  /** When its appointment begins. */
  scheduled_at: string | null;
  /** When it began. */
  time: string | null;
  /** In minutes; null until it has ended. */
  duration: number | null;
  /** When it was entered or set up. */
  requested: string;
  /** The client's, 1 to 5. */
  rating: number | null;
  comment: string | null;
  /** The client has been sent a feedback form. */
  feedback_form: boolean;
  /** No further verdict is taken. */
  locked: boolean;
  /** What followed a dispute, the oldest first. */
  updates: DisputeEntry[];
}

type New<Of extends Between, Needed extends keyof Of> = Pick<Of, Needed | keyof Between> &
  Partial<Of>;

export const session = (about: New<Session, 'id' | 'type'>): Session => ({
  uuid: `session-${about.id}`,
  state: 'created',
  url: null,
  scheduled_at: null,
  time: null,
  duration: null,
  requested: about.time ?? new Date().toISOString(),
  rating: null,
  comment: null,
  feedback_form: false,
  locked: false,
  updates: [],
  ...about,
});

export const appointment = (about: New<Appointment, 'id' | 'time'>): Appointment => ({
  status: 'pending',
  type: 'video',
  duration: 60,
  scheduled_by: 'client',
  cancelled_by: null,
  ref_id: null,
  call_reminder: false,
  session: null,
  ...about,
});

/** The session in which an appointment is held. */
export function sessionFor(held: Appointment, id: number): Session | null {
  const { client_id, provider_id, service_id, type, time } = held;
  if (type === 'offline') return null;
  return session({ id, client_id, provider_id, service_id, type, scheduled_at: time });
}

/** For so many hours after its start an appointment counts as running. */
export const WINDOW_HOURS = 2;
export const isPast = ({ time }: Appointment) =>
  Date.parse(time) + WINDOW_HOURS * HOUR < Date.now();
/** Neither declined nor called off. */
export const isOpen = ({ status }: Appointment) => status === 'pending' || status === 'accepted';
