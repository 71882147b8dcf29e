/*
 * Checks the rounding to whole minutes and how far a swipe must go to turn.
 */
import { afterSwipe, minutesUntil } from './updates';

const now = Date.parse('2027-03-01T10:00:00Z');
const at = (seconds: number) => new Date(now + seconds * 1000).toISOString();

test.each([
  [600, 10],
  [59, 0],
  [-59, 0],
  [-60, -1],
])('an appointment %i seconds ahead is %i minutes away', (seconds, minutes) => {
  // -59 seconds truncate to -0, which toBe tells apart from 0; adding 0 makes it a plain 0.
  expect(minutesUntil(at(seconds), now) + 0).toBe(minutes);
});

test.each([
  [2, -40, 0],
  [0, 40, 2],
  [0, -39, 0],
  [1, -100, 2],
])('from update %i of three, a swipe over %i %% of the width shows %i', (from, moved, to) => {
  expect(afterSwipe(from, moved, 100, 3)).toBe(to);
});
