import { oneAtATime } from '../platform/oneAtATime';
import { storage } from '../platform/storage';
import { store } from '../store';
import { onSessionEnd, WRITTEN, type Written } from './endSession';

interface Ways<Content> {
  /** What is to lie on the disk now. */
  content: () => Content;
  /** Takes over what an earlier run of the app has left. Null when there is none. */
  onRead: (kept: Content | null) => void;
  /** The session has ended: nothing of it may stay in the app. */
  forget: () => void;
}

export interface KeptWords {
  /** Reads them, once in a session. */
  restore(): Promise<void>;
  /** Writes `content` down: one write at a time, always of the latest, since typing is quicker than some disks. */
  save(): Promise<void>;
}

/**
 * A place on the phone's disk for what the user wrote and the server does not have yet: a call, a slip of
 * the thumb or an app that the system ends must not take somebody's words along. It is emptied when the
 * user signs out. When the server ends the session, it waits until the same user is back.
 */
export function keptWords<Content extends object>(
  name: string,
  { content, onRead, forget }: Ways<Content>,
): KeptWords {
  const key = WRITTEN + name;
  let reading: Promise<void> | undefined;
  let isRead = false;
  /** What lies on the disk waits for its writer. */
  let isLeft = false;
  /** After a restart the server tells only later who is signed in. */
  let writer: number | undefined;

  function restore(): Promise<void> {
    if (reading) return reading;
    const own = storage
      .get<Written & Content>(key)
      .catch(() => null)
      .then((kept) => {
        // Somebody else may be signed in by now.
        if (reading !== own) return;
        const { user } = store.getState();
        const isOwn = !user || user.id === kept?.userId;
        isRead = true;
        writer = isOwn ? kept?.userId : undefined;
        onRead(isOwn ? kept : null);
      });
    reading = own;
    return own;
  }

  const write = oneAtATime(async () => {
    if (!isRead && isLeft) return;
    const userId = store.getState().user?.id ?? writer;
    // When it fails, they are still held in the app.
    await storage.set(key, isRead ? { ...content(), userId } : null).catch(() => {});
  });

  onSessionEnd((keepsWords) => {
    reading = undefined;
    isRead = false;
    isLeft = keepsWords;
    writer = undefined;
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
