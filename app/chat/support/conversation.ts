import type { PickedFile } from '../../core/files/filePickers';
import type { SupportChannel } from '../../core/store';
import { sameId } from '../../core/store';
import { getUsableFile, type UsableFile } from './files';
import type { PortalFile, PortalMessage, PortalPage } from './records';

// The rules by which the messages of a support chat come together: pages of its history, what is pushed
// meanwhile, and what the user sends. These cross in any order, and each message stands there once.

/** A line whose chat is open, and whose user is known there: else nobody could tell the own messages. */
export type Line = SupportChannel & { livechat_id: number; livechat_user_id: number };

export interface SupportMessage {
  /** Below 0 until the portal has given it one. */
  id: number;
  author_id: number;
  text: string;
  date: string;
  file?: UsableFile | { name: string; type: string; preview: string };
  /** It was sent with a file that cannot be read. */
  isFileLost?: boolean;
  /** Of the user's own, as long as the portal has not confirmed it. */
  unsent?: Unsent;
}

interface Unsent {
  state: 'sending' | 'failed';
  /** The newest stored message when it was first sent: its stored copy is newer. */
  after: number;
  /** Its answer was lost, so the portal may have it all the same. */
  isInDoubt?: boolean;
  picked?: PickedFile;
}

/** Newest first. */
export type Messages = readonly SupportMessage[];

/** The support line that a screen was opened for. */
export const lineOf = (
  lines: SupportChannel[],
  { service_id }: { service_id?: number; app_specific?: boolean },
): SupportChannel | undefined =>
  lines.find((line) =>
    service_id === undefined ? line.app_specific : sameId(service_id, line.service_id),
  );

/** Whether both are the same chat of the same visitor. */
export const isSameLine = (one: Line, other: Line) =>
  sameId(one.livechat_id, other.livechat_id) &&
  sameId(one.livechat_user_id, other.livechat_user_id) &&
  one.hash === other.hash;

/** Odd files must not keep anybody from the chat. */
export function usableFile(file: PortalFile | undefined, line: Line): UsableFile | undefined {
  try {
    return file && getUsableFile(file, line.livechat_user_id, line.hash);
  } catch {
    return undefined;
  }
}

export function toMessage(
  { id, author_id, text, date, params }: PortalMessage,
  files: PortalFile[],
  line: Line,
): SupportMessage {
  const fileId = params?.FILE_ID?.[0];
  const file =
    fileId === undefined
      ? undefined
      : usableFile(
          files.find((one) => sameId(one.id, fileId)),
          line,
        );
  return {
    id: Number(id),
    author_id: Number(author_id),
    text: text ?? '',
    date,
    ...(file && { file }),
    ...(fileId !== undefined && !file && { isFileLost: true }),
  };
}

export const messagesOf = ({ messages, files }: PortalPage, line: Line) =>
  messages.map((message) => toMessage(message, files, line));

/** What the portal has not confirmed stays at the newest end, in the order of writing. */
const arrange = (messages: Messages): Messages =>
  [...messages].sort((a, b) =>
    a.id < 0 && b.id < 0 ? a.id - b.id : a.id < 0 ? -1 : b.id < 0 ? 1 : b.id - a.id,
  );

const isStored = ({ id }: SupportMessage) => id > 0;

export const newestId = (messages: Messages) => messages.find(isStored)?.id ?? 0;
export const oldestId = (messages: Messages) => messages.findLast(isStored)?.id ?? 0;

/** Line breaks come back as tags, and spaces not always as they were. */
const bare = (text: string) => text.replace(/\s|\[BR\]/g, '');

/** The portal tells files of one name apart: "notes.pdf", "notes (1).pdf". */
const isNamed = (copy = '', name = '') =>
  copy.replace(/ ?\(\d+\)(?=\.\w+$|$)/, '') === name || copy === name;

const isCopyOf = (copy: SupportMessage, { unsent, file, text }: SupportMessage) =>
  unsent !== undefined &&
  copy.id > unsent.after &&
  (file ? isNamed(copy.file?.name, file.name) : !copy.file && bare(copy.text) === bare(text));

/**
 * Adds what the portal holds or pushes. A copy of an own message whose answer was lost takes that one's
 * place. While an answer is still to come, it alone tells which copy is its own.
 */
export function addStored(messages: Messages, stored: Messages, userId: number): Messages {
  let all = messages;
  for (const copy of [...stored].sort((a, b) => a.id - b.id)) {
    if (all.some(({ id }) => id === copy.id)) continue;
    const likely = sameId(copy.author_id, userId)
      ? all.filter((message) => isCopyOf(copy, message))
      : [];
    if (likely.some(({ unsent }) => unsent?.state === 'sending' && !unsent.isInDoubt)) continue;
    const original = likely.findLast(({ unsent }) => unsent?.isInDoubt);
    all = [copy, ...all.filter((message) => message !== original)];
  }
  return all === messages ? messages : arrange(all);
}

/**
 * Takes in the newest page after a gap. Where it does not reach back to what was heard before, others
 * lie between: then the older messages go, and come back in order as the user scrolls to them.
 */
export function catchUp(
  messages: Messages,
  page: Messages,
  heard: number,
  userId: number,
): { messages: Messages; hasGap: boolean } {
  const oldest = oldestId(arrange(page));
  const hasGap = oldest > heard && messages.some(({ id }) => id > 0 && id < oldest);
  const joined = hasGap ? messages.filter(({ id }) => id < 0 || id >= oldest) : messages;
  return { messages: addStored(joined, page, userId), hasGap };
}

/** The answer to a send has come: the stored message takes the place of the temporary one. */
export const confirm = (
  messages: Messages,
  temporaryId: number,
  stored: SupportMessage,
): Messages =>
  arrange([stored, ...messages.filter(({ id }) => id !== temporaryId && id !== stored.id)]);

/** Shows what the user sends, in place of an earlier try. */
export const addUnsent = (
  messages: Messages,
  message: SupportMessage,
  earlier?: SupportMessage,
): Messages => arrange([message, ...messages.filter((other) => other !== earlier)]);

export const changeUnsent = (
  messages: Messages,
  temporaryId: number,
  change: Partial<Unsent>,
): Messages =>
  messages.map((message) =>
    message.id === temporaryId && message.unsent
      ? { ...message, unsent: { ...message.unsent, ...change } }
      : message,
  );

/** A file is ready, or has changed. */
export const replaceFile = (messages: Messages, file: UsableFile): Messages =>
  messages.map((message) =>
    message.file && 'id' in message.file && sameId(file.id, message.file.id)
      ? { ...message, file }
      : message,
  );
