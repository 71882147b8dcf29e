import { DAY, formatDate, utcDate } from './dates';

/**
 * A calendar day, for example "2024-03-05", whatever the hour and the zone. Days are compared with
 * `===` and `<`, stand in query keys and params as they are, and are shown with `formatDate`.
 */
export type Day = `${number}-${number}-${number}`;

/** The day that a moment falls on here. In another zone: `dayIn` of `zones.ts`. */
export const localDay = (moment: Date | number): Day => formatDate(moment, 'YYYY-MM-DD') as Day;

export const today = (): Day => localDay(new Date());

// Days are reckoned in UTC, whose days all have 24 hours.
const utcDay = (time: number) => new Date(time).toISOString().slice(0, 10) as Day;

/**
 * The day that a stored date stands for: a birthday, not an appointment. Old entries hold midnight or
 * noon in UTC and mean that very day, or whatever time it was when somebody picked a day here.
 */
export function storedDay(text: string | null | undefined): Day | undefined {
  const time = text ? utcDate(text).getTime() : Number.NaN;
  if (Number.isNaN(time)) return undefined;
  return time % (DAY / 2) === 0 ? utcDay(time) : localDay(time);
}

/** The same day nearly everywhere on Earth: for a date that others read in their own zone. */
export const noonUtc = (day: Day) => `${day}T12:00:00.000Z`;

/** How the records of an expert's clients hold a picked day. */
export const midnightUtc = (day: Day) => `${day}T00:00:00.000Z`;

export const addDays = (day: Day, count: number): Day => utcDay(Date.parse(day) + count * DAY);

/** How many days `to` lies after `from`. */
export const daysBetween = (from: Day, to: Day): number =>
  (Date.parse(to) - Date.parse(from)) / DAY;

/** From 0 for Sunday. */
export const weekdayOf = (day: Day): number => new Date(day).getUTCDay();
