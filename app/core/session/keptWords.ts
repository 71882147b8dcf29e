import { sendEvent } from '../diagnostics/sendEvent';
import { oneAtATime } from '../flow/oneAtATime';
import { storage } from '../platform/storage';
import { sameId, store } from '../store';
import { onSessionEnd, WRITTEN, type Written } from './endSession';

interface Options<Content> {
  /** What is to lie on the disk now. */
  content: () => Content & Pick<Written, 'hasWords'>;
  /** Takes over what an earlier run of the app has left. Null when there is none. */
  onRead: (kept: Content | null) => void | Promise<void>;
  /** The session has ended: nothing of it may stay in the app. */
  forget: () => void;
}

export interface KeptWords {
  /** Reads them, once in a session. */
  restore(): Promise<void>;
  /** Writes `content` down: one write at a time, always of the latest, since typing is quicker than some disks. */
  save(): Promise<void>;
}

interface Read {
  isRead: true;
  /** Whose words they are. The store has forgotten it when the last ones are written down. */
  writer?: number;
}
interface Unread<Words> {
  isRead: false;
  /** What the end of the session before leaves on the disk; nothing when that lies there already. */
  left?: Words | null;
}
type Phase<Words> = (Read | Unread<Words>) & { reading?: Promise<void> };

/** Whether any words lie on this phone alone. Their screens may not have been opened since the app started. */
export async function areWordsLeft(): Promise<boolean> {
  const entries = Object.entries(await storage.all().catch(() => ({})));
  return entries.some(([key, kept]) => key.startsWith(WRITTEN) && (kept as Written).hasWords);
}

/**
 * What persisted drafts are made of: a place on the phone's disk for what the user wrote and the server
 * does not have yet. A call, a slip of the thumb or an app that the system ends must not take somebody's
 * words along. It is emptied when the user signs out. When the server ends the session, it waits until
 * the same user is back.
 */
export function keptWords<Content extends object>(
  name: string,
  { content, onRead, forget }: Options<Content>,
): KeptWords {
  const key = WRITTEN + name;
  let phase: Phase<Written & Content> = { isRead: false };

  const now = (read: Read): Written & Content => {
    read.writer = store.getState().user?.id ?? read.writer;
    return { ...content(), userId: read.writer };
  };

  function restore(): Promise<void> {
    if (phase.reading !== undefined) return phase.reading;
    const own = storage
      .get<Written & Content>(key)
      .catch(() => null)
      .then((kept) => {
        // Somebody else may be signed in by now.
        if (phase.reading !== own) return;
        const { user } = store.getState();
        const isOwn = !user || sameId(user.id ?? 0, kept?.userId);
        phase = { isRead: true, reading: own, writer: user?.id ?? kept?.userId };
        return onRead(isOwn ? kept : null);
      })
      // An earlier version of the app may have written them in another form.
      .catch((error) => sendEvent('KEPT-WORDS', error));
    phase.reading = own;
    return own;
  }

  const write = oneAtATime(async () => {
    const words = phase.isRead ? now(phase) : phase.left;
    if (!phase.isRead) phase.left = undefined;
    // When it fails, they are still held in the app.
    if (words !== undefined) await storage.set(key, words).catch(() => {});
  });

  onSessionEnd((keepsWords) => {
    // The screens are still open, and what is written there until they close is to stay as well.
    if (keepsWords && store.getState().session !== null) return undefined;
    phase = {
      isRead: false,
      left: !keepsWords ? null : phase.isRead ? now(phase) : phase.left,
    };
    forget();
    // A write that is under way may end after the phone's store was cleared.
    return write();
  });

  return {
    restore,
    // Else they would take the place of those that were not read yet.
    save: () => restore().then(write),
  };
}
