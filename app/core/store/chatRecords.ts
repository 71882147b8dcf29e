import { flag, kind, list, maybe, number, type Read, record, text } from '../kinds';

// Records of the chat. Messages come by the thousand: `chat/api.ts` looks after these by hand.

const participant = record({ id: number, admin: maybe(flag), active: maybe(flag) });
export type Participant = Read<typeof participant>;

export const chatRoom = record({
  room_id: number,
  room_name: text,
  img: text,
  /** "ehr", "provider_group" or another kind of one-to-one room. */
  type: text,
  isGroup: flag,
  participants: list(participant, 'id'),
  /** Ids of messages that the user has not read; absent until there is a first one. */
  unread: maybe(list(number)),
  locked: maybe(flag),
  created: maybe(text),
  service_id: maybe(number),
  service_name: maybe(text),
  prescription_allowed: maybe(flag),
});
export type ChatRoom = Read<typeof chatRoom>;

export interface ReactionUser {
  id: number;
  name: string;
  img?: string;
}
export interface Reaction {
  reaction_type: string;
  count: number;
  users: ReactionUser[];
}

/** The message that another one answers, as far as it is shown above the answer. */
export interface QuotedMessage {
  id: number;
  content: string | null;
  attachment: string | null;
  user_name: string;
}

/** When a receiver got or read a message, by the receiver's user id. */
export type Receipts = Record<string, string>;

export interface ChatMessage {
  /** From -999 to -1 until the server's copy replaces the temporary message. */
  id: number;
  room_id: number;
  /** 0 for a message of the system. */
  user_id: number;
  user_name: string;
  user_img: string;
  content: string;
  /** {type, url} as JSON text. */
  attachment?: string | null;
  parent?: QuotedMessage | null;
  created_at: string | Date;
  /** 0 once deleted. */
  visible: number;
  edited: number;
  delivered?: Receipts;
  read?: Receipts;
  reactions?: Reaction[];
}

/** The server's copy of an own message names the temporary one that it replaces. */
export type OwnChatMessage = ChatMessage & { tempId: number };

export interface RoomMessages {
  room_id: number;
  /** Newest first. */
  messages: ChatMessage[];
}

export const chatUser = record({
  user_id: number,
  user_name: text,
  img: text,
  type: text,
  isOnline: flag,
});
export type ChatUser = Read<typeof chatUser>;
/** A user who joins a room, with what the room knows of them. */
export type NewChatUser = ChatUser & { admin?: boolean; active?: boolean };

/** A client's service with its expert. */
export const activeService = record({
  service_id: number,
  /** The expert's user id. */
  provider_id: number,
  service_name: text,
  service_img: text,
  service_display_name: text,
  tagline: text,
  /** False when the order is marked inactive, which takes the client's place to write away. */
  active: kind(flag.read, () => true),
  plan_end: maybe(text),
  /** Above 0 while the plan runs. */
  expiresIn: number,
});
export type ActiveService = Read<typeof activeService>;

/** A support line of the user, on the support system's side. */
export const supportChannel = record({
  /** The line for the whole app belongs to no service. */
  service_id: maybe(number),
  app_specific: maybe(flag),
  service_name: text,
  image: text,
  /** Both are absent until the support system has opened the chat. */
  livechat_id: maybe(number),
  livechat_user_id: maybe(number),
  hash: text,
  /** The agent who cares for the user. */
  selectedUser: maybe(number),
});
export type SupportChannel = Read<typeof supportChannel>;
export const supportAgent = record({ id: number, name: text, image: text });
export type SupportAgent = Read<typeof supportAgent>;

/** An assistant of the user's. What is missing has a stand-in in the chat list. */
export const aiService = record({
  id: number,
  service_name: maybe(text),
  display_name: maybe(text),
  default_img: maybe(text),
  tagline: maybe(text),
  created_at: maybe(text),
  /** {message} as JSON text. */
  last_message: maybe(text),
});
export type AiService = Read<typeof aiService>;
