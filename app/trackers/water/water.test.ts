/*
 * Checks that glassesOf finds today's glasses whether the server dates its days by the phone's
 * zone or by UTC, with the clock and the time zone set for each case.
 */
import { moveTo } from '../../../jest/timeZone';
import { today } from '../../core/dates/day';
import { glassesOf } from './water';

afterEach(() => jest.useRealTimers());

const utc = (day: string) => `${day}T00:00:00.000Z`;
/**
 * In winter 23:00 UTC is midnight in Berlin, so the one made from 2025-01-03 begins 4 January
 * there.
 */
const berlin = (day: string) => `${day}T23:00:00.000Z`;

test.each([
  // A server whose days are those here.
  ['Europe/Berlin', '09:00+01:00', { [berlin('2025-01-02')]: 7, [berlin('2025-01-03')]: 4 }, 4],
  ['Europe/Berlin', '09:00+01:00', { [berlin('2025-01-02')]: 7 }, 0],
  ['Australia/Sydney', '08:00+11:00', { '2025-01-03': 7, '2025-01-04': 4 }, 4],
  ['Australia/Sydney', '08:00+11:00', { '2025-01-03': 7 }, 0],
  // One whose days begin at midnight in UTC.
  ['Australia/Sydney', '08:00+11:00', { [utc('2025-01-02')]: 7, [utc('2025-01-03')]: 4 }, 4],
  ['Australia/Sydney', '15:00+11:00', { [utc('2025-01-02')]: 7, [utc('2025-01-03')]: 4 }, 0],
  ['America/New_York', '20:00-05:00', { [utc('2025-01-04')]: 4, [utc('2025-01-05')]: 1 }, 5],
])('in %s at %s, of %j today’s glasses are %i', (zone, time, totals, glasses) => {
  moveTo(zone);
  // In Sydney 08:00 is still 3 January in UTC, and that entry counts; at 15:00 it no longer does.
  jest.useFakeTimers({ now: new Date(`2025-01-04T${time}`) });
  const records = Object.entries(totals).map(([date, total]) => ({ date, total }));
  expect(glassesOf(records, today())).toBe(glasses);
});
