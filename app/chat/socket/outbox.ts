import { useSyncExternalStore } from 'react';
import { safeParse } from '../../core/links/richText';
import { type ChatMessage, chatActions, isPending, store } from '../../core/store';
import type { PickedFile } from '../../ui/filePickers';
import { showSnackbar } from '../../ui/snackbar';
import { type StoredAttachment, uploadFile } from '../api';
import { messagesOf } from '../messagesOf';
import { socket } from './socket';

/** A "message" event as the server takes it. */
export interface OutgoingMessage {
  /** The id of the temporary message; the server's echo names it as `tempId`. */
  id: number;
  room_id: number;
  content: string;
  /** 0 for a message of the system, as a canned response is. */
  user_id?: 0;
  parent_id?: number;
  attachment?: StoredAttachment;
}

interface Parcel {
  message: OutgoingMessage;
  file?: PickedFile;
  state: 'uploading' | 'failed' | 'sent';
  /** The connection that it left by; none while it waits for one. */
  connection?: string;
  /** The newest message that the room had when it left: its stored copy is newer. */
  newest: number;
}

/** What the server has not confirmed, in the order of writing. Only this run of the app knows it. */
let parcels: Parcel[] = [];
const readers = new Set<() => void>();
const tell = () => {
  for (const read of readers) read();
};

const waiting = (roomId: number, tempId: number) =>
  parcels.find(
    ({ message }) => message.id === Number(tempId) && message.room_id === Number(roomId),
  );

const drop = (parcel: Parcel) => {
  parcels = parcels.filter((other) => other !== parcel);
};

/**
 * Sends a message that its room shows already, and keeps it until the server's echo: what leaves just
 * before the connection breaks arrives nowhere, and nobody tells.
 */
export function post(message: OutgoingMessage, file?: PickedFile): void {
  const parcel: Parcel = { message, file, state: 'uploading', newest: 0 };
  parcels = [...parcels, parcel];
  void forward(parcel);
}

async function forward(parcel: Parcel): Promise<void> {
  const { file, message } = parcel;
  if (file && !message.attachment) {
    parcel.state = 'uploading';
    tell();
    try {
      message.attachment = await uploadFile(file);
    } catch {
      // Whoever signed out meanwhile is not told any more.
      if (!parcels.includes(parcel)) return;
      parcel.state = 'failed';
      tell();
      return showSnackbar('Message fail to send', { tone: 'error' });
    }
  }
  // The next user must not send what the last one wrote.
  if (parcels.includes(parcel)) emit(parcel);
}

function emit(parcel: Parcel): void {
  const { message } = parcel;
  parcel.state = 'sent';
  parcel.newest = Number(messagesOf(message.room_id).find((one) => !isPending(one))?.id ?? 0);
  // Without a connection it waits for the catch-up, which tells what the server has.
  if (!socket.connected) return;
  parcel.connection = socket.id;
  socket.emit('message', message);
}

/** Uploads and sends a message whose upload failed. */
export function tryAgain({ room_id, id }: ChatMessage): void {
  const parcel = waiting(room_id, id);
  if (parcel?.state === 'failed') void forward(parcel);
}

/** The server's echo has come. */
export function confirm(roomId: number, tempId: number): void {
  const parcel = waiting(roomId, tempId);
  if (parcel) drop(parcel);
}

const addressOf = (attachment: unknown) => {
  const record = typeof attachment === 'string' ? safeParse(attachment) : attachment;
  return (record as { url?: string } | null | undefined)?.url;
};

const isCopy = (stored: ChatMessage, { state, newest, message }: Parcel) =>
  state === 'sent' &&
  Number(stored.id) > newest &&
  Number(stored.room_id) === message.room_id &&
  Number(stored.user_id) === (message.user_id ?? Number(store.getState().user?.id)) &&
  stored.content === message.content &&
  Number(stored.parent?.id ?? 0) === Number(message.parent_id ?? 0) &&
  addressOf(stored.attachment) === addressOf(message.attachment);

/**
 * Confirms what turns out to be stored though its echo was lost with the connection. Gives the ids of
 * those messages.
 */
export function confirmStored(messages: ChatMessage[]): Set<number> {
  const confirmed = new Set<number>();
  if (parcels.length === 0) return confirmed;
  for (const stored of messages) {
    const parcel = parcels.find((one) => isCopy(stored, one));
    if (!parcel) continue;
    drop(parcel);
    confirmed.add(stored.id);
    store.dispatch(chatActions.setChatOwnMessage({ ...stored, tempId: parcel.message.id }));
  }
  return confirmed;
}

/** Once the phone has caught up, what is still unconfirmed was lost with an earlier connection. */
export function sendAgain(): void {
  for (const parcel of parcels) {
    if (parcel.state === 'sent' && parcel.connection !== socket.id) emit(parcel);
  }
}

export function forgetUnsent(): void {
  parcels = [];
}

/** Whether a pending message waits for the user to try again. */
export const useIsFailed = ({ room_id, id }: ChatMessage) =>
  useSyncExternalStore(subscribe, () => waiting(room_id, id)?.state === 'failed');

function subscribe(read: () => void) {
  readers.add(read);
  return () => {
    readers.delete(read);
  };
}
