/*
 * Runs the rules for a logged sleep in one zone and at one fixed moment, since the date of a night
 * depends on both. Two times of day are placed on dates and written out as text, so that a refusal
 * and a placed night can stand in the same table.
 */
import { moveTo } from '../../../jest/timeZone';
import { formatDate } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import {
  isRecommended,
  lengthText,
  nightMinutes,
  normalizeSleepInterval,
  overlapping,
} from './sleep';

// Five in the morning in Berlin.
beforeAll(() => {
  moveTo('Europe/Berlin');
  jest.useFakeTimers({ now: new Date('2025-03-10T04:00:00Z') });
});
afterAll(() => jest.useRealTimers());

/**
 * Without a zone the text is read as local time, so the hours and minutes are the ones written
 * here. The date does not count.
 */
const time = (text: string) => new Date(`2025-01-01T${text}`);
const place = (day: Day, sleep: string, wake: string) => {
  const placed = normalizeSleepInterval(day, time(sleep), time(wake));
  return typeof placed === 'string'
    ? placed
    : `${formatDate(placed.start, 'D HH:mm')} to ${formatDate(placed.end, 'D HH:mm')}`;
};

// On the 10th 06:30 is still to come, so the night ends on the 9th; 22:30 is later in the day than
// 06:30 and falls on the 8th. 04:30 has passed, so the 10th stays. For the 12th even one day back
// is in the future. Equal times mean a full 24 hours, which is still allowed.
test.each<[Day, string, string, string]>([
  ['2025-03-10', '22:30', '06:30', '8 22:30 to 9 06:30'],
  ['2025-03-10', '22:30', '04:30', '9 22:30 to 10 04:30'],
  ['2025-03-09', '22:30', '06:30', '8 22:30 to 9 06:30'],
  ['2025-03-09', '01:00', '09:00', '9 01:00 to 9 09:00'],
  ['2025-03-09', '07:00', '07:00', '8 07:00 to 9 07:00'],
  ['2025-03-09', '06:15', '06:30', '9 06:15 to 9 06:30'],
  ['2025-03-09', '06:20', '06:30', 'Sleep duration is too short. Please log at least 15 minutes.'],
  ['2025-03-12', '22:30', '06:30', 'Wake time cannot be in the future. Please adjust your times.'],
])('on %s from %s to %s: %s', (day, sleep, wake, expected) => {
  expect(place(day, sleep, wake)).toBe(expected);
});

test('sleeps may touch, not overlap', () => {
  const night = { start: new Date('2025-03-08T22:00:00Z'), end: new Date('2025-03-09T06:00:00Z') };
  const logged = (start: string, end: string) => [{ id: 1, start, end }];
  expect(overlapping(logged('2025-03-08T21:00Z', '2025-03-08T22:00Z'), night)).toBeUndefined();
  expect(overlapping(logged('2025-03-08T21:00Z', '2025-03-08T22:30Z'), night)).toBeDefined();
  // This one ends before it starts. Its times would pass both comparisons with the night, so only
  // the check of its own order leaves it out.
  expect(overlapping(logged('2025-03-09T05:00Z', '2025-03-08T23:00Z'), night)).toBeUndefined();
});

// Past midnight the difference wraps: 390 - 1350 + 1440 is 480 minutes, or 8h 0m. Equal times give
// 0 here, not 24 hours.
test.each([
  ['22:30', '06:30', '8h 0m', true],
  ['23:00', '06:00', '7h 0m', true],
  ['22:00', '08:00', '10h 0m', false],
  ['22:00', '07:59', '9h 59m', true],
  ['07:00', '07:00', '0h 0m', false],
])('a goal from %s to %s is %s', (sleep, wake, length, isFine) => {
  const minutes = nightMinutes(time(sleep), time(wake));
  expect([lengthText(minutes), isRecommended(minutes)]).toEqual([length, isFine]);
});
