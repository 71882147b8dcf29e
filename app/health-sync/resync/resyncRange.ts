import { MINUTE, toDate } from '../../core/dates/dates';
import { addDays, type Day, localDay, today } from '../../core/dates/day';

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
 * From the first moment of the one day to the last of the other, but not beyond now: the next sync
 * begins where this one ended, and what is walked until midnight would be missing. It begins on a full
 * minute, so this one does not go into a minute that has only begun: its records would be sent twice.
 */
export function momentsOf(from: Day, to: Day): { start: string; end: string } {
  const now = Math.floor(Date.now() / MINUTE) * MINUTE;
  const end = Math.min(toDate(addDays(to, 1)).getTime() - 1, now);
  return { start: toDate(from).toISOString(), end: new Date(end).toISOString() };
}
