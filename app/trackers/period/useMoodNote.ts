import { useIsMutating, useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { alert } from '../../core/platform/alert';
import { oneAtATime } from '../../core/platform/oneAtATime';
import { signal } from '../../core/platform/signal';
import { storage } from '../../core/platform/storage';
import { onSessionEnd } from '../../core/session/endSession';
import { useChange } from '../../ui/useChange';
import { notesKey } from './api';
import { storeNote } from './storeNote';

// What the user writes is kept on the phone until the server has it: a call, a slip of the thumb or an
// app that the system ends must not take somebody's words along.

const KEY = 'period-note';
const changes = signal();
/** Nothing until it was read from the phone, or written. */
let draft: string | undefined;

const keep = oneAtATime(() => storage.set(KEY, draft ?? null).catch(() => {}));

function write(text: string): void {
  draft = text;
  changes.tell();
  void keep();
}

async function restore(): Promise<void> {
  const kept = await storage.get<string>(KEY).catch(() => null);
  draft ??= kept ?? undefined;
  changes.tell();
}

onSessionEnd(() => {
  draft = undefined;
  // A write that is under way may end after the store was cleared.
  return keep();
});

/** The note on the user's mood: its text, and what stores it. */
export function useMoodNote() {
  const cache = useQueryClient();
  const text = useSyncExternalStore(changes.on, () => draft ?? '');
  useEffect(() => void restore(), []);

  const { mutate } = useChange({
    mutationKey: notesKey,
    mutationFn: storeNote,
    onSuccess: (_, sent) => {
      // What was typed since then is still to be saved.
      if (draft === sent) write('');
      alert('Success', 'Note saved successfully');
      void cache.invalidateQueries({ queryKey: notesKey });
    },
    onError: ({ message }) => alert('Error', message),
  });
  return {
    text,
    write,
    handleSaveNote: () => {
      if (text.trim()) mutate(text);
    },
    // Also when the screen was left meanwhile and opened again.
    isSaving: useIsMutating({ mutationKey: notesKey }) > 0,
  };
}
