import { useEffect, useSyncExternalStore } from 'react';
import { oneAtATime } from '../platform/oneAtATime';
import { signal } from '../platform/signal';
import { storage } from '../platform/storage';
import { store } from '../store';
import { onSessionEnd, WRITTEN, type Written } from './endSession';

export interface KeptDrafts<Draft> {
  /** Null when there is none; nothing while it is still being read from the phone. */
  of(name: string | number): Draft | null | undefined;
  /** Null takes it away. */
  change(name: string | number, draft: Draft | null): void;
  /** Brings back what an earlier run of the app has left. */
  restore(): Promise<void>;
  subscribe(listener: () => void): () => void;
}

/**
 * What the user is writing and the server does not have yet, by what it belongs to. It is kept on the
 * phone's disk until it is taken away: a call, a slip of the thumb or an app that the system ends must
 * not take somebody's words along. It ends when the user signs out. When the server ends the session, it
 * waits until the same user is back.
 */
export function keptDrafts<Draft>(name: string): KeptDrafts<Draft> {
  const key = WRITTEN + name;
  const changes = signal();
  let drafts: Record<string, Draft | null> = {};
  let reading: Promise<void> | undefined;
  let isRead = false;
  /** What lies on the disk waits for its writer. */
  let isLeft = false;

  function restore(): Promise<void> {
    if (reading) return reading;
    const own = storage
      .get<Written & { drafts: typeof drafts }>(key)
      .catch(() => null)
      .then((kept) => {
        // Somebody else may be signed in by now.
        if (reading !== own) return;
        isRead = true;
        drafts = { ...kept?.drafts, ...drafts };
        changes.tell();
      });
    reading = own;
    return own;
  }

  /** One write at a time, always of the latest: typing is quicker than some disks. */
  const keep = oneAtATime(async () => {
    if (!isRead && isLeft) return;
    const written = Object.entries(drafts).filter(([, draft]) => draft !== null);
    const entry = { userId: store.getState().user?.id, drafts: Object.fromEntries(written) };
    await storage.set(key, entry).catch(() => {});
  });

  onSessionEnd((keepsWords) => {
    reading = undefined;
    isRead = false;
    isLeft = keepsWords;
    drafts = {};
    // A write that is under way may end after the store was cleared.
    return keep();
  });

  return {
    of: (name) => drafts[name] ?? (isRead ? null : undefined),
    change(name, draft) {
      drafts = { ...drafts, [name]: draft };
      changes.tell();
      // Else it would take the place of those that were not read yet.
      void restore().then(keep);
    },
    restore,
    subscribe: changes.on,
  };
}

/** A draft for the screen that it is written on. */
export function useDraft<Draft>(drafts: KeptDrafts<Draft>, name: string | number) {
  useEffect(() => void drafts.restore(), [drafts]);
  return useSyncExternalStore(drafts.subscribe, () => drafts.of(name));
}
