import { createContext } from 'react';
import { readableDate } from '../../core/dates/dates';
import { type Day, daysBetween, localDay, today } from '../../core/dates/day';
import type { ChatMessage } from '../../core/store';

/** Whoever says a time as it is said today reads this, to be drawn anew at midnight. */
export const Today = createContext<Day>(today());

const dayOf = ({ created_at }: ChatMessage): Day => localDay(new Date(created_at));

/** The name of the day that a message opens; nothing when the message before is of the same day. */
export function newDay(
  message: ChatMessage,
  before: ChatMessage | undefined,
  now: Day,
): string | undefined {
  const day = dayOf(message);
  if (!day || (before && dayOf(before) === day)) return undefined;
  return ['Today', 'Yesterday'][daysBetween(day, now)] ?? readableDate(day);
}
