/*
 * Checks the reckoning of weeks, the tips, the reading of a typed week, and the way from a stored
 * entry back to a tracked pregnancy. The last of these runs against a fake fetch that remembers
 * what was sent, with the clock and the time zone set by the test.
 */
import { moveTo } from '../../../jest/timeZone';
import { addDays, type Day, today } from '../../core/dates/day';
import { createPregnancyEntry, pregnancyQuery } from './api';
import { getTipForWeek } from './guide';
import { pregnancyProgress, typedWeek } from './progress';

/**
 * Counting 280 days from here crosses a leap day and ends on 2024-10-16, the due date for every
 * row below.
 */
const LMP: Day = '2024-01-10';
const after = (days: number) => pregnancyProgress({ id: 1, lmpDate: LMP }, addDays(LMP, days));

test.each([
  [0, '0+1', 0, 1],
  [6, '0+7', 0, 1],
  [7, '1+1', 1, 1],
  [28, '4+1', 1, 1],
  [90, '12+7', 3, 1],
  [91, '13+1', 4, 2],
  [105, '15+1', 4, 2],
  [188, '26+7', 7, 2],
  [189, '27+1', 7, 3],
  [252, '36+1', 9, 3],
  [290, '41+4', 9, 3],
  // The phone's clock was set back.
  [-3, '0+1', 0, 1],
])('%i days after the last period: week %s, month %i, trimester %i', (days, at, ...rest) => {
  const { week, day, month, trimester, dueDate } = after(days);
  expect([`${week}+${day}`, month, trimester]).toEqual([at, ...rest]);
  expect(dueDate).toBe('2024-10-16');
});

test('each band of weeks has a tip of its own', () => {
  const tips = Array.from({ length: 43 }, (_, week) => getTipForWeek(week));
  // Keeps a week when the next one has another tip. Week 42 is kept too, as nothing follows it in
  // the array.
  const last = tips.flatMap((tip, week) => (tip === tips[week + 1] ? [] : [week]));
  expect(last).toEqual([4, 8, 12, 16, 20, 24, 28, 32, 36, 42]);
});

test.each([
  ['15', 15],
  [' 42', 42],
  ['12abc', 12],
  ['١٢', 12],
  ['0', undefined],
  ['43', undefined],
  ['', undefined],
  ['abc', undefined],
])('the typed week "%s" is %p', (text, week) => {
  expect(typedWeek(text)).toBe(week);
});

/** Answers with these records, and with what was stored before. */
function serverWith(...records: object[]) {
  // The body is parsed before the address is looked at, so every request must carry JSON, the
  // reading ones included.
  global.fetch = jest.fn(async (url, request) => {
    const { start, end, value } = JSON.parse(String(request?.body));
    if (String(url).endsWith('/aggregate-data')) return Response.json({ records });
    // Put in front on purpose of the order: the query finds it only by sorting on the end date,
    // not by its place.
    records.unshift({ id: 9, start_date: start, date: end, end_date: end, total: value });
    return Response.json({});
  });
}

test.each(['Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland', 'Pacific/Kiritimati'])(
  'in %s a new week begins at midnight',
  async (zone) => {
    moveTo(zone);
    // One minute before midnight on 9 May, as months count from 0. The clock runs on during the
    // awaits.
    jest.useFakeTimers({ now: new Date(2024, 4, 9, 23, 59), advanceTimers: true });
    serverWith({ id: 1, date: '2023-01-01', end_date: '2023-09-01T00:00:00Z', total: 1 });
    // 111 days back is 15 full weeks and 6 days, thus day 7, the last before week 16.
    await createPregnancyEntry(addDays(today(), -7 * 15 - 6));
    const tracked = await pregnancyQuery.queryFn();
    if (!tracked) throw new Error('Nothing is tracked');
    expect(pregnancyProgress(tracked, today())).toMatchObject({ id: 9, week: 15, day: 7 });
    jest.setSystemTime(new Date(2024, 4, 10, 0, 0));
    expect(pregnancyProgress(tracked, today())).toMatchObject({ week: 16, day: 1 });
    jest.useRealTimers();
  },
);

test.each([
  ['stopped last, whatever was before it', '2024-03-01', 0],
  ['never stopped, but over since', '2023-07-14', 1],
])('nothing is tracked of a pregnancy that was %s', async (_, date, total) => {
  jest.useFakeTimers({ now: new Date(2024, 4, 10), advanceTimers: true });
  // Without a start_date the query falls back to date. In the second row that is exactly 301 days
  // before 10 May, the first day that counts as over.
  const last = { id: 2, date, end_date: '2024-05-02T10:00:00Z', total };
  // Still running by its own values, but it ended a day earlier, so it must not be taken up
  // instead.
  const before = { id: 1, date: '2024-03-01', end_date: '2024-05-01T10:00:00Z', total: 1 };
  serverWith(last, before);
  expect(await pregnancyQuery.queryFn()).toBeNull();
  jest.useRealTimers();
});
