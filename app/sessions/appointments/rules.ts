import { HOUR } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import type { Appointment } from '../records';

/** So long before it begins an appointment can still be called off. */
const NOTICE = 3 * HOUR;

/**
 * What an appointment's own screen offers. Unlike the rows of the lists it does not ask who proposed
 * it: an expert answers whatever is pending, until its day is over.
 */
export function offersFor(
  { status, time }: Pick<Appointment, 'status' | 'time'>,
  now: number,
  isExpert: boolean,
): { canAnswer: boolean; canCancel: boolean } {
  const isPending = status === 'pending';
  const start = Date.parse(time);
  return {
    canAnswer: isExpert && isPending && localDay(start) >= localDay(now),
    canCancel: (status === 'accepted' || (isPending && !isExpert)) && start - now >= NOTICE,
  };
}
