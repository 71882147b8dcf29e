/*
 * Checks the passage between a zone's clock time and the moment it stands for, and the list of
 * zones on offer. Each moment is also turned back into its day and time, so both directions have
 * to agree.
 */
import { locale } from '../platform/locale';
import { dateToTimeStr } from './dates';
import type { Day } from './day';
import { dayIn, inZone, momentIn, timezone, timezones } from './zones';

// New York's clocks go forward on 10 March 2024, so 09:30 is 14:30 UTC the day before and 13:30
// UTC on that day.
test.each<[string, Day, string | undefined, string]>([
  ['Asia/Kolkata', '2024-03-05', undefined, '2024-03-04T18:30:00.000Z'],
  ['Pacific/Auckland', '2024-03-05', '09:30', '2024-03-04T20:30:00.000Z'],
  ['America/New_York', '2024-03-09', '09:30', '2024-03-09T14:30:00.000Z'],
  ['America/New_York', '2024-03-10', '09:30', '2024-03-10T13:30:00.000Z'],
  // The clocks skip this midnight: the day begins at one.
  ['America/Santiago', '2024-09-08', undefined, '2024-09-08T04:00:00.000Z'],
])('in %s the %s at %s is %s', (zone, day, time, moment) => {
  expect(momentIn(zone, day, time).toISOString()).toBe(moment);
  expect(dayIn(zone, moment)).toBe(day);
  if (time) expect(dateToTimeStr(inZone(zone, moment))).toBe(time);
});

test('every zone on the list can be reckoned with', () => {
  expect(timezones.length).toBeGreaterThan(400);
  // No zone lies more than twelve hours behind UTC, so at noon UTC none is still on 4 March.
  expect(timezones.filter((zone) => dayIn(zone, '2024-03-05T12:00Z') < '2024-03-05')).toEqual([]);
});

test.each([
  ['Asia/Calcutta', 'Asia/Kolkata'],
  ['Europe/Berlin', 'Europe/Berlin'],
])('a phone in %s finds itself on the list as %s', (own, listed) => {
  jest.spyOn(locale, 'timeZone').mockReturnValue(own);
  expect(timezone()).toBe(listed);
  expect(timezones).toContain(listed);
});
