/*
 * Checks which actions an appointment offers, by its status, type, age and who scheduled it, once
 * for the client and once for the expert. Each table row is laid over an accepted video
 * appointment.
 */
import type { Appointment } from '../records';
import { actionsOf } from './actions';

/**
 * Date.UTC counts months from 0, so 2 is March. A fixed moment in UTC keeps the results
 * independent of the clock and time zone of the machine.
 */
const START = Date.UTC(2026, 2, 29, 1);
const MINUTE = 60_000;

/**
 * The actions joined in order, so a changed order fails too; '' is an empty list.
 */
const [manage, answer, join, none] = ['Reschedule, Cancel', 'Accept, Decline', 'Join, Cancel', ''];

// Minutes since the start, what differs from an accepted video appointment, then both editions.
it.each<[number, Partial<Appointment>, client: string, expert: string]>([
  [-600, { status: 'pending', scheduled_by: 'client' }, manage, answer],
  [-600, { status: 'pending', scheduled_by: 'provider' }, answer, manage],
  [-600, { status: 'pending', scheduled_by: undefined }, manage, answer],
  [-600, { scheduled_by: 'provider' }, manage, manage],
  [0, {}, manage, manage],
  [0.001, {}, join, join],
  [119, { type: 'chat' }, join, join],
  [120, {}, manage, manage],
  [30, { type: 'offline' }, manage, manage],
  [30, { status: 'pending' }, manage, answer],
  [30, { status: 'cancelled' }, none, none],
  [-600, { status: 'rejected' }, none, none],
])('%s minutes after the start, %j: client "%s", expert "%s"', (minutes, more, client, expert) => {
  // The row's values come last and win, even an explicit undefined, which is how the case without
  // a scheduler loses its 'client'.
  const appointment = {
    status: 'accepted',
    type: 'video',
    scheduled_by: 'client',
    time: new Date(START).toISOString(),
    ...more,
  } as const;
  // Both ends are exclusive: 0 minutes is not yet under way, 0.001 minutes is 60 ms and is, 119
  // still is and 120 no longer.
  const now = START + minutes * MINUTE;
  expect(actionsOf(appointment, now, false).join(', ')).toBe(client);
  expect(actionsOf(appointment, now, true).join(', ')).toBe(expert);
});
