/*
 * Checks the English texts that `dates.ts` makes of times. The clock is frozen for the whole file,
 * so results relative to now come out the same on every run. The cases share that clock: one that
 * moves it has to put it back.
 */
import { Temporal } from 'temporal-polyfill';
import {
  dateToTimeStr,
  formatDate,
  getDaysInMonth,
  newReadableTime,
  readableDate,
  readableTime,
  readableTimeDateString,
  timeAgo,
} from './dates';

beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 5, 10, 0) }));
afterAll(() => jest.useRealTimers());

// Now is Tuesday 5 March, 10:00. Last night is only 11 hours ago but on another date, so the bare
// clock time is not enough. 28 February at 11:00 is an hour short of seven days and still gets its
// weekday.
test.each([
  ['today', new Date(2024, 2, 5, 9, 5), '09:05', '09:05'],
  ['last night', new Date(2024, 2, 4, 23, 0), 'Mon at 23:00', 'yesterday at 23:00'],
  ['last week', new Date(2024, 1, 28, 11, 0), 'Wed at 11:00', 'Wed at 11:00'],
  ['eight days ago', new Date(2024, 1, 26, 9, 0), '26 Feb at 09:00', '26/2/2024'],
  ['last year', new Date(2023, 11, 31, 9, 0), '31 Dec, 2023 at 09:00', '31/12/2023'],
])('a time of %s', (_, time, readable, newReadable) => {
  expect(readableTime(time.getTime())).toBe(readable);
  expect(newReadableTime(time.toISOString())).toBe(newReadable);
});

// Units are rounded down: 40 days hold one month of 30 days, 800 days two years of 365.
test.each([
  [-5, 'a few seconds ago'],
  [59, 'a few seconds ago'],
  [60, '1 minute ago'],
  [3 * 3600 + 1800, '3 hours ago'],
  [40 * 86_400, '1 month ago'],
  [800 * 86_400, '2 years ago'],
])('%i seconds are %s', (seconds, text) => {
  expect(timeAgo(Date.now() - seconds * 1000)).toBe(text);
});

test('yesterday across the end of a month', () => {
  jest.setSystemTime(new Date(2024, 2, 1, 10, 0));
  expect(newReadableTime(new Date(2024, 1, 29, 12, 0))).toBe('yesterday at 12:00');
  // The cases below run on this same clock.
  jest.setSystemTime(new Date(2024, 2, 5, 10, 0));
});

test('dates name the year where it is not the current one', () => {
  expect(readableTimeDateString(new Date(2024, 2, 3, 9, 5))).toBe('Mar 03 at 09:05');
  expect(readableTimeDateString(new Date(2023, 2, 3, 9, 5))).toBe('Mar 03, 2023 at 09:05');
  // Months count from 0, so 1 is February, here of a leap year.
  expect(getDaysInMonth(2024, 1)).toBe(29);
});

test('a value with a time zone is shown in its own', () => {
  // This moment is still 5 March, 11:30, in UTC, so a conversion to another zone would show.
  const auckland = Temporal.ZonedDateTime.from('2024-03-06T00:30[Pacific/Auckland]');
  expect([readableDate(auckland), dateToTimeStr(auckland)]).toEqual(['Mar 6, 2024', '00:30']);
});

test('midnight and noon are twelve o’clock, and the teens end in "th"', () => {
  const hours = [0, 1, 12, 13].map((hour) => formatDate(new Date(2024, 0, 1, hour), 'h:mm A'));
  expect(hours).toEqual(['12:00 AM', '1:00 AM', '12:00 PM', '1:00 PM']);
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 31];
  expect(days.map((day) => formatDate(new Date(2024, 0, day), 'Do')).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 31st',
  );
});

test.each([undefined, null, '', 'soon', Number.NaN])('for %p no date is shown', (value) => {
  expect([formatDate(value, 'D MMMM YYYY'), readableTimeDateString(value)]).toEqual(['', '']);
});
