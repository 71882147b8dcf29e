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
const MONTHS_FULL = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

export type Datable = Date | string | number;
/** A value that carries its own time zone is shown in that zone, everything else in the phone's. */
type Zoned = Temporal.ZonedDateTime;

export const paddedNum = (num: number, width: number) => String(num).padStart(width, '0');

/** The month counts from 0. */
export const getDaysInMonth = (year: number, month: number) =>
  new Date(year, month + 1, 0).getDate();

/**
 * A text without a time is that day here, from its first moment, not the midnight of another zone. What
 * the server leaves empty is no date: by itself null would be 1970.
 */
export const toDate = (value: Datable | null | undefined): Date =>
  new Date(
    typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value)
      ? `${value}T00:00`
      : (value ?? Number.NaN),
  );

/** A time of the server that names no zone is meant in UTC; engines would take it for local time. */
export const utcDate = (text: string): Date => new Date(/T[^Z+-]*$/.test(text) ? `${text}Z` : text);

export function getToday(): Date {
  const today = new Date();
  today.setHours(0, 0, 0, 0);
  return today;
}

/** For example "1st", "12th" or "22nd". */
function ordinal(day: number): string {
  const isTeen = Math.floor(day / 10) % 10 === 1;
  const suffix = isTeen ? undefined : ['th', 'st', 'nd', 'rd'][day % 10];
  return `${day}${suffix ?? 'th'}`;
}

interface Fields {
  year: number;
  /** From 1, as all others but the weekday, whose 0 is Sunday. */
  month: number;
  day: number;
  weekday: number;
  hour: number;
  minute: number;
}

function fieldsOf(value: Datable | Zoned): Fields | undefined {
  if (typeof value === 'object' && 'timeZoneId' in value) {
    const { year, month, day, dayOfWeek, hour, minute } = value;
    return { year, month, day, weekday: dayOfWeek % 7, hour, minute };
  }
  const date = toDate(value);
  if (Number.isNaN(date.getTime())) return undefined;
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    weekday: date.getDay(),
    hour: date.getHours(),
    minute: date.getMinutes(),
  };
}

const TOKENS: Record<string, (fields: Fields) => string | number | undefined> = {
  YYYY: ({ year }) => paddedNum(year, 4),
  YY: ({ year }) => paddedNum(year % 100, 2),
  MMMM: ({ month }) => MONTHS_FULL[month - 1],
  MMM: ({ month }) => MONTHS[month - 1],
  MM: ({ month }) => paddedNum(month, 2),
  M: ({ month }) => month,
  Do: ({ day }) => ordinal(day),
  DD: ({ day }) => paddedNum(day, 2),
  D: ({ day }) => day,
  dddd: ({ weekday }) => WEEKDAYS_FULL[weekday],
  ddd: ({ weekday }) => WEEKDAYS[weekday],
  HH: ({ hour }) => paddedNum(hour, 2),
  hh: ({ hour }) => paddedNum(hour % 12 || 12, 2),
  h: ({ hour }) => hour % 12 || 12,
  mm: ({ minute }) => paddedNum(minute, 2),
  A: ({ hour }) => (hour < 12 ? 'AM' : 'PM'),
};

/**
 * Writes a date or a time in English: "D MMM YYYY", "Do MMMM", "dddd", "HH:mm", "h:mm A". Nothing
 * stands for a value that is missing or unreadable.
 */
export function formatDate(value: Datable | Zoned | null | undefined, pattern: string): string {
  const fields = value === null || value === undefined ? undefined : fieldsOf(value);
  if (!fields) return '';
  return pattern.replace(/YYYY|YY|M{1,4}|Do|DD?|d{3,4}|HH|hh?|mm|A/g, (token) =>
    String(TOKENS[token]?.(fields)),
  );
}

const CLOCK = 'HH:mm';

export const dateToTimeStr = (time: Zoned) => formatDate(time, CLOCK);

/** For example "Mar 5, 2024". */
export const readableDate = (value: Datable | Zoned | null | undefined) =>
  formatDate(value, 'MMM D, YYYY');

/**
 * For example "Mar 03 at 09:05", with the year when it is not the current one. Nothing stands for a
 * time that is missing or unreadable.
 */
export function readableTimeDateString(value: Datable | null | undefined): string {
  const date = toDate(value);
  if (Number.isNaN(date.getTime())) return '';
  const isThisYear = date.getFullYear() === new Date().getFullYear();
  return `${formatDate(date, isThisYear ? 'MMM DD' : 'MMM DD, YYYY')} at ${formatDate(date, CLOCK)}`;
}

/** A time as it is said today: the clock, the weekday, the day of the year, or the whole date. */
export function readableTime(value?: Datable | null): string {
  if (value === undefined || value === null || value === '') return 'Fallback';
  const date = toDate(value);
  const now = new Date();
  const ago = now.getTime() - date.getTime();
  const time = formatDate(date, CLOCK);
  if (ago < DAY && date.getDate() === now.getDate()) return time;
  if (ago < WEEK) return `${formatDate(date, 'ddd')} at ${time}`;
  const isThisYear = date.getFullYear() === now.getFullYear();
  return `${formatDate(date, isThisYear ? 'D MMM' : 'D MMM, YYYY')} at ${time}`;
}

/** As `readableTime`, with "yesterday" and a short date for what is older than a week. */
export function newReadableTime(value?: Datable | null): string {
  if (value === undefined || value === null || value === '') return 'Fallback';
  const date = toDate(value);
  const now = new Date();
  const ago = now.getTime() - date.getTime();
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const time = formatDate(date, CLOCK);
  if (ago < DAY && date.getDate() === now.getDate()) return time;
  if (ago < 2 * DAY && date.getDate() === yesterday.getDate()) return `yesterday at ${time}`;
  if (ago < WEEK) return `${formatDate(date, 'ddd')} at ${time}`;
  return formatDate(date, 'D/M/YYYY');
}

const UNITS: [string, number][] = [
  ['year', 365 * DAY],
  ['month', 30 * DAY],
  ['day', DAY],
  ['hour', HOUR],
  ['minute', MINUTE],
];

/** For example "5 minutes ago" or "1 year ago"; "a few seconds ago" also for a clock that runs ahead. */
export function timeAgo(value: Datable): string {
  const ago = Date.now() - toDate(value).getTime();
  const [unit, length] = UNITS.find(([, ms]) => ago >= ms) ?? [];
  if (!unit || !length) return 'a few seconds ago';
  const count = Math.floor(ago / length);
  return `${count} ${unit}${count === 1 ? '' : 's'} ago`;
}
