import { isProviderEdition } from '../core/config/editions';
import { type Action, chatActions, onChatAction, store } from '../core/store';
import { fetchAppServices, getChats } from './api';
import { rememberGap, serverTime } from './delivery/gap';
import { confirmStored, showOutbox } from './delivery/outbox';
import { restoreWritten } from './delivery/state';
import { socket } from './socket/socket';

/**
 * Fills the store with the user's chats: at every start of the signed-in app, and whenever it was away.
 * They may be asked for beside the account; nothing of them is used before it is `accepted`.
 */
export async function setChats(accepted: Promise<unknown> = Promise.resolve()): Promise<void> {
  const askedAt = Date.now();
  const meanwhile: Action[] = [];
  const stop = onChatAction((action) => meanwhile.push(action));
  const [chats] = await Promise.all([getChats(), accepted.then(restoreWritten)]).finally(stop);

  const lists = [
    chatActions.setChatUSER(chats.members),
    chatActions.setRooms(chats.rooms),
    ...(isProviderEdition ? [] : [chatActions.setActiveServices(chats.allotments)]),
    chatActions.setChatRoomsMessages(chats.messages),
  ];
  // What happened while the answer was on its way is newer than the answer.
  const newer = meanwhile.filter(({ type }) => !lists.some((list) => list.type === type));
  for (const action of [...lists, ...newer]) store.dispatch(action);

  showOutbox();
  confirmStored(chats.messages.flatMap(({ messages }) => messages));
  // Until the socket stands, nothing tells of what comes after this answer.
  if (!socket.connected) rememberGap(serverTime(askedAt));
}

/** The assistants are an extra: without them the app still starts, and a failure keeps those it has. */
export async function setAIServices(accepted?: Promise<unknown>): Promise<void> {
  const answer = await fetchAppServices().catch(() => undefined);
  await accepted;
  if (answer) store.dispatch(chatActions.setAiServices(answer.services));
}
