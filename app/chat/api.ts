import { isProviderEdition } from '../core/config/editions';
import { call, post } from '../core/http/call';
import { listOf } from '../core/http/listOf';
import { path } from '../core/http/path';
import type {
  ActiveService,
  AiService,
  ChatMessage,
  ChatRoom,
  ChatUser,
  RoomMessages,
  SupportAgent,
  SupportChannel,
} from '../core/store';
import type { PickedFile } from '../ui/filePickers';

const failure = 'something went wrong';

/** All that the chat screens read, as the signed-in user's side sees it. */
export interface Chats {
  members: ChatUser[];
  rooms: ChatRoom[];
  /** The services of a client's plans. */
  allotments: ActiveService[];
  messages: RoomMessages[];
}

export async function getChats(): Promise<Chats> {
  const address = isProviderEdition ? '/chat/provider' : '/chat/user';
  const answer = await call<Partial<Chats>>(address, { failure });
  return {
    members: listOf(answer?.members, 'user_id'),
    rooms: listOf(answer?.rooms, 'room_id').map(wholeRoom),
    allotments: listOf(answer?.allotments, 'service_id'),
    messages: listOf(answer?.messages, 'room_id').map((list) => ({
      ...list,
      messages: wholeMessages(list.messages),
    })),
  };
}

export const wholeRoom = (room: ChatRoom): ChatRoom => ({
  ...room,
  participants: listOf(room.participants, 'id'),
});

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
  const answer = await call<MessagePage>(path`/chat/${where.roomId}/${where.messageId}`);
  if (!answer) throw new Error(failure);
  return wholeMessages(answer.messages);
}

/** What the server has received since the connection was lost, oldest first and of all rooms. */
export async function updateMessages(last_disconnect?: Date) {
  const answer = await post<MessagePage>('/chat/update/message', {
    last_disconnect,
  });
  // To take no answer for "nothing new" would leave a hole in the rooms.
  if (!Array.isArray(answer?.messages)) throw new Error(failure);
  return wholeMessages(answer.messages);
}

/** The server's word for an uploaded file: {type, url}, or the same as JSON text. Passed on as it is. */
export type StoredAttachment = string | object;

export async function uploadFile(file: PickedFile): Promise<StoredAttachment> {
  const form = new FormData();
  form.append('file', file.blob, file.name);
  const answer = await post<StoredAttachment>('/chat/upload', form, failure);
  if (!answer) throw new Error(failure);
  return answer;
}

/** Query key: "SupportData". */
export async function fetchSupport() {
  const answer = await call<{ chats?: SupportChannel[]; users?: SupportAgent[] }>(
    '/chat/support-channel',
    { failure },
  );
  return {
    chats: listOf(answer?.chats),
    users: listOf(answer?.users, 'id'),
  };
}

/** The user's assistants. */
export async function fetchAppServices() {
  const answer = await call<{ services?: AiService[] }>('/ai-assistant/get-app-services', {
    failure: "Couldn't fetch services",
  });
  return { ...answer, services: listOf(answer?.services, 'id') };
}

/** The services for which the user has said what kind of expert they wish. */
export const checkPrefernces = async () =>
  (await call<{ preferences?: number[] }>('/chat/preferences'))?.preferences ?? [];
