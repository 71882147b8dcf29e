import { DAY, getToday, readableDate } from '../../core/dates/dates';
import type { ChatMessage } from '../../core/store';

const dayOf = ({ created_at }: ChatMessage) => new Date(created_at).setHours(0, 0, 0, 0);

/** The name of the day that a message opens; nothing when the message before is of the same day. */
export function newDay(message: ChatMessage, before: ChatMessage | undefined): string | undefined {
  const day = dayOf(message);
  if (Number.isNaN(day) || (before && dayOf(before) === day)) return undefined;
  const today = getToday().getTime();
  // Days around a clock change are an hour longer or shorter.
  const age = Math.round((today - day) / DAY);
  return ['Today', 'Yesterday'][age] ?? readableDate(day);
}
