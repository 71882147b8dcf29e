/*
 * Stores one night through `addTrackerData` and reads it back with `sleepsOn` at three hours of
 * the same local day. The fake server files and finds sleeps by the date in `createdAt` alone, so
 * the night is found only if the days that are asked for include the one it was filed under.
 */
import { moveTo } from '../../../jest/timeZone';
import { today } from '../../core/dates/day';
import { queryClient } from '../../core/http/queryClient';
import { TRACKER_IDS } from '../../core/store/records';
import { addTrackerData } from '../api';
import { sleepsOn } from './sleeps';

afterEach(() => jest.useRealTimers());

test.each([
  ['Europe/Berlin', '+01:00'],
  ['Australia/Sydney', '+11:00'],
  ['America/New_York', '-05:00'],
])('in %s a night stays on its day, though the server reckons in UTC', async (zone, offset) => {
  moveTo(zone);
  const at = (time: string) => new Date(`2025-01-04T${time}${offset}`);
  const stored: { day: string; start: string; end: string; id: number }[] = [];
  global.fetch = jest.fn(async (url, request) => {
    const { createdAt, start, end } = JSON.parse(String(request?.body));
    // Writing and reading both go by this date, whatever the start and end say.
    const day = createdAt.slice(0, 10);
    if (String(url).endsWith('/entry')) stored.push({ day, start, end, id: 1 });
    return Response.json({ records: stored.filter((one) => one.day === day) });
  });
  // `queueMicrotask` stays real, so that what is queued there runs without the clock being moved.
  jest.useFakeTimers({ now: at('08:00'), doNotFake: ['queueMicrotask'] });
  await addTrackerData({
    trackerId: TRACKER_IDS.SLEEP,
    start: at('00:30').toISOString(),
    end: at('07:00').toISOString(),
    day: today(),
  });
  for (const time of ['08:00', '15:00', '23:00']) {
    jest.setSystemTime(at(time));
    // With a `staleTime` of 0 the answer from the hour before is not used again.
    const sleeps = await queryClient.fetchQuery({ ...sleepsOn(today()), staleTime: 0 });
    expect([time, sleeps.length]).toEqual([time, 1]);
  }
});
