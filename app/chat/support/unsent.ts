import { fileAt } from '../../core/files/filePickers';
import { showFailure } from '../../core/platform/snackbar';
import { keptDrafts } from '../../core/session/keptDrafts';
import type { Messages, SupportMessage } from './conversation';

/** What stands in the field of a support chat, by the chat's id. */
export const typedTexts = keptDrafts<string>('support');
/** What is on its way. That which an earlier run of the app left may have arrived. */
const unsentMessages = keptDrafts<SupportMessage[]>('support-unsent');

/** Gives what an earlier run of the app has not sent. */
export async function restoreUnsent(chat: number): Promise<SupportMessage[]> {
  await Promise.all([unsentMessages.restore(), typedTexts.restore()]);
  const left = unsentMessages.of(chat) ?? [];
  const found = (await Promise.all(left.map(reopen))).filter((message) => message !== undefined);
  if (found.length < left.length) keep(chat, found);
  return found;
}

/** The system may have cleared away a file since. */
async function reopen(message: SupportMessage): Promise<SupportMessage | undefined> {
  const { file, unsent } = message;
  if (!file || !unsent) return message;
  const { name, type, preview: uri } = file;
  try {
    return { ...message, unsent: { ...unsent, picked: await fileAt({ name, type, uri }) } };
  } catch {
    showFailure(`"${name}" may not have been sent to support`);
    return undefined;
  }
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

function keep(chat: number, messages: SupportMessage[]): void {
  // Of a file only the address.
  const kept = messages.map(({ unsent, ...message }) => ({
    ...message,
    unsent: unsent && { ...unsent, picked: undefined },
  }));
  unsentMessages.change(chat, kept.length > 0 ? kept : null);
}

/** Keeps on the phone what is not sent yet, whenever that has changed. */
export function keepUnsent(chat: number, before: Messages, now: Messages): void {
  if (now === before) return;
  const waiting = now.filter(({ unsent }) => unsent);
  const waited = before.filter(({ unsent }) => unsent);
  if (waiting.length === waited.length && waiting.every((one, i) => one === waited[i])) return;
  keep(chat, interrupted(waiting));
}
