import { isProviderEdition } from '../core/config/editions';
import type { PickedFile } from '../core/files/filePickers';
import { call, post } from '../core/http/call';
import { listOf } from '../core/http/listOf';
import { path } from '../core/http/path';
import { list, needed, number, record } from '../core/kinds';
import type { ActiveService, ChatMessage, ChatRoom, ChatUser, RoomMessages } from '../core/store';
import {
  activeService,
  aiService,
  chatRoom,
  chatUser,
  supportAgent,
  supportChannel,
} from '../core/store/chatRecords';

const failure = 'something went wrong';

/** All that the chat screens read, as the signed-in user's side sees it. */
export interface Chats {
  members: ChatUser[];
  rooms: ChatRoom[];
  /** The services of a client's plans. */
  allotments: ActiveService[];
  messages: RoomMessages[];
}

const chats = record({
  members: list(chatUser, 'user_id'),
  rooms: needed(list(chatRoom, 'room_id')),
  allotments: list(activeService, 'service_id'),
});

export async function getChats(): Promise<Chats> {
  const address = isProviderEdition ? '/chat/provider' : '/chat/user';
  const answer = await call(address, { failure });
  const { messages } = (answer ?? {}) as Partial<Chats>;
  return {
    ...chats(answer),
    messages: listOf(messages, 'room_id').map((list) => ({
      ...list,
      messages: wholeMessages(list.messages),
    })),
  };
}

/** A reaction that lacks its kind or its people must not make its message unreadable. */
const wholeMessages = (messages: ChatMessage[] | null | undefined): ChatMessage[] =>
  listOf(messages, 'id').map((message) =>
    message.reactions
      ? {
          ...message,
          reactions: listOf(message.reactions, 'reaction_type').map((reaction) => ({
            ...reaction,
            users: listOf(reaction.users, 'id'),
          })),
        }
      : message,
  );

/** As the server lists them. */
export interface MessagePage {
  roomId?: number;
  messages?: ChatMessage[];
}

/** Stands for "the newest page" where a page is asked for by the message that it ends before. */
export const NEWEST = Number.MAX_SAFE_INTEGER;

/** The page of a room's history before a message, newest first. An empty one is the last. */
export async function getOldChat(where: { roomId: number; messageId: number }) {
  const answer = await call(path`/chat/${where.roomId}/${where.messageId}`);
  if (!answer) throw new Error(failure);
  return wholeMessages((answer as MessagePage).messages);
}

/** What the server has received since the connection was lost, oldest first and of all rooms. */
export async function updateMessages(last_disconnect?: Date) {
  const answer = (await post('/chat/update/message', { last_disconnect })) as MessagePage | null;
  // To take no answer for "nothing new" would leave a hole in the rooms.
  if (!Array.isArray(answer?.messages)) throw new Error(failure);
  return wholeMessages(answer.messages);
}

/** The server's word for an uploaded file: {type, url}, or the same as JSON text. Passed on as it is. */
export type StoredAttachment = string | object;

export async function uploadFile(file: PickedFile): Promise<StoredAttachment> {
  const form = new FormData();
  form.append('file', file.blob, file.name);
  const answer = await post('/chat/upload', form, failure);
  if (!answer) throw new Error(failure);
  return answer as StoredAttachment;
}

const support = record({ chats: needed(list(supportChannel)), users: list(supportAgent, 'id') });
/** Query key: "SupportData". */
export const fetchSupport = async () => support(await call('/chat/support-channel', { failure }));

const assistants = record({ services: list(aiService, 'id') });
/** The user's assistants. */
export const fetchAppServices = async () =>
  assistants(await call('/ai-assistant/get-app-services', { failure: "Couldn't fetch services" }));

const preferences = record({ preferences: needed(list(number)) });
/** The services for which the user has said what kind of expert they wish. */
export const checkPrefernces = async () => preferences(await call('/chat/preferences')).preferences;
