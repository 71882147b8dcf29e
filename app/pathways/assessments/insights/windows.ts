import { formatDate, utcDate } from '../../../core/dates/dates';

export const PERIODS = ['Week', 'Month', 'Year'] as const;
export type Period = (typeof PERIODS)[number];

/** What a chart shows: whole weeks from Sunday on, months or years of the phone's calendar. */
export interface ChartWindow {
  /** The first and the last moment, as the server wants them. */
  start: string;
  end: string;
}

/** Where the charts begin. */
const FIRST_YEAR = 2021;

/** The first moment of the period that lies `steps` after the one with this moment. */
function startOf(period: Period, moment: Date, steps = 0): Date {
  const [year, month, day] = [moment.getFullYear(), moment.getMonth(), moment.getDate()];
  if (period === 'Year') return new Date(year + steps, 0);
  if (period === 'Month') return new Date(year, month + steps);
  return new Date(year, month, day - moment.getDay() + 7 * steps);
}

function windowOf(period: Period, moment: Date): ChartWindow {
  // Where clocks change at midnight the day has no 23:59 of its own, or two.
  const last = startOf(period, moment, 1).getTime() - 1;
  return { start: startOf(period, moment).toISOString(), end: new Date(last).toISOString() };
}

/** The window with this date of the server, or with the present moment. */
export function getStartAndEnd(period: Period, date?: string | null): ChartWindow {
  const moment = utcDate(date || '');
  return windowOf(period, Number.isNaN(moment.getTime()) ? new Date() : moment);
}

/** The window before or after; nothing where the charts end. */
export function stepFrom(
  { start }: ChartWindow,
  period: Period,
  step: -1 | 1,
): ChartWindow | undefined {
  const now = new Date();
  const next = startOf(period, new Date(start), step);
  if (period === 'Week') return windowOf(period, next);
  if (next > now) return undefined;
  if (period === 'Year')
    return next.getFullYear() < FIRST_YEAR ? undefined : windowOf(period, next);
  // Its label names no year, so that going back ends with the current one.
  if (step < 0 && next.getFullYear() < now.getFullYear()) return undefined;
  const whole = windowOf(period, next);
  return now < new Date(whole.end) ? { ...whole, end: now.toISOString() } : whole;
}

/** For example "3rd Mar - 9th Mar", "March" or "2024". */
export function labelOf({ start, end }: ChartWindow, period: Period): string {
  if (period === 'Year') return formatDate(start, 'YYYY');
  if (period === 'Month') return formatDate(start, 'MMMM');
  return `${formatDate(start, 'Do MMM')} - ${formatDate(end, 'Do MMM')}`;
}
