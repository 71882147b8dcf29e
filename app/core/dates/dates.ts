import type { Temporal } from 'temporal-polyfill';

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const WEEK = 7 * DAY;

export const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;
export const WEEKDAYS_FULL = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;
export const MONTHS = [
  'Jan',
  'Feb',
  'Mar',
  'Apr',
  'May',
  'Jun',
  'Jul',
  'Aug',
  'Sep',
  'Oct',
  'Nov',
  'Dec',
] as const;

/** A value that carries its own time zone is shown in that zone, everything else in the device's. */
type Zoned = Temporal.ZonedDateTime;
type Datable = Date | string | number;

export const paddedNum = (num: number, width: number) => String(num).padStart(width, '0');

/** The month counts from 0. */
export const getDaysInMonth = (year: number, month: number) =>
  new Date(year, month + 1, 0).getDate();

export function getToday(): Date {
  const today = new Date();
  today.setHours(0, 0, 0, 0);
  return today;
}

/** For example "2024-03-05". */
export const isoDay = (date: Date) =>
  [date.getFullYear(), paddedNum(date.getMonth() + 1, 2), paddedNum(date.getDate(), 2)].join('-');

const clock = (hours: number, minutes: number) => `${paddedNum(hours, 2)}:${paddedNum(minutes, 2)}`;
const clockOf = (date: Date) => clock(date.getHours(), date.getMinutes());

export const dateToTimeStr = (time: Zoned) => clock(time.hour, time.minute);

/** For example "Mar 5, 2024". */
export function readableDate(value: Datable | Zoned): string {
  if (typeof value === 'object' && 'timeZoneId' in value) {
    return `${MONTHS[value.month - 1]} ${value.day}, ${value.year}`;
  }
  const date = new Date(value);
  return `${MONTHS[date.getMonth()]} ${date.getDate()}, ${date.getFullYear()}`;
}

/** For example "Mar 03 at 09:05", with the year when it is not the current one. */
export function readableTimeDateString(value: Datable): string {
  const date = new Date(value);
  const year = date.getFullYear();
  const suffix = year === new Date().getFullYear() ? '' : `, ${year}`;
  const day = paddedNum(date.getDate(), 2);
  return `${MONTHS[date.getMonth()]} ${day}${suffix} at ${clockOf(date)}`;
}

/** A time as it is said today: the clock, the weekday, the day of the year, or the whole date. */
export function readableTime(value?: Datable | null): string {
  if (value === undefined || value === null || value === '') return 'Fallback';
  const date = new Date(value);
  const now = new Date();
  const ago = now.getTime() - date.getTime();
  const time = clockOf(date);
  if (ago < DAY && date.getDate() === now.getDate()) return time;
  if (ago < WEEK) return `${WEEKDAYS[date.getDay()]} at ${time}`;
  const day = `${date.getDate()} ${MONTHS[date.getMonth()]}`;
  return date.getFullYear() === now.getFullYear()
    ? `${day} at ${time}`
    : `${day}, ${date.getFullYear()} at ${time}`;
}

/** As `readableTime`, with "yesterday" and a short date for what is older than a week. */
export function newReadableTime(value?: Datable | null): string {
  if (value === undefined || value === null || value === '') return 'Fallback';
  const date = new Date(value);
  const now = new Date();
  const ago = now.getTime() - date.getTime();
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const time = clockOf(date);
  if (ago < DAY && date.getDate() === now.getDate()) return time;
  if (ago < 2 * DAY && date.getDate() === yesterday.getDate()) return `yesterday at ${time}`;
  if (ago < WEEK) return `${WEEKDAYS[date.getDay()]} at ${time}`;
  return `${date.getDate()}/${date.getMonth() + 1}/${date.getFullYear()}`;
}
