import { type Day, storedDay, today } from '../../core/dates/day';

/** Whole years since the birth; nothing when it is not known. */
export function ageOf(dob: string, now: Day = today()): number | undefined {
  const birth = storedDay(dob);
  if (!birth) return undefined;
  const years = Number(now.slice(0, 4)) - Number(birth.slice(0, 4));
  return now.slice(5) < birth.slice(5) ? years - 1 : years;
}
