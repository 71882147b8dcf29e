import { toDate } from '../../core/dates/dates';
import { type Day, localDay } from '../../core/dates/day';
import { formatTrackerData, type TrackerChartPoint } from '../charts/formatTrackerData';

/**
 * The chart of what is measured rather than added up: a day shows its last reading, and what was not
 * measured is a gap.
 */
export function readingsOfDays(
  records: readonly { date: string }[],
  date: Day,
): TrackerChartPoint[] {
  const days = new Map(records.map((record) => [localDay(toDate(record.date)), record]));
  return formatTrackerData({ data: [...days.values()], date }).map(
    (point) =>
      Object.fromEntries(
        Object.entries(point).map(([key, value]) => [key, value || null]),
      ) as TrackerChartPoint,
  );
}
