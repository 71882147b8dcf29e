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
  service_name?: string | null;
  prescription_allowed?: boolean;
}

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
  /** The expert's user id. */
  provider_id: number;
  service_name: string;
  service_img: string;
  service_display_name: string;
  tagline: string;
  /** False when the order is marked inactive. */
  active: boolean;
  plan_end?: string | null;
  /** Above 0 while the plan runs. */
  expiresIn: number;
}

/** A support line of the user, on the support system's side. */
export interface SupportChannel {
  /** The line for the whole app belongs to no service. */
  service_id?: number | null;
  app_specific?: boolean;
  service_name: string;
  image: string;
  /** Absent until the support system has opened the chat. */
  livechat_id?: number | null;
  livechat_user_id: number;
  hash: string;
  /** The agent who cares for the user. */
  selectedUser?: number | null;
}
export interface SupportAgent {
  id: number;
  name: string;
  image: string;
}
/** An assistant of the user's. What is missing has a stand-in in the chat list. */
export interface AiService {
  id: number;
  service_name?: string;
  display_name?: string;
  default_img?: string;
  tagline?: string;
  created_at?: string;
  /** {message} as JSON text. */
  last_message?: string;
}
