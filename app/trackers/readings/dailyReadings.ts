import { toDate } from '../../core/dates/dates';
import { type Day, localDay } from '../../core/dates/day';
import { formatTrackerData, type TrackerChartPoint } from '../charts/formatTrackerData';

interface Dated {
  date: string;
}

/**
 * What was measured last on each day, by the clock here. One thing that was measured in the morning and
 * another at noon are both of that day.
 */
export function dailyReadings<Reading extends Dated>(records: readonly Reading[]): Reading[] {
  const days = new Map<Day, Reading>();
  for (const record of records) {
    const day = localDay(toDate(record.date));
    const measured = Object.entries(record).filter(([, value]) => value);
    days.set(day, { ...record, ...days.get(day), ...Object.fromEntries(measured) });
  }
  return [...days.values()];
}

/** The chart of what is measured rather than added up: what was not measured is a gap. */
export const readingsChart = (records: readonly Dated[], date: Day): TrackerChartPoint[] =>
  formatTrackerData({ data: dailyReadings(records), date }).map(
    (point) =>
      Object.fromEntries(
        Object.entries(point).map(([key, value]) => [key, value || null]),
      ) as TrackerChartPoint,
  );
