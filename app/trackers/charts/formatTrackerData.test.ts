/*
 * Pins down how records are sorted into chart points: by local day, by month, and with values
 * carried forward. The last cases cover how the range above the chart is shortened.
 */
import { moveTo } from '../../../jest/timeZone';
import { addDays, today } from '../../core/dates/day';
import { formatTrackerData } from './formatTrackerData';
import { rangeText } from './rangeText';

/**
 * A plain day, an instant whose day depends on the zone, a total that is no number, and a whole
 * month, which has no point in a chart of days.
 */
const records = [
  { date: '2025-01-03', total: 2 },
  { date: '2025-01-03T22:00:00.000Z', total: '1' },
  { date: '2025-01-05T12:00:00.000Z', total: 'abc' },
  { date: 'Jan 2025', total: 9 },
];

// 22:00 UTC is 17:00 in New York, still 3 January, so 2 and 1 add up to 3. In Tokyo it is already
// 07:00 on the 4th. The unreadable total adds 0, which turns its day from null to 0.
test.each([
  ['America/New_York', [3, null, 0]],
  ['Asia/Tokyo', [2, 1, 0]],
])('in %s a record falls on its local day', (zone, totals) => {
  moveTo(zone);
  const points = formatTrackerData({ data: records, date: '2025-01-05' });
  expect(points).toHaveLength(35);
  expect(points[0]).toEqual({ date: '02 Dec 2024', total: null });
  expect(points.slice(-3).map(({ total }) => total)).toEqual(totals);
  expect(points.at(-1)?.date).toBe('05 Jan 2025');
});

// On the 31st, stepping back a month with the same date would overflow February into March; both
// months must appear once.
test('a series of months ends with the month of its date, however long that is', () => {
  const points = formatTrackerData({
    data: [
      { date: 'Mar 2025', total: 4 },
      { date: '2025-02-28', total: 1 },
    ],
    date: new Date(2025, 2, 31, 14),
    period: 'month',
  });
  expect(points[0]?.date).toBe('May 2022');
  expect(points.slice(-2)).toEqual([
    { date: 'Feb 2025', total: 1 },
    { date: 'Mar 2025', total: 4 },
  ]);
});

test('a value is carried forward until today', () => {
  const points = formatTrackerData({
    data: [{ date: addDays(today(), -2), value: 5 }],
    date: addDays(today(), 2),
    fillMissingValues: true,
  });
  // The chart ends two days ahead, so today is point 32 and the entry point 30. Points before the
  // entry are 0, those after today stay null.
  expect(points.map(({ value }) => value).slice(28)).toEqual([0, 0, 5, 5, 5, null, null]);
});

test.each([
  ['05 Jan 2025', '11 Jan 2025', '05 - 11 Jan'],
  ['27 Jan 2025', '02 Feb 2025', '27 Jan - 02 Feb'],
  ['29 Dec 2024', '04 Jan 2025', '29 Dec, 2024 - 04 Jan, 2025'],
])('from %s to %s reads %s', (first, last, text) => {
  expect(rangeText(first, last, 'week')).toBe(text);
});
