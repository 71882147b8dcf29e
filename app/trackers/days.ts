import { toDate } from '../core/dates/dates';
import { addDays, type Day, today } from '../core/dates/day';

/** An instant as the server wants it: in UTC with milliseconds. */
export type Instant = string;

const instant = (moment: Date | number): Instant => new Date(moment).toISOString();

/**
 * The moment that stands for a day: its noon, so that a traveller's next zone still shows that day, or now
 * while that is still to come. Far in the east, where noon lies on the day before in UTC, a little later.
 */
export const momentOf = (day: Day): Date =>
  new Date(Math.min(Date.now(), Math.max(toDate(day).setHours(12), Date.parse(day))));

/** The instant on which an entry of a day is booked: the present one, by which the newest is known, for today. */
export const bookedAt = (day: Day): Instant =>
  instant(day === today() ? Date.now() : momentOf(day));

/** How many days a tracker's chart holds. */
export const CHART_DAYS = 35;

/** The days of the chart that ends on a day, with all that was entered until late that evening. */
export function chartSpan(day: Day): { start: Instant; end: Instant } {
  const end = day === today() ? new Date() : new Date(toDate(addDays(day, 1)).getTime() - 1);
  const start = new Date(end);
  start.setDate(start.getDate() - CHART_DAYS);
  return { start: instant(start), end: instant(end) };
}
