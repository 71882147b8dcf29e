import { sendEvent } from '../../core/diagnostics/sendEvent';
import { type ChatMessage, chatActions, store } from '../../core/store';
import { updateMessages } from '../api';
import { setChats } from '../bootstrap';
import { rememberGap, takeGap } from './gap';
import { confirmStored, sendAgain } from './outbox';
import { markUnread } from './receipts';
import { socket } from './socket';

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 30_000;
/** How far the clocks of phone and server may differ. To ask for too much is harmless. */
const CLOCK_MARGIN_MS = 60_000;

let running = false;
let isDueAgain = false;
let wait = FIRST_RETRY_MS;
let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Asks for the messages that came while the connection was down, then sends again what the server
 * lacks. A failure is repeated: until then rooms lack messages without any sign of it.
 */
export async function catchUp(): Promise<void> {
  clearTimeout(retry);
  isDueAgain = running;
  if (running) return;
  running = true;
  await catchUpOnce().catch((error) => sendEvent('CHAT-CATCH-UP', error));
  running = false;
  if (isDueAgain) await catchUp();
}

async function catchUpOnce(): Promise<void> {
  const { session } = store.getState();
  const since = takeGap();
  const askedAt = new Date();
  const answer = await updateMessages(since && new Date(since.getTime() - CLOCK_MARGIN_MS)).catch(
    () => null,
  );
  if (store.getState().session !== session) return;
  if (!Array.isArray(answer?.messages)) {
    rememberGap(since);
    if (socket.connected) retry = setTimeout(catchUp, wait);
    wait = Math.min(wait * 2, LONGEST_RETRY_MS);
    return;
  }
  wait = FIRST_RETRY_MS;
  merge(answer.messages);
  // Without a connection the next gap begins with the answer.
  if (!socket.connected) rememberGap(askedAt);
  else if (!isDueAgain) sendAgain();
}

export function stopCatchingUp(): void {
  clearTimeout(retry);
  takeGap();
}

function merge(messages: ChatMessage[]): void {
  if (messages.length === 0) return;
  const { chat, user } = store.getState();
  const held = new Map(
    chat.messages.map((list) => [
      Number(list.room_id),
      new Set(list.messages.map(({ id }) => Number(id))),
    ]),
  );
  const isNews = ({ id, room_id, user_id, read }: ChatMessage) =>
    Number(user_id) !== Number(user?.id) &&
    !own.has(id) &&
    !read?.[String(user?.id)] &&
    held.get(Number(room_id))?.has(Number(id)) === false;

  const own = confirmStored(messages);
  store.dispatch(chatActions.addSkippedMessages(messages));
  messages.filter(isNews).forEach(markUnread);
  // Somebody has opened a room with the user meanwhile.
  if (messages.some(({ room_id }) => !held.has(Number(room_id)))) setChats().catch(() => {});
}
