import { getDaysInMonth } from '../../core/dates/dates';

/** The same day and time in another month; of a shorter month its last day. */
export function inMonth(date: Date, year: number, month: number): Date {
  const moved = new Date(date);
  moved.setFullYear(year, month, Math.min(date.getDate(), getDaysInMonth(year, month)));
  return moved;
}

export const inYear = (date: Date, year: number) => inMonth(date, year, date.getMonth());

/** The year grid starts so many years before the working date's. */
export const YEARS_BEFORE = 6;

/** What cell n of the twelve stands for. */
export const cellDate = (working: Date, n: number, isSelectingYear: boolean) =>
  isSelectingYear
    ? inYear(working, working.getFullYear() - YEARS_BEFORE + n)
    : inMonth(working, working.getFullYear(), n);

/** The working date one page further: a year, or the whole year grid, but never past this year. */
export function turned(
  working: Date,
  direction: -1 | 1,
  isSelectingYear: boolean,
  now = new Date(),
) {
  const year = working.getFullYear() + direction * (isSelectingYear ? 12 : 1);
  return inYear(working, direction > 0 ? Math.min(year, now.getFullYear()) : year);
}

/** In the phone's language. */
export const monthName = (date: Date) => date.toLocaleDateString(undefined, { month: 'short' });
