// What the challenges' overview adds up: automatic entries and those by hand, in the user's own zone.

import { Temporal } from 'temporal-polyfill';
import type { OverviewTracker, TrackerTotals } from '../../app/challenges/records';
import { MINUTE } from '../times.ts';
import { DISTANCE, type Entry, LISTENING, SLEEP, STEPS, WATER } from './entry.ts';

export const OVERVIEW: OverviewTracker[] = [
  { id: WATER, name: 'Water', unit: 'glasses', type: 'metric', data_type: '' },
  { id: STEPS, name: 'Step', unit: 'steps', type: 'metric', data_type: 'steps' },
  { id: DISTANCE, name: 'Running', unit: 'km', type: 'metric_period', data_type: 'distance' },
  { id: SLEEP, name: 'Sleep', unit: 'min', type: 'period', data_type: 'sleep' },
  { id: LISTENING, name: 'Meditation', unit: 'min', type: 'period', data_type: '' },
];

/**
 * From 23:00 to 06:30 is 450. An entry with neither start nor end counts as 0.
 */
export const minutesOf = ({ start = 0, end = 0 }: Entry) => Math.round((end - start) / MINUTE);
/**
 * With ?? an entered 0 stays 0; only a missing value falls back to the minutes.
 */
const amountOf = (entry: Entry) => entry.value ?? minutesOf(entry);
/** To two places, as databases keep kilometres. */
export const sumOf = (amounts: number[]) =>
  Math.round(amounts.reduce((sum, one) => sum + one, 0) * 100) / 100;

/**
 * The zone decides the day: 23:30 UTC on 4 March 2024 is already "2024-03-05" in Berlin.
 */
export const dayIn = (zone: string, at: number): string =>
  Temporal.Instant.fromEpochMilliseconds(at).toZonedDateTimeISO(zone).toPlainDate().toString();

interface Sums {
  auto: number;
  manual: number;
}

/** By day ("2024-03-05"), in order. */
export function sumsByDay(entries: readonly Entry[], zone: string): Map<string, Sums> {
  const days = new Map<string, Sums>();
  // A Map keeps the order of insertion, so sorting by instant first is what puts the days in
  // order. toSorted leaves the caller's list as it was.
  for (const entry of entries.toSorted((a, b) => a.at - b.at)) {
    const day = dayIn(zone, entry.at);
    const sums = days.get(day) ?? { auto: 0, manual: 0 };
    sums[entry.isAuto ? 'auto' : 'manual'] += amountOf(entry);
    days.set(day, sums);
  }
  return days;
}

/**
 * Only the records and total_value keep to the range asked for; last_updated and today_value look
 * at all entries given. Days or months without an entry get no record.
 */
export function totalsOf(
  entries: readonly Entry[],
  zone: string,
  asked: { start: string; end: string; aggregate_by: 'day' | 'month' },
): TrackerTotals {
  // The start belongs to the range and the end does not, so ranges that follow one another count
  // no entry twice. A date that cannot be parsed becomes NaN, which fails both comparisons and
  // leaves the range empty.
  const [start, end] = [Date.parse(asked.start), Date.parse(asked.end)];
  const within = entries.filter(({ at }) => at >= start && at < end);
  const buckets = new Map<string, Sums>();
  for (const [day, { auto, manual }] of sumsByDay(within, zone)) {
    // A month goes by its first day: "2024-03-05" is added to "2024-03-01". As the days come in
    // order, so do the months.
    const bucket = asked.aggregate_by === 'month' ? `${day.slice(0, 7)}-01` : day;
    const sums = buckets.get(bucket) ?? { auto: 0, manual: 0 };
    buckets.set(bucket, { auto: sums.auto + auto, manual: sums.manual + manual });
  }
  // For today_value, the check against 26 hours comes first and spares older entries the costly
  // reckoning of their day. It is longer than the 25 hours of a day on which clocks go back.
  const today = dayIn(zone, Date.now());
  // Without entries this is -Infinity, from which toISOString would throw, so last_updated checks
  // the length before using it.
  const newest = Math.max(...entries.map(({ at }) => at));
  return {
    records: [...buckets].map(([day, { auto, manual }]) => ({
      // By the clocks of the user's zone.
      date: `${day}T00:00:00`,
      total: auto + manual,
      has_manual_entry: manual > 0,
      auto_total: auto,
      manual_total: manual,
    })),
    last_updated: entries.length > 0 ? new Date(newest).toISOString() : undefined,
    total_value: sumOf(within.map(amountOf)),
    today_value: sumOf(
      entries
        .filter(({ at }) => at > Date.now() - 26 * 60 * MINUTE && dayIn(zone, at) === today)
        .map(amountOf),
    ),
  };
}
