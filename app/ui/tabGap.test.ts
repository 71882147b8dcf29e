/*
 * Checks the gap beside tab titles.
 */
import { tabGap } from './tabGap';

const sessions = [75, 62, 42, 52, 22];

// Five titles take 253 of 390, which leaves 137 / 5 / 2 = 13.7.
test.each<[string, number[], number, number]>([
  ['a few titles keep their distance', sessions.slice(0, 3), 390, 20],
  ['those that nearly fit come closer', sessions, 390, 13.7],
  ['on a small phone the fourth is cut', sessions, 320, 17],
])('%s', (_, titles, room, gap) => expect(tabGap(titles, room)).toBeCloseTo(gap));
