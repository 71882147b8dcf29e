import { readableDate } from '../../core/dates/dates';
import { type Day, daysBetween, localDay, today } from '../../core/dates/day';
import type { ChatMessage } from '../../core/store';

const dayOf = ({ created_at }: ChatMessage): Day => localDay(new Date(created_at));

/** The name of the day that a message opens; nothing when the message before is of the same day. */
export function newDay(message: ChatMessage, before: ChatMessage | undefined): string | undefined {
  const day = dayOf(message);
  if (!day || (before && dayOf(before) === day)) return undefined;
  return ['Today', 'Yesterday'][daysBetween(day, today())] ?? readableDate(day);
}
