import { useSyncExternalStore } from 'react';
import { signal } from '../../core/platform/signal';
import {
  type ChatMessage,
  chatActions,
  isPending,
  type OwnChatMessage,
  sameId,
  store,
} from '../../core/store';
import type { PickedFile } from '../../ui/filePickers';
import { showSnackbar } from '../../ui/snackbar';
import { uploadFile } from '../api';
import { attachmentOf } from '../messageRules';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';
import { getWritten, type Parcel, setWritten } from '../written';
import { rememberGap, serverTime } from './gap';
import { socket } from './socket';

/** What left by so many connections without ever being confirmed is refused, not lost. */
const MOST_TRIES = 5;

const changes = signal();

function change(parcel: Parcel, part: Partial<Parcel>): void {
  Object.assign(parcel, part);
  setWritten({});
  changes.tell();
}

const drop = (parcel: Parcel) =>
  setWritten({ parcels: getWritten().parcels.filter((other) => other !== parcel) });

/** The server has it, as this copy. The same words written again have a copy of their own. */
function settle(parcel: Parcel, copy: ChatMessage): void {
  const { parcels } = getWritten();
  for (const later of parcels.slice(parcels.indexOf(parcel) + 1)) {
    if (isIn(later, copy.room_id)) later.newest = Math.max(later.newest, Number(copy.id));
  }
  drop(parcel);
}

const isIn = ({ message }: Parcel, roomId: number) => sameId(message.room_id, roomId);

const waiting = (roomId: number, tempId: number) =>
  getWritten().parcels.find((parcel) => sameId(parcel.message.id, tempId) && isIn(parcel, roomId));

/**
 * Shows a message in its room and sends it. It is kept until the server's echo: what leaves just
 * before the connection breaks arrives nowhere, and nobody tells.
 */
export function post(message: ChatMessage, file?: PickedFile): void {
  store.dispatch(chatActions.setChatMessage(message));
  const parcel: Parcel = { message, file, state: 'uploading', tries: 0, newest: 0, since: 0 };
  setWritten({ parcels: [...getWritten().parcels, parcel] });
  void forward(parcel);
}

async function forward(parcel: Parcel): Promise<void> {
  const { file, message } = parcel;
  // The next user must not send what the last one wrote, nor be told of it.
  const isOver = () => !getWritten().parcels.includes(parcel);
  if (file && !parcel.attachment) {
    change(parcel, { state: 'uploading' });
    try {
      const attachment = await uploadFile(file);
      const text = typeof attachment === 'string' ? attachment : JSON.stringify(attachment);
      if (isOver()) return;
      change(parcel, { attachment, message: { ...message, attachment: text } });
    } catch {
      if (isOver()) return;
      change(parcel, { state: 'failed' });
      return showSnackbar('Message fail to send', { tone: 'error' });
    }
  }
  emit(parcel);
}

function emit(parcel: Parcel): void {
  const { message, attachment, tries } = parcel;
  const { id, room_id, user_id, content, parent } = message;
  const leaves = socket.connected && !isHeld;
  change(parcel, {
    state: 'sent',
    newest: Number(messagesOf(room_id).find((one) => !isPending(one))?.id ?? 0),
    since: serverTime(Date.now()),
    ...(leaves && { connection: socket.id, tries: tries + 1 }),
  });
  if (!leaves) return;
  socket.emit('message', {
    id,
    room_id,
    content,
    parent_id: parent?.id,
    attachment,
    // Only a message of the system names its author.
    user_id: Number(user_id) === 0 ? 0 : undefined,
  });
}

/** Uploads and sends a message that has failed. */
export function tryAgain({ room_id, id }: ChatMessage): void {
  const parcel = waiting(room_id, id);
  if (parcel?.state === 'failed') void forward(parcel);
}

/** The server's echo has come. */
export function confirm(echo: OwnChatMessage): void {
  const parcel = waiting(echo.room_id, echo.tempId);
  if (parcel) settle(parcel, echo);
}

const isCopy = (stored: ChatMessage, parcel: Parcel) => {
  const { state, newest, message } = parcel;
  return (
    state === 'sent' &&
    Number(stored.id) > newest &&
    isIn(parcel, stored.room_id) &&
    sameId(stored.user_id, message.user_id) &&
    (stored.content || '') === message.content &&
    sameId(stored.parent?.id ?? 0, message.parent?.id ?? 0) &&
    attachmentOf(stored)?.url === attachmentOf(message)?.url
  );
};

/**
 * Confirms what turns out to be stored though its echo was lost with the connection. Each copy
 * settles one message, so that the same words sent twice stay two. Gives the ids of the copies.
 */
export function confirmStored(messages: ChatMessage[]): Set<number> {
  const confirmed = new Set<number>();
  if (getWritten().parcels.length === 0) return confirmed;
  // In the order of writing.
  for (const stored of [...messages].sort((a, b) => Number(a.id) - Number(b.id))) {
    const parcel = getWritten().parcels.find((one) => isCopy(stored, one));
    if (!parcel) continue;
    settle(parcel, stored);
    confirmed.add(stored.id);
    store.dispatch(chatActions.setChatOwnMessage({ ...stored, tempId: parcel.message.id }));
  }
  return confirmed;
}

/** Whether nobody knows yet if the server has it. */
const isUncertain = ({ state, connection }: Parcel) =>
  state === 'sent' && connection !== undefined && connection !== socket.id;

let isHeld = false;

/** While the phone catches up, new messages wait behind those that may have been lost. */
export function holdNew(): void {
  isHeld = getWritten().parcels.some(isUncertain);
}

/**
 * Sends what waits, in the order of writing. What left by an earlier connection goes again only when
 * the phone has caught up, since then the server lacks it.
 */
export function sendWaiting(hasCaughtUp: boolean): void {
  isHeld = false;
  if (!socket.connected) return;
  for (const parcel of getWritten().parcels) {
    if (parcel.state !== 'sent' || parcel.connection === socket.id) continue;
    if (isUncertain(parcel) && !hasCaughtUp) continue;
    const room = roomOf(parcel.message.room_id);
    if (!room) drop(parcel);
    else if (room.locked || parcel.tries >= MOST_TRIES) change(parcel, { state: 'failed' });
    else emit(parcel);
  }
}

/** After a restart: what was on its way stands in its room again, and the server is asked about it. */
export function showWaiting(): void {
  for (const { message, state, since } of getWritten().parcels) {
    store.dispatch(chatActions.setChatMessage(message));
    if (state === 'sent') rememberGap(since);
  }
}

/** Whether a pending message waits for the user to try again. */
export const useIsFailed = ({ room_id, id }: ChatMessage) =>
  useSyncExternalStore(changes.on, () => waiting(room_id, id)?.state === 'failed');
