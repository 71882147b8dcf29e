import { toDate } from '../core/dates/dates';
import { addDays, type Day, localDay, today } from '../core/dates/day';

/** An instant as the server wants it: in UTC with milliseconds. */
export type Instant = string;

const instant = (moment: Date | number): Instant => new Date(moment).toISOString();

/**
 * The instant on which an entry of a day is booked: now for today. For another day the first one that
 * lies on it both here and in UTC, by whichever of the two the server reckons.
 */
export const bookedAt = (day: Day): Instant =>
  instant(day === today() ? Date.now() : Math.max(Date.parse(day), toDate(day).getTime()));

/** The moment that stands for a day: its noon, so that a traveller's next zone still shows that day. */
export function momentOf(day: Day): Date {
  const now = new Date();
  // Nothing has been entered for a time that is still to come.
  if (day === localDay(now)) return now;
  const date = toDate(day);
  date.setHours(12);
  return date;
}

/** How many days a tracker's chart holds. */
export const CHART_DAYS = 35;

/** The days of the chart that ends on a day, with all that was entered until late that evening. */
export function chartSpan(day: Day): { start: Instant; end: Instant } {
  const end = day === today() ? new Date() : new Date(toDate(addDays(day, 1)).getTime() - 1);
  const start = new Date(end);
  start.setDate(start.getDate() - CHART_DAYS);
  return { start: instant(start), end: instant(end) };
}
