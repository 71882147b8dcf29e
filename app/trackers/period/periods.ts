import { addDays, type Day, daysBetween } from '../../core/dates/day';

export interface PeriodSpan {
  id: number;
  start: Day;
  /** Its last day. */
  end: Day;
}

export interface CycleInfo {
  /** How many days the period lasts. */
  cycleLength: number;
  ovulationDay: Day;
  fertileStart: Day;
  fertileEnd: Day;
  nextPeriodStart: Day;
}

const CYCLE = 28;
const OVULATION = 14;
const FERTILE_AROUND = 3;
const PREDICTED_DAYS = 4;

export function cycleInfo({ start, end = start }: { start: Day; end?: Day }): CycleInfo {
  const ovulationDay = addDays(start, OVULATION);
  return {
    cycleLength: daysBetween(start, end) + 1,
    ovulationDay,
    fertileStart: addDays(ovulationDay, -FERTILE_AROUND),
    fertileEnd: addDays(ovulationDay, FERTILE_AROUND),
    nextPeriodStart: addDays(start, CYCLE),
  };
}

export function laterOf(a: Day, b: Day): Day {
  if (a > b) return a;
  return b;
}

export type Phase = 'period' | 'predicted' | 'ovulation' | 'fertile';

const isWithin = (day: Day, start: Day, end: Day) => start <= day && day <= end;

/**
 * What a day is in the cycle. The newest period tells what is to come; `older` ones only mark their
 * own days.
 */
export function phaseOf(
  day: Day,
  periods: readonly PeriodSpan[],
  older: readonly PeriodSpan[] = [],
): Phase | undefined {
  if ([...periods, ...older].some((one) => isWithin(day, one.start, one.end))) return 'period';
  const start = periods
    .map((one) => one.start)
    .sort()
    .at(-1);
  if (!start) return undefined;
  const { ovulationDay, fertileStart, fertileEnd, nextPeriodStart } = cycleInfo({ start });
  if (isWithin(day, nextPeriodStart, addDays(nextPeriodStart, PREDICTED_DAYS - 1))) {
    return 'predicted';
  }
  if (day === ovulationDay) return 'ovulation';
  return isWithin(day, fertileStart, fertileEnd) ? 'fertile' : undefined;
}

/** Less than this lies between no two periods, so that a start picked so near corrects the other. */
const APART = 14;

/**
 * The recorded period that a form with this start corrects; without one it is about a new period. The
 * last one of the list is the one that the form shows at first.
 */
export function periodToCorrect(
  periods: readonly PeriodSpan[],
  start: Day,
  today: Day,
): PeriodSpan | undefined {
  const last = periods.at(-1);
  if (!last) return undefined;
  const isRecent = (day: Day) => Math.abs(daysBetween(day, today)) <= CYCLE;
  const isNear = Math.abs(daysBetween(last.start, start)) < APART;
  if (isNear && (isRecent(start) || !isRecent(last.start))) return last;
  // Two periods cannot share a day.
  return periods.findLast((one) => isWithin(start, one.start, one.end));
}
