import { keptDrafts } from '../../core/session/keptDrafts';
import type { Messages, SupportMessage } from './conversation';

/** What stands in the field of a support chat, by the chat's id. */
export const typedTexts = keptDrafts<string>('support');
/** The texts on their way. Those that an earlier run of the app left may have arrived. */
const unsentTexts = keptDrafts<SupportMessage[]>('support-unsent');

/** Gives what an earlier run of the app has not sent. */
export async function restoreTexts(chat: number): Promise<SupportMessage[]> {
  await Promise.all([unsentTexts.restore(), typedTexts.restore()]);
  return unsentTexts.of(chat) ?? [];
}

/** After a failure the words stand in the field again, unless others do. */
export function fillField(chat: number, text: string): void {
  if (text && !typedTexts.of(chat)) typedTexts.change(chat, text);
}
/** Once they are on their way they must not. */
export function clearField(chat: number, text: string): void {
  if (text && typedTexts.of(chat)?.trim() === text) typedTexts.change(chat, null);
}

/** What was on its way when its chat ended. Nobody knows whether it has arrived. */
export const interrupted = (messages: Messages): SupportMessage[] =>
  messages.flatMap(({ unsent, ...message }) =>
    unsent ? [{ ...message, unsent: { ...unsent, state: 'failed', isInDoubt: true } }] : [],
  );

/** Keeps on the phone what is not sent yet, whenever that has changed. */
export function keepUnsent(chat: number, before: Messages, now: Messages): void {
  if (now === before) return;
  const waiting = now.filter(({ unsent }) => unsent);
  const waited = before.filter(({ unsent }) => unsent);
  if (waiting.length === waited.length && waiting.every((one, i) => one === waited[i])) return;
  // A file may be gone when the app runs again.
  const texts = interrupted(waiting).filter(({ file }) => !file);
  unsentTexts.change(chat, texts.length > 0 ? texts : null);
}
