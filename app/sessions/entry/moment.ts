import { getDaysInMonth, MONTHS, paddedNum } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import { latinDigits } from '../../core/numbers';
import { inMonth } from '../../ui/dates/monthGrid';

/** Nothing older is entered. */
const FIRST_YEAR = 2021;

/** What a moment is chosen by. The month counts from 0. */
export const partsOf = (moment: Date) => ({
  year: moment.getFullYear(),
  month: moment.getMonth(),
  day: moment.getDate(),
  hour: moment.getHours(),
  minute: moment.getMinutes(),
});
export type Part = keyof ReturnType<typeof partsOf>;

/**
 * The moment with one part changed. It stays on a day that the lists offer: one that the month has, and
 * not after today. The hour is free.
 */
export function withPart(moment: Date, part: Part, value: number, now: Date): Date {
  const parts = partsOf(moment);
  parts[part] = value;
  const { year, month, day, hour, minute } = parts;
  const isThisMonth = year === now.getFullYear() && month === now.getMonth();
  const isCut = part === 'month' && isThisMonth && day > now.getDate();
  const moved = new Date(moment);
  moved.setDate(isCut ? 1 : day);
  moved.setHours(hour, minute);
  const next = inMonth(moved, year, month);
  if (localDay(next) > localDay(now)) next.setMonth(now.getMonth(), now.getDate());
  return next;
}

const numbers = (first: number, last: number, label = (value: number) => paddedNum(value, 2)) =>
  Array.from({ length: last - first + 1 }, (_, i) => ({
    label: label(first + i),
    value: first + i,
  }));

/** What the lists offer while this moment is chosen. */
export function choicesAt(moment: Date, now: Date) {
  const { year, month } = partsOf(moment);
  const isThisYear = year === now.getFullYear();
  const isThisMonth = isThisYear && month === now.getMonth();
  return {
    year: numbers(FIRST_YEAR, now.getFullYear()),
    month: numbers(0, isThisYear ? now.getMonth() : 11, (one) => (MONTHS[one] ?? '').slice(0, 3)),
    day: numbers(1, isThisMonth ? now.getDate() : getDaysInMonth(year, month)),
    hour: numbers(0, 23),
    minute: numbers(0, 59),
  };
}

/** What is left of a typed text: its first digits, without leading zeros. */
export const readMinutes = (text: string) => /^0*(\d+)/.exec(latinDigits(text))?.[1] ?? '0';
