import { useEffect, useSyncExternalStore } from 'react';
import { oneAtATime } from '../core/platform/oneAtATime';
import { signal } from '../core/platform/signal';
import { storage } from '../core/platform/storage';
import { onSessionEnd } from '../core/session/endSession';

const KEY = 'drafts';
const changes = signal();
let drafts: Record<string, string | undefined> = {};

let restored: Promise<void> | undefined;
function restore(): Promise<void> {
  restored ??= storage
    .get<typeof drafts>(KEY)
    .catch(() => null)
    .then((kept) => {
      drafts = { ...kept, ...drafts };
      changes.tell();
    });
  return restored;
}

const keep = oneAtATime(async () => {
  await restore();
  await storage.set(KEY, drafts).catch(() => {});
});

function write(about: string, text: string | undefined): void {
  drafts = { ...drafts, [about]: text };
  changes.tell();
  void keep();
}

onSessionEnd(async () => {
  await restore();
  drafts = {};
  // A write that is under way may end after the store was cleared.
  await keep();
});

/**
 * What somebody writes about something. The phone keeps it until it is discarded, which is when the
 * server has it: a slip of the thumb, a call or a lost connection must not take the words along.
 */
export function useDraft(about: string) {
  useEffect(() => void restore(), []);
  return {
    /** Nothing as long as nothing was written. */
    text: useSyncExternalStore(changes.on, () => drafts[about]),
    write: (text: string) => write(about, text),
    discard: () => write(about, undefined),
  };
}
