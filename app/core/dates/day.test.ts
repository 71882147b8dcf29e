/*
 * Checks that calendar days survive storage and arithmetic whatever zone the phone is in. The
 * first block runs whole in each zone of the list; the later cases move to a zone of their own
 * where the result depends on it. Between them they cover both readings of `storedDay`: in UTC for
 * an exact midnight or noon, in local time for any other moment.
 */
import { moveTo } from '../../../jest/timeZone';
import { readableDate, toDate, utcDate } from './dates';
import { addDays, type Day, daysBetween, localDay, noonUtc, storedDay } from './day';

// East and west of Greenwich, at both ends of the date line, and where clocks skip midnight.
const ZONES = [
  'UTC',
  'Asia/Kolkata',
  'America/Los_Angeles',
  'Pacific/Kiritimati',
  'Pacific/Pago_Pago',
  'America/Santiago',
  'Africa/Cairo',
];

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => moveTo(zone));

  test.each([
    '1990-05-05',
    '1990-05-05T00:00:00',
    '1990-05-05T00:00:00.000Z',
    '1990-05-05T12:00:00.000Z',
    noonUtc('1990-05-05'),
  ])('the birthday stored as %s stays that day', (text) => {
    expect(storedDay(text)).toBe('1990-05-05');
  });

  test('every day of a year begins on that day, and the next one follows', () => {
    let day: Day = '2024-01-01';
    for (let count = 0; count < 366; count++, day = addDays(day, 1)) {
      expect([localDay(toDate(day)), daysBetween('2024-01-01', day)]).toEqual([day, count]);
      // The last millisecond before the next day still belongs to this one, even where a clock
      // change makes the day shorter or longer than 24 hours.
      expect(localDay(toDate(addDays(day, 1)).getTime() - 1)).toBe(day);
    }
    expect(day).toBe('2025-01-01');
  });

  test('a date without a time is shown as it is written', () => {
    expect(readableDate('2024-03-05')).toBe('Mar 5, 2024');
  });
});

// Neither time is a UTC midnight or noon, so the local calendar decides: 19:10 UTC is already
// 00:40 on 5 May in Kolkata.
test.each<[string, string, Day]>([
  ['Asia/Kolkata', '1990-05-04T19:10:00.000Z', '1990-05-05'],
  ['America/Los_Angeles', '1990-05-06T03:10:00.000Z', '1990-05-05'],
])('in %s a birthday picked at %s was that of the calendar there', (zone, text, day) => {
  moveTo(zone);
  expect(storedDay(text)).toBe(day);
});

test.each([undefined, null, '', 'soon'])('%p stores no day', (text) => {
  expect(storedDay(text)).toBeUndefined();
});

test.each([
  '2024-03-09T23:30:00',
  '2024-03-09T23:30:00Z',
  '2024-03-10T05:00:00+05:30',
  '2024-03-09T18:30:00-05:00',
])('the server means half past eleven in UTC by %s', (text) => {
  // Read as local time here, the text without a zone would come out at 18:00 UTC.
  moveTo('Asia/Kolkata');
  expect(utcDate(text).toISOString()).toBe('2024-03-09T23:30:00.000Z');
});
