import { toDate } from '../../core/dates/dates';
import { addDays, type Day, localDay, today } from '../../core/dates/day';
import type { HealthDataType } from '../records';

interface Chosen {
  from?: Day;
  to?: Day;
}

/**
 * The days that may be chosen: from 30 days before the sync was set up until today, with From before
 * To. While one of them is empty, the other leaves it a day.
 */
export function limitsOf({ from, to }: Chosen, createdAt?: string) {
  const first = addDays(createdAt ? localDay(new Date(createdAt)) : today(), -30);
  return {
    from: { earliest: first, latest: addDays(to ?? today(), -1) },
    to: { earliest: addDays(from ?? first, 1), latest: today() },
  };
}

/**
 * From the first moment of the one day to the last of the other. Of sleep it ends at noon: half of the next
 * night would take the place of the whole that the server has.
 */
export function momentsOf(
  type: HealthDataType,
  from: Day,
  to: Day,
): { start: string; end: string } {
  const end = toDate(addDays(to, 1));
  if (type === 'sleep') end.setHours(-12);
  end.setMilliseconds(-1);
  return { start: toDate(from).toISOString(), end: end.toISOString() };
}
