import { MONTHS, paddedNum } from '../../core/dates/dates';

const FULL_MONTHS = [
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

/** For example "1st", "12th" or "22nd". */
export function ordinal(day: number): string {
  const isTeen = Math.floor(day / 10) % 10 === 1;
  const suffix = isTeen ? undefined : ['th', 'st', 'nd', 'rd'][day % 10];
  return `${day}${suffix ?? 'th'}`;
}

/** What a date field shows: "5 Mar 2024", "09:05 PM" or "5th March 2024, 09:05 PM". */
export function pickedTimeText(date: Date, mode = 'date'): string {
  const [day, month, year, hours] = [
    date.getDate(),
    date.getMonth(),
    date.getFullYear(),
    date.getHours(),
  ];
  if (mode === 'date') return `${day} ${MONTHS[month]} ${year}`;
  const clock = `${paddedNum(hours % 12 || 12, 2)}:${paddedNum(date.getMinutes(), 2)}`;
  const time = `${clock} ${hours < 12 ? 'AM' : 'PM'}`;
  return mode === 'time' ? time : `${ordinal(day)} ${FULL_MONTHS[month]} ${year}, ${time}`;
}
