/*
 * Checks which sessions count as begun at a fixed moment, and which count as having notes.
 */
import type { Sent } from '../../../core/kinds';
import { type SessionRow, sessionRow } from '../../../sessions';
import { hadBegun, hasNotes } from './timeline';

/**
 * One hour after the default time below, so the result does not depend on the day the tests run.
 */
const now = Date.parse('2026-03-05T10:00:00Z');
/**
 * Rows pass through the same reader as the server's answers, so fields left out get its defaults.
 */
const session = (about: Sent<SessionRow>): SessionRow =>
  sessionRow({ id: 1, state: 'valid', time: '2026-03-05T09:00:00Z', ...about });

// The comparison is strict, so a session starting at this very moment has not begun. An unreadable
// time parses to NaN, which is not less than anything.
test.each<[string, Sent<SessionRow>, boolean]>([
  ['an hour ago', {}, true],
  ['not approved yet', { state: 'pending' }, false],
  ['this very moment', { time: '2026-03-05T10:00:00Z' }, false],
  ['requested earlier, without a time', { time: '', requested: '2026-03-01T09:00:00Z' }, true],
  ['to come, though requested earlier', { time: '2026-04-01', requested: '2026-03-01' }, false],
  ['unreadable', { time: 'soon' }, false],
  ['without any time', { time: null }, false],
])('a session %s counts as past: %j', (_, about, isPast) => {
  expect(hadBegun(session(about), now)).toBe(isPast);
});

// Either sign is enough: the flag without a count, or a count without the flag.
test.each<[Sent<SessionRow>, boolean]>([
  [{ has_notes: true, notes_count: 0 }, true],
  [{ has_notes: false, notes_count: 3 }, true],
  [{ has_notes: false }, false],
])('%j has notes: %s', (about, isNoted) => {
  expect(hasNotes(session(about))).toBe(isNoted);
});
