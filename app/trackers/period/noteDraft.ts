import { MINUTE } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import { timeout } from '../../core/flow/timeout';
import { LOOK_MS } from '../../core/http/arrive';
import { mayHaveArrived } from '../../core/http/errors';
import { keptDrafts } from '../../core/session/keptDrafts';
import { fetchPeriodNotes, savePeriodNote } from './api';

interface Draft {
  text: string;
  /** When these words left without an answer yet. They may be stored. */
  sentAt?: number;
}

/** The note that is being written. */
export const noteDrafts = keptDrafts<Draft>('period-note');
export const NOTE = 'mood';

const change = (draft: Draft) => noteDrafts.change(NOTE, draft);
export const writeDraft = (text: string) => change({ text });

// The server's clock and the phone's are not quite the same.
const SLACK = 5 * MINUTE;

async function isStored(text: string, since: number): Promise<boolean> {
  const notes = await fetchPeriodNotes(localDay(since));
  return notes.some(
    ({ note, created_at }) =>
      note.trim() === text.trim() && Date.parse(created_at) >= since - SLACK,
  );
}

/** Stores the note once, also when an answer gets lost and the user tries again. */
export async function storeDraft(text: string): Promise<void> {
  // The user may go on writing meanwhile.
  const isUnchanged = () => noteDrafts.of(NOTE)?.text === text;
  const before = noteDrafts.of(NOTE)?.sentAt;
  if (!before || !(await isStored(text, before))) {
    const sentAt = Date.now();
    if (isUnchanged()) change({ text, sentAt });
    try {
      await savePeriodNote(text);
    } catch (error) {
      const hasArrived = mayHaveArrived(error) && (await timeout(LOOK_MS, isStored(text, sentAt)));
      if (!hasArrived) throw error;
    }
  }
  if (isUnchanged()) writeDraft('');
}
