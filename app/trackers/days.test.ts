import { moveTo } from '../../jest/timeZone';
import { localDay } from '../core/dates/day';
import { bookedAt, chartSpan, momentOf } from './days';

// Late enough that the day in Auckland is the next one, and in New York still this one.
const now = new Date('2025-03-10T13:05:00.000Z');
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

test.each(['America/New_York', 'Europe/Berlin', 'Pacific/Auckland', 'Pacific/Kiritimati'])(
  'in %s an entry lies on its day, here and in UTC, and within its chart',
  (zone) => {
    moveTo(zone);
    const at = bookedAt('2025-03-08');
    expect(localDay(new Date(at))).toBe('2025-03-08');
    expect(at.slice(0, 10)).toBe('2025-03-08');
    const { start, end } = chartSpan('2025-03-08');
    expect(at >= start && at <= end).toBe(true);
    // What was entered there late in the evening counts as well.
    expect(localDay(new Date(end))).toBe('2025-03-08');
    expect(localDay(Date.parse(end) + 1)).toBe('2025-03-09');
  },
);

test('today is booked now, and its chart begins 35 days earlier at this time of day', () => {
  moveTo('America/New_York');
  expect(bookedAt('2025-03-10')).toBe(now.toISOString());
  // The clocks went forward the day before.
  expect(chartSpan('2025-03-10')).toEqual({
    start: '2025-02-03T14:05:00.000Z',
    end: now.toISOString(),
  });
});

test.each([
  ['Europe/Berlin', 'Asia/Tokyo'],
  ['Europe/Berlin', 'America/Los_Angeles'],
  ['America/New_York', 'Pacific/Honolulu'],
])('what was entered for a day in %s is still of that day in %s', (home, away) => {
  moveTo(home);
  jest.setSystemTime(new Date(2025, 2, 10, 21));
  const entries = [momentOf('2025-03-10'), new Date(bookedAt('2025-03-08'))];
  moveTo(away);
  expect(entries.map(localDay)).toEqual(['2025-03-10', '2025-03-08']);
});
