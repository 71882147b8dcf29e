/*
 * Checks how addHours settles when the request that stores the hours fails although the server has
 * kept something. The fake fetch answers a POST by storing what the case names and then throwing;
 * any other request reads the stored rows back. The outcome so depends on whether those rows match
 * what was typed, for every day of it.
 */
import { referenceWindow } from '../../../../dev-server/care/hours.ts';
import { queryClient } from '../../../core/http/queryClient';
import { addHours } from './lists';

// Its timers would keep the test from ending.
afterEach(() => queryClient.clear());

const typed = {
  startTime: '09:00:00',
  endTime: '17:00:00',
  days: [0, 6],
  timezone: 'Pacific/Auckland',
};

test.each([
  ['that are stored, though the answer got lost,', typed, 'stored'],
  // Somebody has opened them meanwhile on another phone.
  ['on one of the days alone', { ...typed, days: [6] }, 'lost'],
  ['that end earlier', { ...typed, endTime: '16:00:00' }, 'lost'],
  ['on the clocks of another zone', { ...typed, timezone: 'Pacific/Apia' }, 'lost'],
])('hours %s are told as they are', async (_, { days, startTime, endTime, timezone }, outcome) => {
  const stored: object[] = [];
  global.fetch = jest.fn(async (_url, init) => {
    if (init?.method !== 'POST') return Response.json(stored);
    for (const weekday of days) {
      const [start, end] = [startTime, endTime].map((time) => time.slice(0, 5)) as [string, string];
      const hours = { id: 1, expert_id: 1, weekday, start, end, zone: timezone };
      const [from, to] = referenceWindow(hours).map((time) => new Date(time)) as [Date, Date];
      // The weekdays are those of GMT and may differ: Sunday 09:00 in Auckland is still Saturday
      // there, while 17:00 is already Sunday.
      const week = { start_week_day: from.getUTCDay(), end_week_day: to.getUTCDay() };
      stored.push({ id: stored.length + 1, start: from, end: to, ...week });
    }
    // Thrown only after the rows are kept, so the caller sees a failure although the hours are
    // stored.
    throw new TypeError('Network request failed');
  });
  const told = addHours(typed).then(
    () => 'stored',
    () => 'lost',
  );
  expect(await told).toBe(outcome);
});
