import { MINUTE } from '../../core/dates/dates';

/** From when to when something was done, by the phone's clock. */
export interface Span {
  start: Date;
  end: Date;
}

const HALF_AN_HOUR = 30 * MINUTE;

export const lastHalfHour = (): Span => ({
  start: new Date(Date.now() - HALF_AN_HOUR),
  end: new Date(),
});

/** The picked time of day, on the day of `date` or so many days from it. */
const timeOn = (date: Date, picked: Date, days = 0) =>
  new Date(
    date.getFullYear(),
    date.getMonth(),
    date.getDate() + days,
    picked.getHours(),
    picked.getMinutes(),
  );

/** A start that is still to come today was yesterday: the sleep that began at eleven. */
export function startAt(picked: Date): Span {
  const now = new Date();
  const today = timeOn(now, picked);
  const start = today > now ? timeOn(now, picked, -1) : today;
  return { start, end: new Date(start.getTime() + HALF_AN_HOUR) };
}

/** An end that is not after the start was the next morning, if that has come. */
export function endAt({ start }: Span, picked: Date): Span {
  const sameDay = timeOn(start, picked);
  const nextDay = timeOn(start, picked, 1);
  const isNextDay = sameDay <= start && nextDay <= new Date();
  return { start, end: isNextDay ? nextDay : sameDay };
}

export function spanFault({ start, end }: Span): string | undefined {
  if (start >= end) return "Start date can't be greater than End date or same as End Date";
  return end > new Date() ? "End date can't be greater than current time" : undefined;
}
