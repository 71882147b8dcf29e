/*
 * Checks offersFor against a table of viewer, status and time left, with a fixed now so that the
 * results do not depend on when the test runs.
 */
import { HOUR, MINUTE } from '../../core/dates/dates';
import { offersFor } from './rules';

/**
 * Local noon on 2 May, as months count from 0. Twelve hours earlier is still that day, one
 * millisecond more is the day before, which is where answering ends.
 */
const NOON = new Date(2026, 4, 2, 12).getTime();

it.each([
  ['a client', 'accepted', 3 * HOUR, 'Cancel'],
  ['a client', 'accepted', 3 * HOUR - MINUTE, 'nothing'],
  ['a client', 'accepted', -24 * HOUR, 'nothing'],
  ['a client', 'pending', 4 * HOUR, 'Cancel'],
  ['a client', 'cancelled', 24 * HOUR, 'nothing'],
  ['an expert', 'accepted', 3 * HOUR, 'Cancel'],
  ['an expert', 'pending', 24 * HOUR, 'Accept, Decline'],
  ['an expert', 'pending', -12 * HOUR, 'Accept, Decline'],
  ['an expert', 'pending', -12 * HOUR - 1, 'nothing'],
  ['an expert', 'rejected', 24 * HOUR, 'nothing'],
] as const)('%s, %s, %i ms ahead: %s', (who, status, ahead, shown) => {
  const appointment = { status, time: new Date(NOON + ahead).toISOString() };
  const { canAnswer, canCancel } = offersFor(appointment, NOON, who === 'an expert');
  const offers = [canAnswer && 'Accept, Decline', canCancel && 'Cancel'].filter(Boolean);
  expect(offers.join() || 'nothing').toBe(shown);
});
