import { getDaysInMonth } from '../../core/dates/dates';
import { addDays, type Day, weekdayOf } from '../../core/dates/day';
import { type PeriodSpan, type Phase, phaseOf } from './periods';

/** For example "2024-05". */
export type Month = `${number}-${number}`;

export const monthOf = (day: Day) => day.slice(0, 7) as Month;
export const firstDay = (month: Month): Day => `${month}-01` as Day;

/** Some months before or after another. */
export function turnMonth(month: Month, by: number): Month {
  const [year = 0, number = 0] = month.split('-').map(Number);
  return new Date(Date.UTC(year, number - 1 + by)).toISOString().slice(0, 7) as Month;
}

export interface CalendarCell {
  /** Without one the cell is a blank before the first day. */
  date?: Day;
  type: 'today' | 'normal' | Phase;
  /** What the day is in the cycle, which `type` does not tell of today. */
  phase?: Phase;
}

/** The cells of a month, whose weeks begin with Sunday. */
export function monthGrid(
  month: Month,
  today: Day,
  periods: readonly PeriodSpan[],
  older?: readonly PeriodSpan[],
): CalendarCell[] {
  const first = firstDay(month);
  const [year = 0, number = 0] = month.split('-').map(Number);
  const days = Array.from({ length: getDaysInMonth(year, number - 1) }, (_, i): CalendarCell => {
    const date = addDays(first, i);
    const phase = phaseOf(date, periods, older);
    return { date, phase, type: date === today ? 'today' : (phase ?? 'normal') };
  });
  const blanks = Array.from({ length: weekdayOf(first) }, (): CalendarCell => ({ type: 'normal' }));
  return [...blanks, ...days];
}
