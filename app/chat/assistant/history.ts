import { utcDate } from '../../core/dates/dates';
import { sameId } from '../../core/store';
import type { HistoryPage } from './api';
import { type AssistantListItem, VOICE_START } from './records';

/** What the phone has read of a conversation. */
export interface History {
  /** Newest first. */
  rows: AssistantListItem[];
  pages: number;
  isComplete: boolean;
  /** When the newest item of the first page was stored. */
  newestAt: number;
}

/** The history with its next older page, or with its first one. */
export function addPage(history: History | undefined, { items, isLast }: HistoryPage): History {
  const newestAt = history?.newestAt ?? (items[0] ? utcDate(items[0].created_at).getTime() : 0);
  const known = new Set(history?.rows.map(({ id }) => String(id)));
  const rows = items
    .filter(({ message }) => message !== VOICE_START)
    .map(({ id, author, created_at, message }) => ({
      id,
      author,
      message: message ?? '',
      createdAt: utcDate(created_at ?? ''),
    }))
    // Pages are counted from the newest message. Those exchanged since the first page push rows that
    // show already, and themselves, into the older pages.
    .filter(({ id, createdAt }) => !known.has(String(id)) && !(createdAt.getTime() > newestAt));
  return {
    rows: [...(history?.rows ?? []), ...rows],
    pages: (history?.pages ?? 0) + 1,
    isComplete: isLast,
    newestAt,
  };
}

/** Whether the server has stored both the question and what was answered. */
export function holdsAnswer({ rows }: History, question: string, userId: number): boolean {
  const asked = rows.findIndex(({ author }) => sameId(author, userId));
  return asked > 0 && rows[asked]?.message.trim() === question.trim();
}
