import { readableDate, toDate } from '../../core/dates/dates';
import { type Day, daysBetween, localDay } from '../../core/dates/day';
import type { ChatMessage } from '../../core/store';

/** A list asks for all its rows whenever one is added. */
const days = new WeakMap<ChatMessage, Day>();

function dayOf(message: ChatMessage): Day {
  const day = days.get(message) ?? localDay(toDate(message.created_at));
  days.set(message, day);
  return day;
}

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
