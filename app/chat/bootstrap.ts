import { isProviderEdition } from '../core/config/editions';
import { call } from '../core/http/call';
import {
  type ActiveService,
  type AiService,
  type ChatRoom,
  type ChatUser,
  chatActions,
  type RoomMessages,
  store,
} from '../core/store';
import { rememberGap, serverTime } from './socket/gap';
import { confirmStored, showWaiting } from './socket/outbox';
import { socket } from './socket/socket';
import { restoreWritten } from './written';

interface ChatBootstrap {
  members: ChatUser[];
  rooms: ChatRoom[];
  allotments?: ActiveService[];
  messages: RoomMessages[];
}

/** Fills the store with the user's chats; part of every start of the signed-in app. */
export async function setChats(): Promise<void> {
  const path = isProviderEdition ? '/chat/provider' : '/chat/user';
  const askedAt = Date.now();
  const [chats] = await Promise.all([
    call<ChatBootstrap>(path, { failure: 'something went wrong' }),
    restoreWritten(),
  ]);
  store.dispatch(chatActions.setChatUSER(chats.members));
  store.dispatch(chatActions.setRooms(chats.rooms));
  if (!isProviderEdition) store.dispatch(chatActions.setActiveServices(chats.allotments ?? []));
  store.dispatch(chatActions.setChatRoomsMessages(chats.messages));
  showWaiting();
  confirmStored(chats.messages.flatMap(({ messages }) => messages));
  // Until the socket stands, nothing tells of what comes after this answer.
  if (!socket.connected) rememberGap(serverTime(askedAt));
}

/** The assistants are an extra: without them the app still starts. */
export async function setAIServices(): Promise<void> {
  const answer = await call<{ services?: AiService[] }>('/ai-assistant/get-app-services').catch(
    () => null,
  );
  store.dispatch(chatActions.setAiServices(answer?.services ?? []));
}
