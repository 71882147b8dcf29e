import { useSyncExternalStore } from 'react';
import type { PickedFile } from '../../core/files/filePickers';
import { emitter } from '../../core/flow/emitter';
import { ConnectivityError } from '../../core/http/errors';
import {
  type ChatMessage,
  type ChatRoom,
  chatActions,
  isPending,
  type OwnChatMessage,
  sameId,
  store,
} from '../../core/store';
import { showFailure } from '../../ui/snackbar';
import { type StoredAttachment, uploadFile, uploadInTurn } from '../api';
import { attachmentOf } from '../messageRules';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';
import { socket } from '../socket/socket';
import { rememberGap, serverTime } from './gap';
import { getDelivery, type Outgoing, setDelivery, setWritten } from './state';

// The user's messages on their way to the server. Each shows in its room at once, and is kept here and
// on the phone's disk until the server has it: what leaves just before a connection breaks arrives
// nowhere, and nobody tells. A message is in one of four states:
//
//   uploading   Its file goes ahead. It then waits; without its file it has failed.
//   waiting     It leaves as soon as there is a connection, behind those that may have been lost.
//   sent        It has left, or may have. The server's echo ends its way. When none comes, a new
//               connection begins; the catch-up then looks for the stored message (`confirmStored`), and
//               what the server lacks leaves again (`sendWaiting`).
//   failed      Its file, its room or five connections did not take it. The user tries again or
//               deletes it.

/** What left by so many connections without ever being confirmed is refused, not lost. */
const MOST_TRIES = 5;
/** Whatever becomes of the catch-up: to keep the order of writing is worth a few seconds, not more. */
const LONGEST_HOLD_MS = 8000;
/** A connection can live and yet bring no echo: the server refused the message, or fell over it. */
const ECHO_PATIENCE_MS = 20_000;

const changes = emitter();

const outbox = () => getDelivery().outbox;

function change(outgoing: Outgoing, part: Partial<Outgoing>): void {
  Object.assign(outgoing, part);
  setWritten({ outbox: outbox() });
  changes.tell();
}

function remove(outgoing: Outgoing): void {
  setWritten({ outbox: outbox().filter((other) => other !== outgoing) });
  changes.tell();
}

const isIn = ({ message }: Outgoing, roomId: number) => sameId(message.room_id, roomId);

const find = (roomId: number, tempId: number) =>
  outbox().find((outgoing) => sameId(outgoing.message.id, tempId) && isIn(outgoing, roomId));

/** Shows a message in its room and sends it, after its file if there is one. */
export function send(message: ChatMessage, file?: PickedFile): void {
  store.dispatch(chatActions.setChatMessage(message));
  const outgoing: Outgoing = {
    message,
    file,
    state: 'waiting',
    tries: 0,
    ...now(message),
  };
  setWritten({ outbox: [...outbox(), outgoing] });
  void begin(outgoing);
}

/** Its stored copy will be newer. */
const now = ({ room_id }: ChatMessage) => ({
  newest: Number(messagesOf(room_id).find((one) => !isPending(one))?.id ?? 0),
  leftAt: serverTime(Date.now()),
});

/**
 * A broken line ends an upload at once, while the chat may take until its next ping to notice, up to 45 s.
 * These pauses last as long together, each twice the one before.
 */
const FIRST_PAUSE_MS = 3000;
const LAST_PAUSE_MS = 8 * FIRST_PAUSE_MS;

/**
 * Begins anew only once it has ended: a file takes its time on a slow line, and a second upload would take
 * from it. It fails where the server refuses it, or where the chat's connection holds and the upload does not.
 */
async function upload(file: PickedFile, isOver: () => boolean): Promise<StoredAttachment> {
  let line: string | undefined;
  let pause = FIRST_PAUSE_MS;
  for (;;) {
    try {
      return await uploadInTurn(() => uploadFile(file));
    } catch (error) {
      if (!(error instanceof ConnectivityError)) throw error;
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (!socket.connected) await new Promise<void>((resolve) => socket.once('connect', resolve));
      if (isOver() || (socket.id === line && pause === LAST_PAUSE_MS)) throw error;
      pause = socket.id === line ? pause * 2 : FIRST_PAUSE_MS;
      line = socket.id;
    }
  }
}

async function begin(outgoing: Outgoing): Promise<void> {
  const { file, message } = outgoing;
  if (file && !outgoing.attachment) {
    // The next user must not send what the last one wrote, nor be told of it.
    const isOver = () => !outbox().includes(outgoing);
    change(outgoing, { state: 'uploading' });
    try {
      const attachment = await upload(file, isOver);
      const text = typeof attachment === 'string' ? attachment : JSON.stringify(attachment);
      if (isOver()) return;
      change(outgoing, { attachment, message: { ...message, attachment: text } });
    } catch {
      if (!isOver()) fail(outgoing);
      return;
    }
  }
  if (socket.connected && !getDelivery().isHeld) leave(outgoing);
  else change(outgoing, { state: 'waiting' });
}

/** Tells it aloud as well: its user may have left the room by now. */
function fail(outgoing: Outgoing): void {
  change(outgoing, { state: 'failed' });
  showFailure('Message fail to send');
}

const hasLeft = ({ state, tries }: Outgoing) => state === 'sent' || tries > 0;

function leave(outgoing: Outgoing): void {
  const { message, attachment, tries } = outgoing;
  const { id, room_id, user_id, content, parent } = message;
  const others = outbox().filter((other) => other !== outgoing);
  setDelivery({
    outbox: [...others.filter(hasLeft), outgoing, ...others.filter((other) => !hasLeft(other))],
  });
  change(outgoing, {
    ...(hasLeft(outgoing) ? {} : now(message)),
    state: 'sent',
    connection: socket.id,
    tries: tries + 1,
  });
  socket.emit('message', {
    id,
    room_id,
    content,
    parent_id: parent?.id,
    attachment,
    // Only a message of the system names its author.
    user_id: Number(user_id) === 0 ? 0 : undefined,
  });
  setTimeout(() => {
    const isUnanswered = outbox().includes(outgoing) && outgoing.tries === tries + 1;
    if (isUnanswered && isOnItsWay(outgoing)) socket.disconnect().connect();
  }, ECHO_PATIENCE_MS);
}

/** Sends a message that has failed once more. */
export function tryAgain({ room_id, id }: ChatMessage): void {
  const outgoing = find(room_id, id);
  if (outgoing?.state === 'failed') void begin(outgoing);
}

/** The user gives up a message that cannot be sent. Nobody else has seen it, so no trace is left. */
export function discard({ room_id, id }: ChatMessage): void {
  const outgoing = find(room_id, id);
  if (outgoing) remove(outgoing);
  store.dispatch(chatActions.setDeletedMessage({ room_id, message_id: id }));
}

/** The server's echo has come. */
export function confirm(echo: OwnChatMessage): void {
  settle(echo, find(echo.room_id, echo.tempId));
}

/**
 * The server has it, as this copy. A copy belongs to one message: no other one with the same words is
 * taken for stored because of it.
 */
function settle(copy: ChatMessage, outgoing?: Outgoing): void {
  if (outgoing) remove(outgoing);
  for (const other of outbox()) {
    if (isCopy(copy, other)) change(other, { taken: [...(other.taken ?? []), Number(copy.id)] });
  }
}

/** The server may keep a file under another address than it gave for it, but not under another name. */
const fileName = (message: ChatMessage) =>
  attachmentOf(message)
    ?.url?.replace(/[?#].*/, '')
    .replace(/.*\//, '');

const isCopy = (stored: ChatMessage, { newest, taken, message }: Outgoing) =>
  Number(stored.id) > newest &&
  !taken?.includes(Number(stored.id)) &&
  sameId(stored.room_id, message.room_id) &&
  sameId(stored.user_id, message.user_id) &&
  (stored.content || '') === message.content &&
  sameId(stored.parent?.id ?? 0, message.parent?.id ?? 0) &&
  fileName(stored) === fileName(message);

/**
 * Confirms what turns out to be stored though its echo was lost with the connection. Each copy
 * settles one message, so that the same words sent twice stay two. Gives the ids of the copies.
 */
export function confirmStored(messages: ChatMessage[], mayBe = hasLeft): Set<number> {
  const confirmed = new Set<number>();
  if (outbox().length === 0) return confirmed;
  // In the order of writing.
  for (const stored of [...messages].sort((a, b) => Number(a.id) - Number(b.id))) {
    const outgoing = outbox().find((one) => mayBe(one) && isCopy(stored, one));
    settle(stored, outgoing);
    if (!outgoing) continue;
    confirmed.add(stored.id);
    store.dispatch(chatActions.setChatOwnMessage({ ...stored, tempId: outgoing.message.id }));
  }
  return confirmed;
}

/** Its echo may still come. */
const isOnItsWay = ({ state, connection }: Outgoing) =>
  state === 'sent' && connection === socket.id && socket.connected;

/** Sent by a connection that is gone: nobody knows yet if the server has it. */
const mayBeLost = (outgoing: Outgoing) => outgoing.state === 'sent' && !isOnItsWay(outgoing);

/**
 * The server may store what an earlier connection took only now, and tells of it as of a message from
 * another phone of the user. What left by this connection has an echo of its own.
 */
export const confirmLate = (messages: ChatMessage[]) =>
  confirmStored(messages, (outgoing) => mayBeLost(outgoing) || outgoing.tries > 1);

let patience: ReturnType<typeof setTimeout> | undefined;

/**
 * There is a new connection: new messages wait behind those that may have been lost, and the catch-up
 * reaches back to when these left.
 */
export function holdNew(): void {
  const lost = outbox().filter(mayBeLost);
  for (const { leftAt } of lost) rememberGap(leftAt);
  setDelivery({ isHeld: lost.length > 0 });
  clearTimeout(patience);
  patience = setTimeout(() => sendWaiting(false), LONGEST_HOLD_MS);
}

/** Sends what waits. What may be lost goes again only when the phone has caught up and lacks it. */
export function sendWaiting(hasCaughtUp = true): void {
  if (!socket.connected) return;
  clearTimeout(patience);
  setDelivery({ isHeld: false });
  for (const outgoing of outbox()) {
    const isDue = outgoing.state === 'waiting' || (hasCaughtUp && mayBeLost(outgoing));
    if (!isDue) continue;
    const room = roomOf(outgoing.message.room_id);
    const isRefused = outgoing.state === 'sent' && outgoing.tries >= MOST_TRIES;
    if (!room || room.locked || isRefused) fail(outgoing);
    else void begin(outgoing);
  }
}

/** After a restart: what was on its way stands in its room again. */
export function showOutbox(): void {
  for (const { message } of outbox()) store.dispatch(chatActions.setChatMessage(message));
}

/** Whether a pending message waits for the user's decision. */
export const useIsFailed = ({ room_id, id }: ChatMessage) =>
  useSyncExternalStore(changes.on, () => find(room_id, id)?.state === 'failed');

/** Whether a message in a room waits for the user's decision. A closed room takes none any more. */
export const useHasFailed = ({ room_id, locked }: Pick<ChatRoom, 'room_id' | 'locked'>) =>
  useSyncExternalStore(changes.on, () =>
    outbox().some((one) => isIn(one, room_id) && (locked || one.state === 'failed')),
  );
