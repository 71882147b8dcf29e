import { DAY, formatDate, getDaysInMonth, toDate, WEEKDAYS } from '../../core/dates/dates';
import { addDays, type Day, localDay, weekdayOf } from '../../core/dates/day';
import type { FitnessCorp } from './api';

export type Span = 'event' | 'week' | 'month';

/** What the overview shows at a time. */
export interface Window {
  /** Milliseconds since the epoch. */
  start: number;
  end: number;
  /** Under each bar. */
  labels: readonly string[];
  title: string;
}

const midnight = (day: Day) => toDate(day).getTime();
const monthOf = (day: Day) => `${day.slice(0, 8)}01` as Day;

/** The first day of the week or month that holds a day. */
export const firstDay = (span: Span, day: Day): Day =>
  span === 'month' ? monthOf(day) : addDays(day, -weekdayOf(day));

/** The first day of the week or month before or after the one that begins on `start`. */
export function step(span: Span, start: Day, way: -1 | 1): Day {
  if (span === 'month') return monthOf(addDays(start, way === 1 ? 31 : -1));
  return addDays(start, 7 * way);
}

const numbers = (count: number, before = '') =>
  Array.from({ length: count }, (_, i) => `${before}${i + 1}`);

function titleOf(first: number, last: number, today: Day): string {
  const year = localDay(last).slice(0, 4);
  const end = formatDate(last, today.startsWith(year) ? 'D MMM' : 'D MMM, YYYY');
  return `${formatDate(first, 'D MMM')} - ${end}`;
}

/** The week or month that begins on a day. It ends where the next one begins, whatever clocks do. */
export function windowFrom(span: Span, day: Day, today: Day): Window {
  const start = midnight(day);
  const next = step(span, day, 1);
  const end = midnight(next);
  if (span !== 'month') return { start, end, labels: WEEKDAYS, title: titleOf(start, end, today) };
  const [year = 0, month = 0] = day.split('-').map(Number);
  return {
    start,
    end,
    labels: numbers(getDaysInMonth(year, month - 1)),
    title: titleOf(start, midnight(addDays(next, -1)), today),
  };
}

/** An event that lasts longer has figures of another kind, and a bar for each day would hold up the phone. */
const LONGEST_DAYS = 366;

/** The company's event, day by day. Without both ends there is none. */
export function eventWindow(corp: FitnessCorp | undefined, today: Day): Window | undefined {
  const { start = 0, end = 0 } = corp ?? {};
  const days = Math.max(1, Math.round((end - start) / DAY));
  if (!start || end <= start || days > LONGEST_DAYS) return undefined;
  return { start, end, labels: numbers(days, 'D'), title: titleOf(start, end, today) };
}
