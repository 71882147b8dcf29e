import { isProviderEdition } from '../core/config/editions';
import { type Action, chatActions, followSession, onChatAction, store } from '../core/store';
import { fetchAppServices, getChats } from './api';
import { checkDeeds } from './delivery/deeds';
import { missEverything } from './delivery/gap';
import { confirmStored, showOutbox } from './delivery/outbox';
import { getDelivery, restoreWritten, setDelivery } from './delivery/state';
import { socket } from './socket/socket';

/** How often the server has been asked, and which answer the store has. */
let asked = 0;
let shown = 0;
let isFilling = false;

/**
 * Fills the store with the user's chats: at every start of the signed-in app, and whenever it was away.
 * They may be asked for beside the account; nothing of them is used before it is `accepted`.
 */
export async function setChats(accepted: Promise<unknown> = Promise.resolve()): Promise<void> {
  const goesOn = followSession();
  asked += 1;
  const turn = asked;
  const askedAt = Date.now();
  const meanwhile: Action[] = [];
  const stop = onChatAction((action) => {
    // What another answer brings is no news.
    if (!isFilling) meanwhile.push(action);
  });
  const done = accepted.then(restoreWritten).then(() => getDelivery().deeds);
  const [chats, deeds] = await Promise.all([getChats(), done]).finally(stop);
  // Neither another user's chats nor an older answer take the place of what is there.
  if (!goesOn() || turn < shown) return;
  shown = turn;
  setDelivery({ loadedAt: Date.now() });

  const lists = [
    chatActions.setChatUSER(chats.members),
    chatActions.setRooms(chats.rooms),
    ...(isProviderEdition ? [] : [chatActions.setActiveServices(chats.allotments)]),
    chatActions.setChatRoomsMessages(chats.messages),
  ];
  // What happened while the answer was on its way is newer than the answer.
  isFilling = true;
  for (const action of [...lists, ...meanwhile]) store.dispatch(action);
  isFilling = false;

  showOutbox();
  confirmStored(chats.messages.flatMap(({ messages }) => messages));
  checkDeeds(deeds, chats);
  // Until the socket stands, nothing tells of what comes after this answer.
  if (!socket.connected) missEverything(askedAt);
}

/** The assistants are an extra: without them the app still starts, and a failure keeps those it has. */
export async function setAIServices(accepted?: Promise<unknown>): Promise<void> {
  const answer = await fetchAppServices().catch(() => undefined);
  await accepted;
  if (answer) store.dispatch(chatActions.setAiServices(answer.services));
}
