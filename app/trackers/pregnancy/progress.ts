import { addDays, type Day, daysBetween, today } from '../../core/dates/day';
import { readNumber } from '../../core/numbers';

export interface TrackedPregnancy {
  /** Missing until the server has told it of one that was just begun. */
  id?: number;
  /** The first day of the last menstrual period, from which a pregnancy is counted. */
  lmpDate: Day;
}

export type Trimester = 1 | 2 | 3;

export interface PregnancyProgress extends TrackedPregnancy {
  daysSinceLMP: number;
  /** Full weeks. */
  week: number;
  /** The day of the week under way, from 1. */
  day: number;
  month: number;
  trimester: Trimester;
  dueDate: Day;
}

const DURATION = 280;

export function pregnancyProgress(tracked: TrackedPregnancy, now: Day): PregnancyProgress {
  // A phone whose clock was set back must not show a week below 0.
  const daysSinceLMP = Math.max(0, daysBetween(tracked.lmpDate, now));
  const week = Math.floor(daysSinceLMP / 7);
  return {
    ...tracked,
    daysSinceLMP,
    week,
    day: (daysSinceLMP % 7) + 1,
    month: Math.min(Math.ceil(week / 4), 9),
    trimester: week >= 27 ? 3 : week >= 13 ? 2 : 1,
    dueDate: addDays(tracked.lmpDate, DURATION),
  };
}

const LAST_WEEK = 42;
/** To the end of the last week. After that nobody is pregnant any more. */
export const LONGEST = LAST_WEEK * 7 + 7;

/** Many forget to stop it, and nobody wants to read of her 50th week. */
export const isOver = (lmpDate: Day): boolean => daysBetween(lmpDate, today()) >= LONGEST;

/** The week that a typed text begins with; none outside of a pregnancy. */
export function typedWeek(text: string): number | undefined {
  const week = Math.floor(readNumber(text) ?? Number.parseInt(text, 10));
  return week >= 1 && week <= LAST_WEEK ? week : undefined;
}
