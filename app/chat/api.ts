import { isProviderEdition } from '../core/config/editions';
import { MINUTE } from '../core/dates/dates';
import type { PickedFile } from '../core/files/filePickers';
import { ask, call, post } from '../core/http/call';
import { inTurn } from '../core/http/inTurn';
import { orNone } from '../core/http/orNone';
import { path } from '../core/http/path';
import { anything, flag, list, listOf, maybe, number, record } from '../core/kinds';
import {
  type ActiveService,
  type ChatMessage,
  type ChatRoom,
  type ChatUser,
  type Reaction,
  type RoomMessages,
  store,
} from '../core/store';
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
  rooms: maybe(list(chatRoom, 'room_id')),
  allotments: list(activeService, 'service_id'),
  messages: anything,
});

export async function getChats(): Promise<Chats> {
  const address = isProviderEdition ? '/chat/provider' : '/chat/user';
  const known = await orNone(chats, call(address, { failure }));
  // Who has no chats yet may be told so by an answer without them. Nobody who has some loses them by that.
  if (!known.rooms && store.getState().chat.rooms.length > 0) throw new Error(failure);
  const { rooms = [] } = known;
  const lists = new Map(
    listOf(known.messages as Chats['messages'], 'room_id').map((one) => [Number(one.room_id), one]),
  );
  return {
    ...known,
    rooms,
    // A room without a list could not take its first message.
    messages: rooms.map(({ room_id }) => ({
      room_id,
      messages: readMessages(lists.get(room_id)?.messages),
    })),
  };
}

/**
 * By hand, since messages come by the thousand. Their numbers may be sent as text, and a "0" would pass for
 * true: what was taken back could be read again. Only a "no" hides a message, not a missing word.
 */
export const readMessages = (sent: ChatMessage[] | null | undefined): ChatMessage[] =>
  listOf(sent, 'id').map((message) => ({
    ...message,
    id: Number(message.id),
    room_id: Number(message.room_id),
    user_id: Number(message.user_id),
    visible: Number(flag.read(message.visible) ?? true),
    edited: Number(message.edited) || 0,
    reactions: message.reactions ? readReactions(message.reactions) : undefined,
  }));

/** One that lacks its kind or its people must not make its message unreadable. */
const readReactions = (sent: Reaction[]): Reaction[] =>
  listOf(sent, 'reaction_type').map((reaction) => {
    const users = listOf(reaction.users, 'id');
    return { ...reaction, users, count: number.read(reaction.count) ?? users.length };
  });

/** As the server lists them. */
export interface MessagePage {
  roomId?: number;
  messages?: ChatMessage[];
}

/** To take no answer for "no messages" would end a room's history, or leave a hole in it. */
function messagesIn(answer: unknown): ChatMessage[] {
  const { messages } = (answer ?? {}) as MessagePage;
  if (!Array.isArray(messages)) throw new Error(failure);
  return readMessages(messages);
}

/** Stands for "the newest page" where a page is asked for by the message that it ends before. */
export const NEWEST = Number.MAX_SAFE_INTEGER;

/** The page of a room's history before a message, newest first. An empty one is the last. */
export const getOldChat = async (where: { roomId: number; messageId: number }) =>
  messagesIn(await call(path`/chat/${where.roomId}/${where.messageId}`));

/** What the server has received since the connection was lost, oldest first and of all rooms. */
export const updateMessages = async (last_disconnect?: Date) =>
  messagesIn(await ask('/chat/update/message', { last_disconnect }));

/** The server's word for an uploaded file: {type, url}, or the same as JSON text. Passed on as it is. */
export type StoredAttachment = string | object;

export async function uploadFile(file: PickedFile): Promise<StoredAttachment> {
  const form = new FormData();
  form.append('file', file.blob, file.name);
  const answer = await post('/chat/upload', form, failure);
  if (!answer) throw new Error(failure);
  return answer as StoredAttachment;
}

const queue = inTurn(2 * MINUTE);

/**
 * Uploads one file after the other, whoever they are for: on a slow line several at once would all run out
 * of time. One that hangs holds up the others for a while only.
 */
export const uploadInTurn = <Answer>(upload: () => Promise<Answer>): Promise<Answer> =>
  queue('', upload);

const support = record({ chats: list(supportChannel), users: list(supportAgent, 'id') });
/** Query key: "SupportData". */
export const fetchSupport = async () => support(await call('/chat/support-channel', { failure }));

const assistants = record({ services: list(aiService, 'id') });
/** The user's assistants. */
export const fetchAppServices = async () =>
  assistants(await call('/ai-assistant/get-app-services', { failure: "Couldn't fetch services" }));

const preferences = record({ preferences: list(number) });
/** The services for which the user has said what kind of expert they wish. */
export const checkPrefernces = async () => preferences(await call('/chat/preferences')).preferences;
