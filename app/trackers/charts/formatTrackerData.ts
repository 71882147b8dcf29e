import { formatDate, MONTHS, toDate } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import { CHART_DAYS } from '../days';

export type ChartPeriod = 'week' | 'month' | 'year';

/** One point of a chart; besides its label the values by their keys, null where nothing was entered. */
export interface TrackerChartPoint {
  /** For example "05 Jan 2025". */
  date: string;
  [key: string]: string | number | null;
}

const PATTERNS: Record<ChartPeriod, string> = {
  week: 'DD MMM YYYY',
  month: 'MMM YYYY',
  year: 'YYYY',
};

/** The first moment of what a label names. */
export function labelDate(label: string): Date {
  const [year, month, date] = label.split(' ').reverse();
  const monthIndex = (MONTHS as readonly string[]).indexOf(month ?? 'Jan');
  return new Date(Number(year), monthIndex, Number(date ?? 1));
}

/** The labels of the points, the last of which is that of `end`. */
function labelsUntil(end: Date, period: ChartPeriod): string[] {
  const [year, month, date] = [end.getFullYear(), end.getMonth(), end.getDate()];
  return Array.from({ length: CHART_DAYS }, (_, index) => {
    const back = CHART_DAYS - 1 - index;
    const point = {
      week: () => new Date(year, month, date - back),
      month: () => new Date(year, month - back, 1),
      year: () => new Date(year - back, 0, 1),
    }[period]();
    return formatDate(point, PATTERNS[period]);
  });
}

/** The label of the point on which a record falls, for a date as the server or a screen gives it. */
function labelOfRecord(date: unknown, period: ChartPeriod): string {
  if (date instanceof Date) return formatDate(date, PATTERNS[period]);
  if (typeof date !== 'string') return '';
  if (/^\d{4}-\d\d-\d\d/.test(date)) return formatDate(toDate(date), PATTERNS[period]);
  // A whole month or year, as some sums name it.
  const [, year, month = '01'] = /^(\d{4})(?:-(\d\d))?$/.exec(date) ?? [];
  if (year) return formatDate(new Date(Number(year), Number(month) - 1), PATTERNS[period]);
  return period === 'month' ? date : '';
}

interface Input {
  data?: readonly object[];
  /** The last point of the chart. */
  date: Day | Date;
  period?: ChartPeriod;
  /** Days without an entry keep the value before them, until today. */
  fillMissingValues?: boolean;
}

/** Sorts records into the 35 points of a chart, oldest first. What falls on one point is added up. */
export function formatTrackerData({
  data = [],
  date,
  period = 'week',
  fillMissingValues = false,
}: Input): TrackerChartPoint[] {
  const records = data as readonly Record<string, unknown>[];
  const keys = Object.keys(records[0] ?? {}).filter((key) => key !== 'date');
  const points = new Map<string, TrackerChartPoint>();
  for (const label of labelsUntil(toDate(date), period)) {
    points.set(label, { ...Object.fromEntries(keys.map((key) => [key, null])), date: label });
  }
  for (const record of records) {
    const point = points.get(labelOfRecord(record.date, period));
    if (!point) continue;
    for (const key of keys) point[key] = Number(point[key]) + (Number(record[key]) || 0);
  }
  const series = [...points.values()];
  return fillMissingValues ? carriedForward(series, keys) : series;
}

function carriedForward(series: TrackerChartPoint[], keys: string[]): TrackerChartPoint[] {
  const last: Record<string, number> = {};
  return series.map((point) => {
    if (labelDate(point.date).getTime() > Date.now()) return point;
    const filled = { ...point };
    for (const key of keys) {
      last[key] = Number(point[key] ?? last[key] ?? 0);
      filled[key] = last[key];
    }
    return filled;
  });
}
