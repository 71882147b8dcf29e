import { useEffect, useSyncExternalStore } from 'react';
import { emitter } from '../flow/emitter';
import { keptWords } from './keptWords';

export interface KeptDrafts<Draft> {
  /** Null when there is none; nothing while it is still being read from the phone. */
  of(name: string | number): Draft | null | undefined;
  /** Of all that are there. */
  names(): string[];
  /** Null takes it away. */
  change(name: string | number, draft: Draft | null): void;
  /** Brings back what an earlier run of the app has left. */
  restore(): Promise<void>;
  subscribe(listener: () => void): () => void;
}

/**
 * Persisted drafts: what the user is writing and the server does not have yet, by what it belongs to.
 * `holdsWords` says which of them the user would miss.
 */
export function keptDrafts<Draft>(
  name: string,
  holdsWords: (draft: Draft) => boolean = Boolean,
): KeptDrafts<Draft> {
  const changes = emitter();
  let drafts: Record<string, Draft | null> = {};
  let isRead = false;

  const kept = keptWords<{ drafts: typeof drafts }>(name, {
    content: () => ({
      drafts: Object.fromEntries(Object.entries(drafts).filter(([, draft]) => draft !== null)),
      hasWords: Object.values(drafts).some((draft) => draft !== null && holdsWords(draft)),
    }),
    onRead(earlier) {
      isRead = true;
      drafts = { ...earlier?.drafts, ...drafts };
      changes.tell();
    },
    forget() {
      isRead = false;
      drafts = {};
    },
  });

  return {
    of: (name) => drafts[name] ?? (isRead ? null : undefined),
    names: () => Object.keys(drafts).filter((name) => drafts[name]),
    change(name, draft) {
      drafts = { ...drafts, [name]: draft };
      changes.tell();
      void kept.save();
    },
    restore: kept.restore,
    subscribe: changes.on,
  };
}

/** A draft for the screen that it is written on. */
export function useDraft<Draft>(drafts: KeptDrafts<Draft>, name: string | number) {
  useEffect(() => void drafts.restore(), [drafts]);
  return useSyncExternalStore(drafts.subscribe, () => drafts.of(name));
}
