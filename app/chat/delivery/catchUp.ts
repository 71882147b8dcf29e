import { MINUTE } from '../../core/dates/dates';
import { sendEvent } from '../../core/diagnostics/sendEvent';
import { oneAtATime } from '../../core/flow/oneAtATime';
import { retry } from '../../core/flow/retry';
import { orNothing } from '../../core/flow/within';
import { type ChatMessage, chatActions, followSession, sameId, store } from '../../core/store';
import { updateMessages } from '../api';
import { setChats } from '../bootstrap';
import { MESSAGE_DELETE_LIMIT_MS } from '../messageRules';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';
import { markUnread } from '../socket/receipts';
import { socket } from '../socket/socket';
import { rememberGap, serverTime, takeGap } from './gap';
import { confirmStored, sendWaiting } from './outbox';
import { getDelivery, setDelivery } from './state';

/**
 * What was taken back meanwhile may be as old as that. It also covers messages of one moment, which may
 * reach the server's list a little out of order.
 */
const MARGIN_MS = MESSAGE_DELETE_LIMIT_MS + MINUTE;
/** On a dead network a request may never end. */
const PATIENCE_MS = 60_000;
/** The chats as a whole are large. A start has just read them, and has better things to do. */
const REST_MS = 5000;

/**
 * Asks for the messages that came while the connection was down, then sends what the server lacks, and
 * looks at what else has changed. A failure is repeated: until then rooms lack messages without any
 * sign of it.
 */
export const catchUp = oneAtATime((isDueAgain) =>
  catchUpOnce(isDueAgain).catch((error) => sendEvent('CHAT-CATCH-UP', error)),
);

const again = retry(() => catchUp(), 2000, 30_000);
export const stopCatchingUp = again.stop;

async function catchUpOnce(isDueAgain: () => boolean): Promise<void> {
  const goesOn = followSession();
  const since = takeGap();
  const isTold = socket.connected;
  const askedAt = serverTime(Date.now());
  const from = since && new Date(since.getTime() - MARGIN_MS);
  const messages = await orNothing(PATIENCE_MS, updateMessages(from));
  if (!goesOn()) return;
  if (!messages) {
    rememberGap(since);
    if (socket.connected) again.later();
    return;
  }
  again.stop();
  merge(messages);
  // Without a connection nobody tells what comes after the answer, even if there is one by now.
  if (!isTold) rememberGap(askedAt);
  // A new connection catches up again.
  if (isDueAgain() || !socket.connected) return;
  sendWaiting();
  const { isBehind, loadedAt = 0 } = getDelivery();
  clearTimeout(loading);
  if (!isBehind) return;
  const isFresh = Math.abs(Date.now() - loadedAt) < REST_MS;
  loading = setTimeout(() => void loadAgain(), isFresh ? REST_MS : 0);
}

function merge(messages: ChatMessage[]): void {
  if (messages.length === 0) return;
  const { user } = store.getState();
  const own = confirmStored(messages);
  const news = messages.filter(
    ({ id, room_id, user_id, read, visible }) =>
      visible &&
      !sameId(user_id, user?.id) &&
      !own.has(id) &&
      !read?.[String(user?.id)] &&
      roomOf(room_id) &&
      !messagesOf(room_id).some((held) => sameId(held.id, id)),
  );
  store.dispatch(chatActions.addSkippedMessages(messages));
  news.forEach(markUnread);
  for (const { id, room_id, visible } of messages) {
    if (!visible) store.dispatch(chatActions.clearUnread(room_id, [id]));
  }
  // Somebody has opened a room with the user meanwhile.
  if (messages.some(({ room_id }) => !roomOf(room_id))) setDelivery({ isBehind: true });
}

let loading: ReturnType<typeof setTimeout> | undefined;

/** Only the chats as a whole tell of receipts, reactions, presence, closed rooms and renewed plans. */
const loadAgain = oneAtATime(async () => {
  if (!socket.connected) return;
  const goesOn = followSession();
  setDelivery({ isBehind: false });
  await setChats().catch(() => {
    if (!goesOn()) return;
    setDelivery({ isBehind: true });
    if (socket.connected) again.later();
  });
});
