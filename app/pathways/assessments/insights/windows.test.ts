/*
 * Checks how windows are cut and stepped through, in several time zones and at the ends of the
 * charts. The first table tests whole windows around a date of the server. The second part holds
 * the clock still in Berlin, because stepping depends on the present moment.
 */
import { moveTo } from '../../../../jest/timeZone';
import { getStartAndEnd, labelOf, type Period, stepFrom } from './windows';

// The last two columns are UTC: the start of the window and the start of the one after it. New
// York's week runs from 05:00 to 04:00, which is 167 hours and not 168.
test.each<[string, Period, string, string, string]>([
  // The server's half past eleven is Sunday already: another week.
  ['Europe/Berlin', 'Week', '2024-03-09T23:30:00', '2024-03-09T23:00', '2024-03-16T23:00'],
  // An hour is missing from this week.
  ['America/New_York', 'Week', '2024-03-12T12:00:00Z', '2024-03-10T05:00', '2024-03-17T04:00'],
  // It begins at one, since the clocks skip its midnight.
  ['America/Santiago', 'Week', '2024-09-10T12:00:00Z', '2024-09-08T04:00', '2024-09-15T03:00'],
  // Its last hour comes twice.
  ['Africa/Cairo', 'Month', '2024-10-31T21:30:00Z', '2024-09-30T21:00', '2024-10-31T22:00'],
  ['Asia/Kolkata', 'Year', '2023-12-31T20:00:00', '2023-12-31T18:30', '2024-12-31T18:30'],
])('in %s the %s with %s is whole', (zone, period, date, start, next) => {
  moveTo(zone);
  // A window ends one millisecond before the next begins: 2024-03-16T23:00 gives
  // 2024-03-16T22:59:59.999Z.
  const end = new Date(Date.parse(`${next}Z`) - 1).toISOString();
  expect(getStartAndEnd(period, date)).toEqual({ start: `${start}:00.000Z`, end });
});

describe('on the 15th of March 2024', () => {
  const now = '2024-03-15T10:00:00.000Z';
  // The table above leaves the zone of its last row behind, so it has to be set again here.
  beforeAll(() => {
    moveTo('Europe/Berlin');
    jest.useFakeTimers({ now: new Date(now) });
  });
  afterAll(() => jest.useRealTimers());

  // A step back from January 2024 finds nothing because it would leave the current year, yet
  // November 2023 may step on to December: that rule holds only for going back. Weeks have no such
  // ends, so one may lie ahead of the present.
  test.each<[Period, string, -1 | 1, string | undefined]>([
    ['Week', '2024-03-15', 1, '17th Mar - 23rd Mar'],
    ['Week', '2024-01-03', -1, '24th Dec - 30th Dec'],
    ['Month', '2024-02-10', -1, 'January'],
    ['Month', '2024-01-31', -1, undefined],
    ['Month', '2023-11-30', -1, undefined],
    ['Month', '2023-11-30', 1, 'December'],
    ['Month', '2024-03-31', 1, undefined],
    ['Year', '2022-06-01', -1, '2021'],
    ['Year', '2021-06-01', -1, undefined],
    ['Year', '2024-06-01', 1, undefined],
  ])('from the %s of %s a step of %i leads to %s', (period, date, step, label) => {
    const next = stepFrom(getStartAndEnd(period, date), period, step);
    expect(next && labelOf(next, period)).toBe(label);
  });

  test('without a date that can be read, a chart opens on the present', () => {
    for (const date of [null, '0000-00-00 00:00:00']) {
      expect(labelOf(getStartAndEnd('Month', date), 'Month')).toBe('March');
    }
  });

  test('a step into the current month ends now, one into the current year with the year', () => {
    // The whole of March would end after the fixed present, so its end is cut to it. A year is not
    // cut, and in December Berlin is an hour ahead of UTC.
    expect(stepFrom(getStartAndEnd('Month', '2024-02-10'), 'Month', 1)?.end).toBe(now);
    expect(stepFrom(getStartAndEnd('Year', '2023-02-10'), 'Year', 1)?.end).toBe(
      '2024-12-31T22:59:59.999Z',
    );
  });
});
