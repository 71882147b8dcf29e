import { MINUTE, utcDate } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import { mayHaveArrived } from '../../core/http/errors';
import { fetchPeriodNotes, savePeriodNote } from './api';

interface Attempt {
  note: string;
  since: number;
}

/** The last note without an answer. It may be stored or not. */
let unanswered: Attempt | undefined;

// The server's clock and the phone's are not quite the same.
const SLACK = 5 * MINUTE;

async function isStored({ note, since }: Attempt): Promise<boolean> {
  const notes = await fetchPeriodNotes(localDay(since));
  return notes.some(
    (one) => one.note.trim() === note.trim() && utcDate(one.created_at).getTime() >= since - SLACK,
  );
}

/** Stores a note once, also when the answer gets lost and the user tries again. */
export async function storeNote(note: string): Promise<void> {
  const before = unanswered;
  if (before?.note === note && (await isStored(before))) {
    unanswered = undefined;
    return;
  }
  const attempt = { note, since: Date.now() };
  try {
    await savePeriodNote(note);
    unanswered = undefined;
  } catch (error) {
    if (!mayHaveArrived(error)) throw error;
    unanswered = attempt;
    if (!(await isStored(attempt).catch(() => false))) throw error;
  }
}
