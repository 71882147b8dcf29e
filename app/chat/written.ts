import { STORAGE } from '../core/config/constants/storage';
import { storage } from '../core/platform/storage';
import { onSessionEnd } from '../core/session/endSession';
import { type ChatMessage, type QuotedMessage, store } from '../core/store';
import type { PickedFile } from '../ui/filePickers';
import type { StoredAttachment } from './api';

/** What stands in the composer of a room. */
export interface Draft {
  text?: string;
  replyTo?: QuotedMessage;
}

/** A message on its way to the server. */
export interface Parcel {
  /** As its room shows it, with a temporary id. */
  message: ChatMessage;
  file?: PickedFile;
  /** The server's word for the file, once it is uploaded. */
  attachment?: StoredAttachment;
  state: 'uploading' | 'failed' | 'sent';
  /** The connection that it left by last; none while it waits for its first. */
  connection?: string;
  /** By how many connections it has left. */
  tries: number;
  /** The newest message that the room had when it left: its stored copy is newer. */
  newest: number;
  /** When it left, as `serverTime` tells it. */
  since: number;
}

interface Written {
  /** By room. */
  drafts: Record<string, Draft>;
  /** In the order of writing. */
  parcels: Parcel[];
}

const nothing: Written = { drafts: {}, parcels: [] };
let written = nothing;
/** Stands from the start of a session to its end. */
let restored: Promise<void> | undefined;

/** What the user wrote and the server does not have yet. */
export const getWritten = () => written;

/** Changes it, also on the phone's disk: the app may be closed or killed at any moment. */
export function setWritten(change: Partial<Written>): void {
  if (!restored) return;
  written = { ...written, ...change };
  void save();
}

/** Brings back what an earlier run of the same session left. */
export function restoreWritten(): Promise<void> {
  restored ??= restore();
  return restored;
}

async function restore(): Promise<void> {
  const { session } = store.getState();
  const saved = await storage
    .get<Written & { userId?: number }>(STORAGE.chatWritten)
    .catch(() => null);
  const { user, session: current } = store.getState();
  // After a restart the user is not known yet, but the session is still the one that left this.
  const isOwn = current === session && (!user || user.id === saved?.userId);
  if (!saved || !isOwn) return;
  const drafts = { ...saved.drafts };
  const isWhole = ({ message, attachment }: Parcel) => !message.attachment || attachment;
  for (const parcel of saved.parcels) {
    const { room_id, content, parent } = parcel.message;
    if (isWhole(parcel) || !content) continue;
    // Its file was not uploaded and may be gone by now. The words go back to where they were written.
    const { text, replyTo = parent ?? undefined } = drafts[room_id] ?? {};
    drafts[room_id] = { text: text ? `${content}\n${text}` : content, replyTo };
  }
  written = { drafts, parcels: saved.parcels.filter(isWhole) };
}

let isSaving = false;
let isChanged = false;

/** One write at a time, always of the latest: typing is quicker than some disks. */
async function save(): Promise<void> {
  isChanged = true;
  if (isSaving) return;
  isSaving = true;
  while (isChanged) {
    isChanged = false;
    const parcels = written.parcels.map(({ file, ...parcel }) => parcel);
    const entry = { ...written, parcels, userId: store.getState().user?.id };
    await storage.set(STORAGE.chatWritten, restored === undefined ? null : entry).catch(() => {});
  }
  isSaving = false;
}

onSessionEnd(() => {
  restored = undefined;
  written = nothing;
  // A write that is under way may end after the store was cleared.
  if (isSaving) isChanged = true;
});
