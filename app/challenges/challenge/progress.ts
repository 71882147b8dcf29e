import { DAY, formatDate, HOUR } from '../../core/dates/dates';
import { addDays, type Day, daysBetween, localDay } from '../../core/dates/day';
import { type ChallengeTotals, recordedDay } from '../records';

interface Span {
  /** Instants. */
  start: string;
  end: string;
}
type Records = ChallengeTotals['records'];

const localDayOf = (moment: string) => localDay(new Date(moment));

/** Puts each total in its place; those of other days have none. */
function placed(length: number, records: Records, placeOf: (day: Day) => number): number[] {
  const values = Array.from({ length }, () => 0);
  for (const { date, total } of records) {
    const day = recordedDay(date, localDay);
    const place = day === undefined ? -1 : placeOf(day);
    if (place >= 0 && place < length) values[place] = total;
  }
  return values;
}

/** A value for each calendar day from the first to the last. */
export function dailyTotals({ start, end }: Span, records: Records) {
  const first = localDayOf(start);
  const length = daysBetween(first, localDayOf(end)) + 1;
  const values = placed(length, records, (day) => daysBetween(first, day));
  return { values, labels: values.map((_, i) => formatDate(addDays(first, i), 'Do MMM')) };
}

/** How many days ago the challenge began; less than 0 before it does. */
export const dayOfChallenge = (start: string): number =>
  daysBetween(localDayOf(start), localDay(new Date()));

/**
 * What the clock on the wall shows, as if every day had 24 hours. Counted as hours that have passed,
 * each day after the clocks are put back would come one place too late and break the streak.
 */
const wallClock = (moment: string) => Date.parse(`${formatDate(moment, 'YYYY-MM-DDTHH:mm')}Z`);

/** Begun days between two readings of that clock. */
const daysUp = (from: number, to: number) =>
  // Never -0, which is no place.
  Math.ceil(Math.trunc((to - from) / HOUR) / (DAY / HOUR)) + 0;

/** A value for each 24 hours from the very start, which may lie in the middle of a day. */
export function streakDays({ start, end }: Span, records: Records): number[] {
  const from = wallClock(start);
  return placed(daysUp(from, wallClock(end)), records, (day) => daysUp(from, Date.parse(day)));
}

/** The longest run of days that reached the target. */
export function maxStreak(values: readonly number[], target: number): number {
  let [run, best] = [0, 0];
  for (const value of values) {
    run = value < target ? 0 : run + 1;
    best = Math.max(best, run);
  }
  return best;
}
