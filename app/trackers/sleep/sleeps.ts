import { queryOptions } from '@tanstack/react-query';
import { type Day, localDay } from '../../core/dates/day';
import { readSoon } from '../../core/http/readAgain';
import { TRACKER_IDS } from '../../core/store/records';
import { getTrackerPeriodData, trackerKeys } from '../api';
import type { SleepPeriod } from '../records';
import { daysAround } from './sleep';

const { SLEEP } = TRACKER_IDS;

/** All that the server lists near some days, each once: two of our days can be the same one there. */
export async function sleepsAround(first: Day, last = first): Promise<SleepPeriod[]> {
  const days = daysAround(first, last).map((day) => getTrackerPeriodData(SLEEP, day));
  const sleeps = (await Promise.all(days)).flat();
  return [...new Map(sleeps.map((one) => [one.id, one])).values()];
}

/** What ended on a day, whichever day the server lists it under. */
export const sleepsOn = (day: Day) =>
  queryOptions({
    queryKey: trackerKeys.sleeps(day),
    queryFn: async () =>
      (await sleepsAround(day)).filter(({ end }) => localDay(new Date(end)) === day),
  });

/** The press that changed the sleeps waits for it. */
export const showSleeps = () => readSoon(trackerKeys.allData(SLEEP), trackerKeys.allSleeps);
