// Records of the chat, as the server sends them. Ids may arrive as decimal text.

export interface Participant {
  id: number;
  admin?: boolean;
  active?: boolean;
}

export interface ChatRoom {
  room_id: number;
  room_name: string;
  img: string;
  /** "ehr", "provider_group" or another kind of one-to-one room. */
  type: string;
  isGroup: boolean;
  participants: Participant[];
  /** Ids of messages that the user has not read; absent until there is a first one. */
  unread?: number[];
  locked?: boolean;
  created?: string;
  service_id?: number;
  service_name?: string;
  prescription_allowed?: boolean;
}

export interface ReactionUser {
  id: number;
  name: string;
  img: string;
}
export interface Reaction {
  reaction_type: string;
  count: number;
  users: ReactionUser[];
}

/** When a receiver got or read a message, by the receiver's user id. */
export type Receipts = Record<string, string>;

export interface ChatMessage {
  /** From -999 to 0 until the server's copy replaces the temporary message. */
  id: number;
  room_id: number;
  /** 0 for a message of the system. */
  user_id: number;
  user_name: string;
  user_img: string;
  content: string;
  /** {type, url} as JSON text. */
  attachment?: string | null;
  /** The id of the message that this one answers. */
  parent?: number | null;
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

export interface ChatUser {
  user_id: number;
  user_name: string;
  img: string;
  type: string;
  isOnline: boolean;
}
/** A user who joins a room, with what the room knows of them. */
export type NewChatUser = ChatUser & { admin?: boolean; active?: boolean };

/** A client's service with its expert. */
export interface ActiveService {
  service_id: number;
  [field: string]: unknown;
}

export interface SupportChannel {
  id: string | number;
  [field: string]: unknown;
}
export interface SupportAgent {
  id: string | number;
  name: string;
  image: string;
}
export interface AiService {
  id: number;
  [field: string]: unknown;
}
