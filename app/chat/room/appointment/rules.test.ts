/*
 * Checks the appointment rules at fixed moments around one start time. The two builders make an
 * accepted video appointment, without or with a session, and each case overrides just the fields
 * it is about. The rules take the time as an argument, so no clock has to be faked. Many cases sit
 * one millisecond either side of a limit, so a changed comparison shows up here.
 */
import type { Sent } from '../../../core/kinds';
import { type ChatAppointment, chatAppointment } from '../../../sessions';
import {
  actionsOf,
  getAppointmentHeadline,
  getAppointmentPill,
  getSessionPill,
  tooShortHint,
} from './rules';

const START = Date.UTC(2026, 0, 5, 12);
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const session = {
  id: 1,
  uuid: 'u',
  type: 'video' as const,
  status: 'created',
  scheduled_at: new Date(START).toISOString(),
};
const anAppointment = (more: Sent<ChatAppointment> = {}): ChatAppointment =>
  chatAppointment({
    id: 7,
    status: 'accepted',
    scheduled_at: new Date(START).toISOString(),
    scheduled_by: 'provider',
    type: 'video',
    user: { name: 'Maya' },
    provider: { name: 'Dr. Singh' },
    service: { min_session_duration: 20 },
    ...more,
  });
const withSession = (more: object) => anAppointment({ session: { ...session, ...more } });

// The second column is added to the start. With no expiry given the window is two hours: exactly 2
// h is still CONFIRMED, one millisecond more is completed. A null start never completes, and the
// pending case ignores the time.
it.each([
  ['CONFIRMED', -11 * MINUTE, {}],
  ['10 MINUTES LEFT', -10 * MINUTE, {}],
  ['CONFIRMED', 0, {}],
  ['CONFIRMED', 2 * HOUR, {}],
  ['APPOINTMENT COMPLETED', 2 * HOUR + 1, {}],
  ['CONFIRMED', 3 * HOUR, { session_expiration_hour: 3 }],
  ['CONFIRMED', 9 * HOUR, { scheduled_at: null }],
  ['PENDING', 9 * HOUR, { status: 'pending' }],
  ['REJECTED', 0, { status: 'expired' }],
])('%s at %s ms after the start, %j', (label, after, more) => {
  expect(getAppointmentPill(anAppointment(more), START + after).label).toBe(label);
});

it('the headline speaks to each side', () => {
  // Five minutes before the start lies inside the ten-minute span, so the accepted appointment
  // gets the "starting" words, while the pending one keeps its status.
  const now = START - 5 * MINUTE;
  expect(getAppointmentHeadline(anAppointment(), now, true)).toBe(
    'Appointment with Maya is starting in 10 minutes.',
  );
  expect(getAppointmentHeadline(anAppointment({ status: 'pending' }), now, false)).toBe(
    'Hi Maya — your appointment with Dr. Singh is pending.',
  );
});

// An invalid session expires after the window, a valid one does not, and a status without a pill
// of its own falls back to CREATED.
it.each([
  ['CREATED', 'created', -1],
  ['SESSION STARTED', 'created', 0],
  ['SESSION EXPIRED', 'invalid', 2 * HOUR + 1],
  ['COMPLETED', 'valid', 9 * HOUR],
  ['CREATED', 'unknown', -1],
])('a session is %s when "%s" at %s', (label, status, after) => {
  const appointment = withSession({ status });
  expect(getSessionPill({ ...session, status }, appointment, START + after).label).toBe(label);
});

it('the side that did not book answers, the other one waits and may cancel in time', () => {
  const pending = anAppointment({ status: 'pending', scheduled_by: 'client' });
  // Exactly three hours ahead is the last moment at which cancelling is allowed; `early + 1` below
  // is one millisecond too late.
  const early = START - 3 * HOUR;
  expect(actionsOf(pending, early, true)).toMatchObject({ canAnswer: true, canCancel: false });
  expect(actionsOf(pending, early, false)).toMatchObject({
    canAnswer: false,
    canCancel: true,
    waitsFor: 'provider',
  });
  expect(actionsOf(pending, early + 1, false).canCancel).toBe(false);
  expect(actionsOf(withSession({ status: 'valid' }), early, false).canCancel).toBe(false);
});

// Joining has no earliest time, so a day ahead passes. It ends at exactly two hours after the
// start, where one millisecond less still passes.
it.each([
  [true, withSession({}), -24 * HOUR],
  [true, withSession({ status: 'valid' }), 2 * HOUR - 1],
  [false, withSession({}), 2 * HOUR],
  [false, withSession({ uuid: '' }), 0],
  [false, withSession({ status: 'started' }), 0],
  [false, { ...withSession({}), type: 'chat' }, 0],
])('joining is possible: %s', (canJoin, appointment, after) => {
  expect(actionsOf(appointment, START + after, false).canJoin).toBe(canJoin);
});

// A length equal to the minimum gives no hint, and a null one leaves out the "current" part.
it.each([
  [null, 'Session must be at least 20 minutes to mark as valid.'],
  [12, 'Session must be at least 20 minutes to mark as valid (current: 12 min).'],
  [20, undefined],
])('the hint for a session of %s minutes', (duration, hint) => {
  expect(tooShortHint(withSession({ status: 'invalid', duration }))).toBe(hint);
});
