import { formatDate, getDaysInMonth, WEEKDAYS } from './dates';
import { addDays, type Day, localDay, today, weekdayOf } from './day';

/** One day of the month that a day strip shows. */
export interface DayRecord {
  /** Its place in the month, from 0. */
  id: number;
  /** For example "TUE". */
  day: string;
  date: number;
  /** From 0. */
  month: number;
  year: number;
}

type Month = Pick<DayRecord, 'month' | 'year'>;

export const recordDay = ({ year, month, date }: Omit<DayRecord, 'id' | 'day'>): Day =>
  localDay(new Date(year, month, date, 12));

export const monthArray = ({ month, year }: Month): DayRecord[] =>
  Array.from({ length: getDaysInMonth(year, month) }, (_, id) => {
    const date = id + 1;
    const weekday = weekdayOf(recordDay({ year, month, date }));
    return { id, day: (WEEKDAYS[weekday] as string).toUpperCase(), date, month, year };
  });

/** The month before or after the shown one: none before 2018, and none that is still to come. */
export function turnMonth(shown: Month, step: -1 | 1, now = today()): Month {
  const turned = new Date(shown.year, shown.month + step, 1, 12);
  const month = formatDate(turned, 'YYYY-MM');
  if (month < '2018-01' || month > now.slice(0, 7)) return shown;
  return { month: turned.getMonth(), year: turned.getFullYear() };
}

/**
 * Where the strip of the current month is scrolled to, with room for so many days: to this week's Monday, if
 * today is still in sight then. Of a week that has just begun, there is little to choose: it ends with today.
 */
export function firstInView(room: number, now = today()): number {
  const date = Number(now.slice(8));
  const weekday = weekdayOf(now);
  return Math.max(0, weekday > 1 ? date - weekday : 0, date - room);
}

/** A chosen day as the strip's owner names it: "Today", "Yesterday" within a month, "Mar 5". */
export function toReadableDate(day: Day, now = today()): string {
  if (day === now) return 'Today';
  if (day === addDays(now, -1) && day.slice(0, 7) === now.slice(0, 7)) return 'Yesterday';
  return formatDate(day, day.slice(0, 4) === now.slice(0, 4) ? 'MMM D' : 'MMM D, YYYY');
}
