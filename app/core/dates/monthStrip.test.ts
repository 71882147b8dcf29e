/*
 * Checks the day strip's reckoning: its entries, the step between months, where it is scrolled to
 * and how a chosen day is named. Today is passed in as an argument, so no clock needs faking.
 */
import type { Day } from './day';
import { firstInView, monthArray, recordDay, toReadableDate, turnMonth } from './monthStrip';

test('a month lists its days under their weekdays', () => {
  const days = monthArray({ month: 1, year: 2024 });
  expect(days).toHaveLength(29);
  expect(days[0]).toEqual({ id: 0, day: 'THU', date: 1, month: 1, year: 2024 });
  expect(days.map(recordDay).at(-1)).toBe('2024-02-29');
});

test.each<[string, 1 | -1, string]>([
  ['2019-01', -1, '2018-12'],
  ['2018-01', -1, '2018-01'],
  ['2024-12', 1, '2025-01'],
  ['2025-03', 1, '2025-03'],
])('from %s a step of %i leads to %s', (from, step, to) => {
  // The table writes months from 1, the code counts them from 0.
  const [year = 0, month = 0] = from.split('-').map(Number);
  const turned = turnMonth({ year, month: month - 1 }, step, '2025-03-15');
  expect(recordDay({ ...turned, date: 1 })).toBe(`${to}-01`);
});

// Entries count from 0. On Tuesday the 11th, 11 - 2 gives entry 9, Monday the 10th. With room for
// five, Saturday the 15th needs 15 - 5 = 10 to stay in sight.
test.each<[string, Day, number, number]>([
  ['Tuesday', '2025-03-11', 6, 9],
  ['Saturday', '2025-03-15', 6, 9],
  ['Saturday on a small phone', '2025-03-15', 5, 10],
  ['Sunday', '2025-03-16', 6, 10],
  ['Monday', '2025-03-17', 6, 11],
  ['first of a month', '2025-06-01', 6, 0],
])('on a %s, %s, the strip for %d days begins with entry %d', (_, now, room, first) => {
  expect(firstInView(room, now)).toBe(first);
});

test.each<[Day, Day, string]>([
  ['2025-03-15', '2025-03-15', 'Today'],
  ['2025-03-14', '2025-03-15', 'Yesterday'],
  ['2025-02-28', '2025-03-01', 'Feb 28'],
  ['2024-12-31', '2025-01-01', 'Dec 31, 2024'],
])('%s is shown on %s as %s', (day, now, text) => {
  expect(toReadableDate(day, now)).toBe(text);
});
