import { MINUTE } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import { sendOnce } from '../../core/http/sendOnce';
import { keptDrafts } from '../../core/session/keptDrafts';
import { fetchPeriodNotes, savePeriodNote } from './api';

/** The note that is being written. */
export const noteDrafts = keptDrafts<{ text: string }>('period-note', ({ text }) => text !== '');
export const NOTE = 'mood';
export const writeDraft = (text: string) => noteDrafts.change(NOTE, { text });

// The server's clock and the phone's are not quite the same.
const SLACK = 5 * MINUTE;

const storeNote = sendOnce({
  send: savePeriodNote,
  // The same words on another day are another note.
  before: async () => Date.now(),
  find: async (text: string, since) =>
    (await fetchPeriodNotes(localDay(since))).find(
      ({ note, created_at }) =>
        note.trim() === text.trim() && Date.parse(created_at) >= since - SLACK,
    ),
});

export async function storeDraft(text: string): Promise<void> {
  await storeNote(text);
  // The user may have gone on writing meanwhile.
  if (noteDrafts.of(NOTE)?.text === text) writeDraft('');
}
