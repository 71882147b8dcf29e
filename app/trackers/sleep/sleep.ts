import { DAY, formatDate, MINUTE, toDate } from '../../core/dates/dates';
import { addDays, type Day, daysBetween, localDay } from '../../core/dates/day';
import type { SleepPeriod } from '../records';

const SHORTEST_MINUTES = 15;
const LONGEST_HOURS = 24;

const clock = (hour: number, minute: number) => new Date(2024, 0, 1, hour, minute);
/** What most nights begin and end with. */
export const usualTimes = { sleep: clock(22, 30), wake: clock(6, 30) };

export interface Interval {
  start: Date;
  end: Date;
}

/** Of a date with a time of day only the time counts. */
export function timeOn(day: Day, time: Date): Date {
  const moment = toDate(day);
  moment.setHours(time.getHours(), time.getMinutes());
  return moment;
}

/**
 * The night that two times of day mean: it ends on the day, or on the one before while that time is
 * still to come. Otherwise what is wrong with it.
 */
export function normalizeSleepInterval(
  day: Day,
  sleepTime: Date,
  wakeTime: Date,
): Interval | string {
  const isSameDay = timeOn(day, sleepTime) < timeOn(day, wakeTime);
  const now = Date.now();
  const wakeDay = timeOn(day, wakeTime).getTime() > now ? addDays(day, -1) : day;
  const end = timeOn(wakeDay, wakeTime);
  const start = timeOn(isSameDay ? wakeDay : addDays(wakeDay, -1), sleepTime);
  if (end.getTime() > now) return 'Wake time cannot be in the future. Please adjust your times.';
  // Where the clocks go forward, a time that is left out lies after the hour that follows it.
  if (start >= end) return 'Invalid sleep times. Sleep time must be before wake time.';
  const minutes = (end.getTime() - start.getTime()) / MINUTE;
  if (minutes < SHORTEST_MINUTES) {
    return `Sleep duration is too short. Please log at least ${SHORTEST_MINUTES} minutes.`;
  }
  if (minutes > LONGEST_HOURS * 60) {
    return `Sleep duration exceeds ${LONGEST_HOURS} hours. Please check your times.`;
  }
  return { start, end };
}

/** A night belongs to the day on which it ends. */
export const dayOf = ({ end }: Interval): Day => localDay(end);

/**
 * The days under which the server may list what was slept on some days: a sleep may end after midnight, and
 * the server's day be the one before or after. In an American evening, tomorrow has begun there.
 */
export const daysAround = (first: Day, last: Day): Day[] =>
  Array.from({ length: daysBetween(first, last) + 3 }, (_, i) => addDays(first, i - 1));

/** The first of the sleeps that overlaps an interval; it may begin when another ends. */
export const overlapping = (
  sleeps: readonly SleepPeriod[],
  { start, end }: Interval,
): Interval | undefined =>
  sleeps
    .map((one) => ({ start: new Date(one.start), end: new Date(one.end) }))
    .find((one) => one.start <= one.end && one.start < end && start < one.end);

export const overlapText = ({ start, end }: Interval): string => {
  const [from, to] = [start, end].map((time) => formatDate(time, 'hh:mm A'));
  return `This sleep entry overlaps with an existing one (${from} – ${to}). Please adjust your times.`;
};

/** For example "7h 5m". */
export function lengthText(minutes: number): string {
  const whole = Math.round(minutes);
  return `${Math.floor(whole / 60)}h ${whole % 60}m`;
}

/** How long a regular night is, whatever the clocks do in a single one. */
export function nightMinutes(sleepTime: Date, wakeTime: Date): number {
  const [from = 0, to = 0] = [sleepTime, wakeTime].map(
    (time) => time.getHours() * 60 + time.getMinutes(),
  );
  return (to - from + DAY / MINUTE) % (DAY / MINUTE);
}

/** By whole hours, so up to 9h 59m. */
export const isRecommended = (minutes: number): boolean => minutes >= 7 * 60 && minutes < 10 * 60;
