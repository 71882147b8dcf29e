import { formatDate } from '../../core/dates/dates';
import { type ChartPeriod, labelDate } from './formatTrackerData';

/** What a chart shows, from the labels of its first and last point: "05 - 11 Jan". */
export function rangeText(first: string, last: string, period: ChartPeriod): string {
  if (period !== 'week') return `${first} - ${last}`;
  const [start, end] = [labelDate(first), labelDate(last)];
  const write = (patternOfStart: string, patternOfEnd = patternOfStart) =>
    `${formatDate(start, patternOfStart)} - ${formatDate(end, patternOfEnd)}`;
  if (start.getFullYear() !== end.getFullYear()) return write('DD MMM, YYYY');
  return start.getMonth() === end.getMonth() ? write('DD', 'DD MMM') : write('DD MMM');
}

/** The text under a point. */
export const tickText = (label: string, period: ChartPeriod): string =>
  period === 'year' ? label : formatDate(labelDate(label), period === 'week' ? 'ddd' : 'MMM');
