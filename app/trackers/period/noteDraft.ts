import { MINUTE, utcDate } from '../../core/dates/dates';
import { localDay } from '../../core/dates/day';
import { mayHaveArrived } from '../../core/http/errors';
import { oneAtATime } from '../../core/platform/oneAtATime';
import { signal } from '../../core/platform/signal';
import { storage } from '../../core/platform/storage';
import { onSessionEnd } from '../../core/session/endSession';
import { fetchPeriodNotes, savePeriodNote } from './api';

// The note that is being written. It is kept on the phone until the server has it: a call, a slip of
// the thumb or an app that the system ends must not take somebody's words along.

interface Draft {
  text: string;
  /** When these words left without an answer yet. They may be stored. */
  sentAt?: number;
}

const KEY = 'period-note';
const changes = signal();
/** Nothing until it was read from the phone, or written. */
let draft: Draft | undefined;

const keep = oneAtATime(() => storage.set(KEY, draft ?? null).catch(() => {}));

function change(next: Draft): void {
  draft = next;
  changes.tell();
  void keep();
}

export const onDraft = changes.on;
export const draftText = () => draft?.text ?? '';
export const writeDraft = (text: string) => change({ text });

export async function restoreDraft(): Promise<void> {
  const kept = await storage.get<Draft>(KEY).catch(() => null);
  draft ??= kept ?? undefined;
  changes.tell();
}

onSessionEnd(() => {
  draft = undefined;
  // A write that is under way may end after the store was cleared.
  return keep();
});

// The server's clock and the phone's are not quite the same.
const SLACK = 5 * MINUTE;

async function isStored(text: string, since: number): Promise<boolean> {
  const notes = await fetchPeriodNotes(localDay(since));
  return notes.some(
    ({ note, created_at }) =>
      note.trim() === text.trim() && utcDate(created_at).getTime() >= since - SLACK,
  );
}

/** Stores the note once, also when an answer gets lost and the user tries again. */
export async function storeDraft(text: string): Promise<void> {
  // The user may go on writing meanwhile.
  const isUnchanged = () => draft?.text === text;
  const before = draft?.sentAt;
  if (!before || !(await isStored(text, before))) {
    const sentAt = Date.now();
    if (isUnchanged()) change({ text, sentAt });
    try {
      await savePeriodNote(text);
    } catch (error) {
      const hasArrived = mayHaveArrived(error) && (await isStored(text, sentAt).catch(() => false));
      if (!hasArrived) throw error;
    }
  }
  if (isUnchanged()) writeDraft('');
}
