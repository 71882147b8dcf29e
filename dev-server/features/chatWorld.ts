import type { ChatEvents } from '../../app/chat/socket/events';
import type { ChatMessage, ChatRoom, ChatUser } from '../../app/core/store';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';
import { seedChats } from './chatSeeds.ts';

export interface Member {
  id: number;
  admin: boolean;
  active: boolean;
}

export interface Reaction {
  reaction_type: string;
  users: number[];
}

export interface Message {
  id: number;
  /** 0 for a message of the system. */
  user_id: number;
  content: string;
  /** {type, url} as JSON text. */
  attachment: string | null;
  parent_id: number | null;
  visible: 0 | 1;
  edited: 0 | 1;
  created_at: string;
  delivered: Record<number, string>;
  read: Record<number, string>;
  reactions: Reaction[];
}

export interface Room {
  id: number;
  /** "chat", "ehr", "group" or "provider_group". */
  type: string;
  isGroup: boolean;
  /** Of a group. */
  name: string;
  img: string;
  desc: string;
  members: Member[];
  locked: boolean;
  created: string;
  /** Groups belong to none. */
  service_id?: number;
  service_name: string;
  prescription_allowed: boolean;
  /** Oldest first. */
  messages: Message[];
}

export interface ChatWorld {
  rooms: Room[];
  /** Who is connected, and how to reach each of their phones. */
  phones: Map<number, Set<(event: string, payload: object) => void>>;
  /** Who counts as online without a phone of their own. */
  present: Set<number>;
  /** Names of people without an account, who fill the large scenes. */
  extras: Map<number, Pick<Person, 'id' | 'name' | 'image' | 'role'>>;
  lastMessageId: number;
  /** Events that the server refused, and why. A story expects none. */
  refused: string[];
}

/** Everything of the chat that the server keeps. */
export const chatWorld = part<ChatWorld>((world) => seedChats(world));

export function roomOf(world: World, id: number | string, me?: Person): Room {
  const room = chatWorld(world).rooms.find((one) => one.id === Number(id));
  if (!room || (me && !isActive(room, me.id))) throw refuse(404, 'This room does not exist');
  return room;
}

export const isActive = (room: Room, userId: number) =>
  room.members.some(({ id, active }) => id === userId && active);

export const roomsOf = (world: World, userId: number) =>
  chatWorld(world).rooms.filter((room) => isActive(room, userId));

/** Where a client and an expert write to each other about a service. */
export const roomBetween = (
  world: World,
  about: { client_id: number; provider_id: number; service_id: number },
) =>
  chatWorld(world).rooms.find(
    (room) =>
      !room.isGroup &&
      room.service_id === about.service_id &&
      isActive(room, about.client_id) &&
      isActive(room, about.provider_id),
  );

export const profile = (world: World, userId: number) =>
  chatWorld(world).extras.get(userId) ?? world.byId(userId);

/** Sends a socket event to all phones of these people. */
export function sendTo<Event extends keyof ChatEvents>(
  world: World,
  userIds: number[],
  event: Event,
  payload: ChatEvents[Event],
): void {
  const { phones } = chatWorld(world);
  for (const id of userIds) for (const send of phones.get(id) ?? []) send(event, payload);
}

export const activeMembers = (room: Room) =>
  room.members.filter(({ active }) => active).map(({ id }) => id);

/** Somebody writes, also without a phone of their own: tests and demos speak through it. */
export function say(
  world: World,
  roomId: number,
  userId: number,
  content: string,
  more: Partial<Pick<Message, 'attachment' | 'parent_id'>> = {},
): Message {
  const room = roomOf(world, roomId);
  const message = store(world, room, { user_id: userId, content, ...more });
  sendTo(world, activeMembers(room), 'message', messageRecord(world, room, message));
  return message;
}

/** Keeps a message without telling anybody. */
export function store(
  world: World,
  room: Room,
  message: Pick<Message, 'user_id' | 'content'> & Partial<Message>,
): Message {
  const chat = chatWorld(world);
  chat.lastMessageId += 1;
  const stored: Message = {
    id: chat.lastMessageId,
    attachment: null,
    parent_id: null,
    visible: 1,
    edited: 0,
    created_at: new Date().toISOString(),
    delivered: {},
    read: {},
    reactions: [],
    ...message,
  };
  room.messages.push(stored);
  return stored;
}

/** A message as the app gets it. */
export function messageRecord(world: World, room: Room, message: Message): ChatMessage {
  const { parent_id, reactions, user_id, ...rest } = message;
  const author = user_id ? profile(world, user_id) : undefined;
  const parent = parent_id && room.messages.find(({ id }) => id === parent_id);
  return {
    ...rest,
    room_id: room.id,
    user_id,
    user_name: author?.name ?? '',
    user_img: author?.image ?? '',
    parent: parent
      ? {
          id: parent.id,
          content: parent.content,
          attachment: parent.attachment,
          user_name: parent.user_id ? profile(world, parent.user_id).name : '',
        }
      : null,
    reactions: reactions.map(({ reaction_type, users }) => ({
      reaction_type,
      count: users.length,
      users: users.map((id) => reactionUser(world, id)),
    })),
  };
}

export function reactionUser(world: World, userId: number) {
  const { id, name, image } = profile(world, userId);
  return { id, name, img: image };
}

/** A room as one of its members gets it. */
export function roomRecord(room: Room, viewer: number): ChatRoom {
  const { id, name, members, messages, desc: _, ...rest } = room;
  return {
    ...rest,
    room_id: id,
    room_name: name,
    participants: members,
    unread: messages
      .filter(({ user_id, visible, read }) => user_id !== viewer && visible && !read[viewer])
      .map((message) => message.id),
  };
}

/** A person as the others in a room get them. */
export function userRecord(world: World, userId: number): ChatUser {
  const { id, name, image, role } = profile(world, userId);
  const { phones, present } = chatWorld(world);
  const isOnline = present.has(userId) || (phones.get(userId)?.size ?? 0) > 0;
  return { user_id: id, user_name: name, img: image, type: role, isOnline };
}
