import type { Instant } from '../days';

/** A day's figure as the server tells it, and the moment of the newest entry of all days. */
export interface Reading {
  figure: number;
  newest?: string;
}

/** What we hold of a day, its three parts shown taken together. */
export interface HeldDay extends Partial<Reading> {
  /**
   * What has left. Without an answer nobody knows whether it arrived: then the day is read again before
   * anything else leaves, and its new figure tells.
   */
  sending?: number;
  /** The moment under which it is booked. */
  at?: Instant;
  /** When it left or, if it has failed, when it did. */
  left?: number;
  /** What was changed since. */
  unsent?: number;
}

/** What a change makes of a figure, or of an earlier change: glasses add up, a weight replaces. */
export type Add = (before: number, change: number) => number;

export const isWaiting = ({ sending, unsent }: HeldDay) =>
  sending !== undefined || unsent !== undefined;

/** Either may be missing. */
export const together = (add: Add, before: number | undefined, change: number | undefined) =>
  before === undefined || change === undefined ? (change ?? before) : add(before, change);

export const timeOf = (text = '') => Date.parse(text) || 0;

/**
 * Whether what has left is in what the server tells now. That is certain when it is the newest entry, or
 * when that is an older one which we know; otherwise the figure alone tells, which another phone may have
 * changed by as much. `ours` are the times of all else that was entered here.
 */
export function arrival(
  held: HeldDay,
  now: Reading,
  add: Add,
  ours: ReadonlySet<number>,
): { isIn: boolean; isSure: boolean } {
  if (held.sending === undefined) return { isIn: true, isSure: true };
  const own = timeOf(held.at);
  const before = timeOf(held.newest);
  const last = timeOf(now.newest);
  const fits = now.figure === together(add, held.figure, held.sending);
  const isOwn = last === own && own > before && !ours.has(own);
  // Entries of earlier days are never the newest, and a server may tell no moment.
  const isOld = own > last && last > 0 && (last === before || ours.has(last));
  return {
    isIn: isOwn || (fits && !isOld),
    isSure: isOwn || isOld || (last === before && (fits || now.figure === held.figure)),
  };
}
