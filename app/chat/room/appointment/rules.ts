/*
 * Works out what a chat shows for an appointment and its session at a given moment: the labels, a
 * sentence and the actions open to the viewer. The functions keep no state and read no clock, so
 * the caller passes `now` in milliseconds. Pill and headline both go through `stateOf` and
 * therefore agree. Expiry and joining use the same window after the start, two hours unless the
 * appointment sets its own.
 */
import { HOUR, MINUTE } from '../../../core/dates/dates';
import type { AppointmentSession, ChatAppointment } from '../../../sessions';
import type { Hue } from '../../../ui/theme';

export interface Pill {
  label: string;
  hue: Hue;
}
const pill = (label: string, hue: Hue): Pill => ({ label, hue });

const APPOINTMENT_PILLS = {
  CONFIRMED: pill('CONFIRMED', 'emerald'),
  STARTING_SOON: pill('10 MINUTES LEFT', 'amber'),
  COMPLETED: pill('APPOINTMENT COMPLETED', 'emerald'),
  PENDING: pill('PENDING', 'amber'),
  CANCELLED: pill('CANCELLED', 'rose'),
  REJECTED: pill('REJECTED', 'rose'),
};

/**
 * These three have names because `getSessionPill` also returns them by time or as a fallback, not
 * just by status.
 */
const CREATED = pill('CREATED', 'slate');
const STARTED = pill('SESSION STARTED', 'sky');
const EXPIRED = pill('SESSION EXPIRED', 'slate');
const SESSION_PILLS: Record<string, Pill | undefined> = {
  created: CREATED,
  started: STARTED,
  active: pill('SESSION ACTIVE', 'sky'),
  valid: pill('COMPLETED', 'emerald'),
  invalid: pill('INVALID', 'amber'),
  pending: pill('PENDING', 'amber'),
  disputed: pill('DISPUTED', 'orange'),
  expired: EXPIRED,
  cancelled: pill('CANCELLED', 'rose'),
};

// A time that cannot be read is later than nothing and earlier than nothing.

const windowOf = ({ session_expiration_hour }: ChatAppointment) =>
  (session_expiration_hour ?? 2) * HOUR;

type State = keyof typeof APPOINTMENT_PILLS;
/**
 * The `Record` over `State` makes the type check fail when a pill is added above without its
 * words.
 */
const words: Record<State, string> = {
  CONFIRMED: 'confirmed',
  STARTING_SOON: 'starting in 10 minutes',
  COMPLETED: 'completed',
  PENDING: 'pending',
  CANCELLED: 'cancelled',
  REJECTED: 'rejected',
};

/**
 * Status comes first: just an accepted appointment is judged by time, and a status not named here,
 * such as "expired", reads as REJECTED.
 */
function stateOf(appointment: ChatAppointment, now: number): State {
  const { status, scheduled_at } = appointment;
  if (status === 'pending') return 'PENDING';
  if (status === 'cancelled') return 'CANCELLED';
  if (status !== 'accepted') return 'REJECTED';
  // An unreadable time gives NaN, which makes each comparison below false, so the result is
  // CONFIRMED. For a start at 12:00 and the default window, 11:50 up to just before 12:00 is
  // STARTING_SOON, and COMPLETED begins just after 14:00.
  const start = Date.parse(scheduled_at);
  if (now > start + windowOf(appointment)) return 'COMPLETED';
  return start - 10 * MINUTE <= now && now < start ? 'STARTING_SOON' : 'CONFIRMED';
}

export const getAppointmentPill = (appointment: ChatAppointment, now: number) =>
  APPOINTMENT_PILLS[stateOf(appointment, now)];

export function getAppointmentHeadline(
  appointment: ChatAppointment,
  now: number,
  isProvider: boolean,
): string {
  const { user, provider } = appointment;
  const state = words[stateOf(appointment, now)];
  return isProvider
    ? `Appointment with ${user.name} is ${state}.`
    : `Hi ${user.name} — your appointment with ${provider.name} is ${state}.`;
}

export function getSessionPill(
  session: AppointmentSession,
  appointment: ChatAppointment,
  now: number,
): Pill {
  const { status } = session;
  const start = Date.parse(session.scheduled_at);
  // Valid and cancelled sessions are final and keep their pill however late it is.
  const isOpen = status !== 'valid' && status !== 'cancelled';
  // This has to come before the check for "created", or an old session that was never held would
  // read as started for good. The start is the session's own, the window the appointment's.
  if (isOpen && now > start + windowOf(appointment)) return EXPIRED;
  if (status === 'created' && start <= now) return STARTED;
  return SESSION_PILLS[status] ?? CREATED;
}

export function formatCancelledBy(by: string | null | undefined): string | undefined {
  if (!by) return undefined;
  // Any other non-empty value is reported as the system.
  return by === 'client' || by === 'provider' ? by : 'system';
}

/** What the viewer may do with the appointment now. */
export function actionsOf(appointment: ChatAppointment, now: number, isProvider: boolean) {
  const { status, scheduled_at, scheduled_by, session, type } = appointment;
  const [mine, other] = isProvider
    ? (['provider', 'client'] as const)
    : (['client', 'provider'] as const);
  const isPending = status === 'pending';
  // The side that did not book answers. If `scheduled_by` names neither side, nobody can answer
  // and nobody is shown as waiting.
  const canAnswer = isPending && scheduled_by === other;
  // Negative once the start has passed, and NaN for an unreadable time; both fail the three-hour
  // test for cancelling.
  const startsIn = Date.parse(scheduled_at) - now;
  return {
    canAnswer,
    waitsFor: isPending && scheduled_by === mine ? other : undefined,
    canCancel:
      (isPending || status === 'accepted') &&
      !canAnswer &&
      startsIn >= 3 * HOUR &&
      session?.status !== 'valid',
    canJoin:
      status === 'accepted' &&
      type === 'video' &&
      Boolean(session?.uuid) &&
      Date.parse(session?.scheduled_at ?? '') > now - windowOf(appointment) &&
      ['created', 'active', 'invalid', 'valid'].includes(session?.status ?? ''),
  };
}

/** Why a session does not count yet, when its length is the reason. */
export function tooShortHint({ session, service }: ChatAppointment): string | undefined {
  // A missing or zero minimum means there is nothing to fall short of, so no hint.
  const least = service.min_session_duration;
  if (session?.status !== 'invalid' || !least) return undefined;
  const { duration } = session;
  if (duration !== undefined && duration >= least) return undefined;
  const current = duration === undefined ? '' : ` (current: ${duration} min)`;
  return `Session must be at least ${least} minutes to mark as valid${current}.`;
}
