import { sendEvent } from '../../core/diagnostics/sendEvent';
import { within } from '../../core/platform/within';
import { type ChatMessage, chatActions, sameId, store } from '../../core/store';
import { updateMessages } from '../api';
import { setChats } from '../bootstrap';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';
import { rememberGap, serverTime, takeGap } from './gap';
import { confirmStored, holdNew, sendWaiting } from './outbox';
import { markUnread } from './receipts';
import { socket } from './socket';

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 30_000;
/** The wait after which new messages go out, whatever became of earlier ones. */
const LONGEST_HOLD_MS = 8000;
/** Messages of one moment may reach the server's list a little out of order. */
const MARGIN_MS = 60_000;
/** On a dead network a request may never end. */
const PATIENCE_MS = 60_000;

let running = false;
let isDueAgain = false;
let wait = FIRST_RETRY_MS;
let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Asks for the messages that came while the connection was down, then sends what the server lacks.
 * A failure is repeated: until then rooms lack messages without any sign of it.
 */
export async function catchUp(): Promise<void> {
  clearTimeout(retry);
  isDueAgain = running;
  if (running) return;
  running = true;
  holdNew();
  await catchUpOnce().catch((error) => {
    sendEvent('CHAT-CATCH-UP', error);
    sendWaiting(false);
  });
  running = false;
  if (isDueAgain) await catchUp();
}

async function catchUpOnce(): Promise<void> {
  const { session } = store.getState();
  const since = takeGap();
  const askedAt = serverTime(Date.now());
  const answer = await within(
    PATIENCE_MS,
    updateMessages(since && new Date(since.getTime() - MARGIN_MS)),
  );
  if (store.getState().session !== session) return;
  if (!Array.isArray(answer?.messages)) {
    rememberGap(since);
    if (socket.connected) retry = setTimeout(catchUp, wait);
    wait = Math.min(wait * 2, LONGEST_RETRY_MS);
    // To keep the order of writing is worth a few seconds, not more.
    if (wait > LONGEST_HOLD_MS && !isDueAgain) sendWaiting(false);
    return;
  }
  wait = FIRST_RETRY_MS;
  merge(answer.messages);
  // Without a connection the next gap begins with the answer.
  if (!socket.connected) rememberGap(askedAt);
  if (!isDueAgain) sendWaiting(true);
}

export function stopCatchingUp(): void {
  clearTimeout(retry);
  takeGap();
  newestStray = 0;
}

function merge(messages: ChatMessage[]): void {
  if (messages.length === 0) return;
  const { user } = store.getState();
  const own = confirmStored(messages);
  const news = messages.filter(
    ({ id, room_id, user_id, read }) =>
      !sameId(user_id, user?.id) &&
      !own.has(id) &&
      !read?.[String(user?.id)] &&
      roomOf(room_id) &&
      !messagesOf(room_id).some((held) => sameId(held.id, id)),
  );
  store.dispatch(chatActions.addSkippedMessages(messages));
  news.forEach(markUnread);
  findRooms(messages.filter(({ room_id }) => !roomOf(room_id)));
}

let newestStray = 0;

/** Somebody may have opened a room with the user meanwhile. No message is a reason to look twice. */
function findRooms(strays: ChatMessage[]): void {
  const newest = Math.max(0, ...strays.map(({ id }) => Number(id)));
  if (newest <= newestStray) return;
  newestStray = newest;
  setChats().catch(() => {
    newestStray = 0;
  });
}
