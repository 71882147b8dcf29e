import { isProviderEdition } from '../core/config/editions';
import { call } from '../core/http/call';
import { listOf } from '../core/http/listOf';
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

export interface ChatBootstrap {
  members: ChatUser[];
  rooms: ChatRoom[];
  allotments: ActiveService[];
  messages: RoomMessages[];
}

/** Every screen of the chat reads these lists, and the server may leave out any of them. */
const wholeChats = (answer: Partial<ChatBootstrap> | null) => ({
  members: listOf(answer?.members, 'user_id'),
  rooms: listOf(answer?.rooms, 'room_id').map((room) => ({
    ...room,
    participants: listOf(room.participants, 'id'),
  })),
  allotments: listOf(answer?.allotments, 'service_id'),
  messages: listOf(answer?.messages, 'room_id').map((list) => ({
    ...list,
    messages: listOf(list.messages, 'id'),
  })),
});

/** Fills the store with the user's chats; part of every start of the signed-in app. */
export async function setChats(): Promise<void> {
  const path = isProviderEdition ? '/chat/provider' : '/chat/user';
  const askedAt = Date.now();
  const [answer] = await Promise.all([
    call<Partial<ChatBootstrap> | null>(path, { failure: 'something went wrong' }),
    restoreWritten(),
  ]);
  const chats = wholeChats(answer);
  store.dispatch(chatActions.setChatUSER(chats.members));
  store.dispatch(chatActions.setRooms(chats.rooms));
  if (!isProviderEdition) store.dispatch(chatActions.setActiveServices(chats.allotments));
  store.dispatch(chatActions.setChatRoomsMessages(chats.messages));
  showWaiting();
  confirmStored(chats.messages.flatMap(({ messages }) => messages));
  // Until the socket stands, nothing tells of what comes after this answer.
  if (!socket.connected) rememberGap(serverTime(askedAt));
}

/** The assistants are an extra: without them the app still starts. */
export async function setAIServices(): Promise<void> {
  const answer = await call<{ services?: AiService[] } | null>(
    '/ai-assistant/get-app-services',
  ).catch(() => null);
  store.dispatch(chatActions.setAiServices(listOf(answer?.services, 'id')));
}
