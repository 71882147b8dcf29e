import { queryOptions } from '@tanstack/react-query';
import { DAY, toDate } from '../../core/dates/dates';
import { type Day, localDay } from '../../core/dates/day';
import { readAgain } from '../../core/http/readAgain';
import { needed, number } from '../../core/kinds';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { addTrackerData, getTrackerTotals, trackerKeys } from '../api';
import { bookedAt } from '../days';
import type { DayTotal, TrackerAggregate } from '../records';
import { unsentChanges } from '../unsent/unsentChanges';

const { WATER } = TRACKER_IDS;

/** Nobody drinks more in a day, nor should. */
export const MOST_GLASSES = 50;

/** The server names a day in its own way: as it is written, or by the moment with which it began. */
const isOf = (day: Day, { date }: DayTotal) =>
  date.startsWith(day) || localDay(new Date(date)) === day;

/**
 * Whether its 24 hours hold the moment under which the day's glasses are booked. In a Sydney morning the
 * server's day is still the one before.
 */
function isBookedIn({ date }: DayTotal, day: Day): boolean {
  const since = Date.parse(bookedAt(day)) - toDate(date).getTime();
  return since >= 0 && since < DAY;
}

/**
 * What holds the glasses of the day with which these records end. An evening in New York is the server's next
 * day, and adds to the record that has the day's name.
 */
function ofDay(records: readonly DayTotal[], day: Day): DayTotal[] {
  const named = records.filter((one) => isOf(day, one));
  return named.length > 0 ? named : records.slice(-1).filter((one) => isBookedIn(one, day));
}

const known = needed(number);

/** None while the day has no entry. */
export const glassesOf = (records: readonly DayTotal[], day: Day): number =>
  ofDay(records, day).reduce((sum, { total }) => sum + known(total), 0);

const readingOf = ({ records, last_updated }: TrackerAggregate, day: Day) => ({
  figure: glassesOf(records, day),
  newest: last_updated,
});

/** Glasses that the server does not have yet. */
export const glasses = unsentChanges({
  name: 'water',
  add: (before, change) => before + change,
  send: (day, newValue, at) => addTrackerData({ trackerId: WATER, newValue, day, at }),
  read: async (day) => readingOf(await getTrackerTotals(WATER, day), day),
  onSent: () => readAgain(trackerKeys.allData(WATER)),
  onFailure: () => showFailure('Failed to upload water data. Please try again.'),
  onUnclear: () =>
    showSnackbar('The connection broke while your glasses were saved. Please check them.'),
});

/** The days of the chart that ends on a day. */
export const waterDays = (day: Day) =>
  queryOptions({
    queryKey: trackerKeys.data(WATER, day),
    async queryFn() {
      const tell = glasses.reading(day);
      const totals = await getTrackerTotals(WATER, day);
      tell(readingOf(totals, day));
      return totals.records;
    },
  });

/** The same with the count that shows, which the server may not have yet. */
export function withCount(records: readonly DayTotal[], day: Day, total: number): DayTotal[] {
  const own = ofDay(records, day);
  return [...records.filter((record) => !own.includes(record)), { date: day, total }];
}
