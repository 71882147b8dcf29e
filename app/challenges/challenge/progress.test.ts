/*
 * Checks how records are laid out over the days of a challenge, in several time zones. Calendar
 * days for the bars and spans of 24 hours for the marks are held against each other, then streaks
 * and the number of the present day. The tests that depend on a zone set it themselves through
 * moveTo before they count.
 */
import { moveTo } from '../../../jest/timeZone';
import { dailyTotals, dayOfChallenge, maxStreak, streakDays } from './progress';

afterAll(() => jest.useRealTimers());

/**
 * Gives consecutive days of August 2024: days(3, 90) is one record of 90 on the 3rd.
 */
const days = (from: number, ...totals: number[]) =>
  totals.map((total, i) => ({ date: `2024-08-${String(from + i).padStart(2, '0')}`, total }));

test('bars stand for calendar days, marks for 24 hours each', () => {
  moveTo('America/New_York');
  // Both are midnight in New York. The 8th is touched only at its first instant, which makes an
  // eighth bar but no eighth mark.
  const week = { start: '2024-08-01T04:00:00.000Z', end: '2024-08-08T04:00:00.000Z' };
  const { values, labels } = dailyTotals(week, days(3, 90));
  expect([labels.length, labels[0], labels[7]]).toEqual([8, '1st Aug', '8th Aug']);
  expect(values).toEqual([0, 0, 90, 0, 0, 0, 0, 0]);
  expect(streakDays(week, days(3, 90))).toEqual([0, 0, 90, 0, 0, 0, 0]);
});

// In the first row 169 hours pass, which would make 8 begun days; by the wall clock it is 168, so
// 7. In the third the record's day begins 10 hours before the start and still belongs to place 0.
// The last expects midnight UTC to count as 3 August, 38 hours after the start and so place 2,
// though New York still has the 2nd.
test.each([
  // The clocks go back on 3 November, and on 25 October.
  ['America/New_York', '2024-11-01T04:00Z', '2024-11-08T05:00Z', '2024-11-04', 3, 7],
  ['Europe/London', '2026-10-19T23:00Z', '2026-10-27T00:00Z', '2026-10-26', 6, 7],
  // A start in the middle of the day, and records as moments.
  ['Asia/Kolkata', '2024-08-01T04:30Z', '2024-08-04T04:30Z', '2024-08-01T18:00+05:30', 0, 3],
  ['America/New_York', '2024-08-01T14:00Z', '2024-08-04T14:00Z', '2024-08-03T00:00:00Z', 2, 3],
])('in %s the day of a record keeps its mark', (zone, start, end, date, place, length) => {
  moveTo(zone);
  const marks = streakDays({ start, end }, [{ date, total: 5 }]);
  expect([marks.indexOf(5), marks.length]).toEqual([place, length]);
});

test('what lies outside the challenge counts nowhere', () => {
  moveTo('Europe/Berlin');
  // From 10:00 on the 2nd to 10:00 on the 4th in Berlin. The 4th begins after 38 hours, which is
  // place 2 of only 2 marks, so its 3 shows up in the bars alone.
  const span = { start: '2024-08-02T08:00:00Z', end: '2024-08-04T08:00:00Z' };
  const records = days(1, 7, 1, 2, 3, 7);
  expect(streakDays(span, records)).toEqual([1, 2]);
  expect(dailyTotals(span, records).values).toEqual([1, 2, 3]);
  expect(dailyTotals({ start: '', end: '' }, records).values).toEqual([]);
});

test.each([
  [[100, 120, 0, 150, 150, 150, 90], 3],
  [[99, 0, 12], 0],
  [[100, 100], 2],
])('of the days %j the longest streak is %i', (values, streak) => {
  expect(maxStreak(values, 100)).toBe(streak);
});

test('the days of a challenge are counted from its first one', () => {
  moveTo('Europe/Berlin');
  // It is 23:00 on the 3rd in Berlin. The second start is midnight of the 1st, the third midnight
  // of the 5th, hence 2 and -2.
  jest.useFakeTimers({ now: new Date('2024-08-03T21:00:00Z') });
  const starts = ['2024-08-03T20:00:00Z', '2024-07-31T22:00:00Z', '2024-08-04T22:00:00Z'];
  expect(starts.map(dayOfChallenge)).toEqual([0, 2, -2]);
});
