import type { Cases } from './accountCases';
import type { Payloads } from './actions';
import type { ChatMessage, ChatRoom, Reaction, RoomMessages } from './chatRecords';
import type { StoreState } from './state';

type ChatKey = Extract<
  keyof Payloads,
  | 'SET_CHATROOMS'
  | 'ADD_CHATROOM'
  | 'REMOVE_ROOM'
  | 'UPDATE_ROOM'
  | 'CLEAR_UNREAD'
  | 'SET_UNREADMESSAGE'
  | 'SET_USERS'
  | 'ADD_NEWUSERS'
  | 'SET_USERSTATUS'
  | 'SET_CHATROOMSMESSAGES'
  | 'SET_CHATMESSAGE'
  | 'SET_CHATOWNMESSAGE'
  | 'SET_OLDMESSAGES'
  | 'ADD_SKIPPED_MESSAGES'
  | 'ADD_MESSAGE_REACTION'
  | 'REMOVE_MESSAGE_REACTION'
  | 'SET_DELIVEREDMESSAGE'
  | 'SET_READMESSAGE'
  | 'SET_DELETEDMESSAGE'
  | 'SET_CHATACTIVESERVICES'
  | 'UPDATE_CHAT_ACTIVESERVICE'
  | 'SET_SUPPORT_DATA'
  | 'SET_AI_SERVICES'
>;
type Chat = StoreState['chat'];
type Id = number | string;

/** The server sends some ids as text. */
const sameId = (a: Id, b: Id) => Number(a) === Number(b);

const withChat = (state: StoreState, part: Partial<Chat>): StoreState => ({
  ...state,
  chat: { ...state.chat, ...part },
});

/**
 * Rebuilds the record with this id and moves it to the end of its list; the history of closed
 * rooms shows that order. Gives the list itself when no record has the id.
 */
function change<K extends string, T extends { [P in K]: Id }>(
  list: T[],
  key: K,
  id: Id,
  rebuild: (record: T) => T,
): T[] {
  const found = list.find((record) => sameId(record[key], id));
  return found ? [...list.filter((record) => !sameId(record[key], id)), rebuild(found)] : list;
}

function changeRoom(state: StoreState, id: Id, rebuild: (room: ChatRoom) => ChatRoom): StoreState {
  const rooms = change(state.chat.rooms, 'room_id', id, rebuild);
  return rooms === state.chat.rooms ? state : withChat(state, { rooms });
}

function changeMessages(
  state: StoreState,
  roomId: Id,
  rebuild: (messages: ChatMessage[]) => ChatMessage[],
): StoreState {
  const messages = change(state.chat.messages, 'room_id', roomId, (list) => ({
    ...list,
    messages: rebuild(list.messages),
  }));
  return messages === state.chat.messages ? state : withChat(state, { messages });
}

/** Changes the reactions of one message; here the lists keep their places. */
function changeReactions(
  state: StoreState,
  { room_id, message_id }: { room_id: Id; message_id: Id },
  rebuild: (groups: Reaction[]) => Reaction[],
): StoreState {
  const list = state.chat.messages.find((room) => sameId(room.room_id, room_id));
  const message = list?.messages.find(({ id }) => sameId(id, message_id));
  if (!list || !message) return state;
  const groups = rebuild(message.reactions ?? []);
  if (groups.length === 0 && !message.reactions) return state;
  const reactions = groups.length > 0 ? groups : undefined;
  const changed: RoomMessages = {
    ...list,
    messages: list.messages.map((m) => (sameId(m.id, message_id) ? { ...m, reactions } : m)),
  };
  return withChat(state, { messages: state.chat.messages.map((r) => (r === list ? changed : r)) });
}

/** A message that the server has not confirmed yet. */
export const isPending = (message: Pick<ChatMessage, 'id'>) => Number(message.id) <= 0;

/**
 * The stored messages together with those missed while the connection was down: each once, newest
 * first. A pending message stays until its stored copy is among the missed ones; each copy settles
 * one, so that the same text sent twice is not lost.
 */
function mergeMissed(stored: ChatMessage[], missed: ChatMessage[]): ChatMessage[] {
  const missedIds = new Set(missed.map(({ id }) => Number(id)));
  const storedIds = new Set(stored.map(({ id }) => Number(id)));
  const arrivals = missed.filter(({ id }) => !storedIds.has(Number(id)));
  const kept = [...stored].reverse().filter((message) => {
    if (!isPending(message)) return !missedIds.has(Number(message.id));
    const copy = arrivals.findIndex(
      ({ user_id, content }) => sameId(user_id, message.user_id) && content === message.content,
    );
    if (copy >= 0) arrivals.splice(copy, 1);
    return copy < 0;
  });
  const time = ({ created_at }: ChatMessage) => new Date(created_at).getTime();
  const latest = new Map(missed.map((message) => [Number(message.id), message]));
  return [...kept, ...latest.values()].sort(
    (a, b) => time(b) - time(a) || Number(b.id) - Number(a.id),
  );
}

export const chatCases: Cases<ChatKey> = {
  SET_CHATROOMS: (state, { rooms }) => withChat(state, { rooms }),
  ADD_CHATROOM: (state, room) =>
    withChat(state, {
      rooms: [...state.chat.rooms, room],
      messages: [...state.chat.messages, { room_id: room.room_id, messages: [] }],
    }),
  REMOVE_ROOM: (state, { roomId }) => {
    const others = <T extends { room_id: Id }>(list: T[]) =>
      list.filter(({ room_id }) => !sameId(room_id, roomId));
    const rooms = others(state.chat.rooms);
    const messages = others(state.chat.messages);
    const unchanged =
      rooms.length === state.chat.rooms.length && messages.length === state.chat.messages.length;
    return unchanged ? state : withChat(state, { rooms, messages });
  },
  UPDATE_ROOM: (state, { room_id, updateVal }) =>
    changeRoom(state, room_id, (room) => ({ ...room, ...updateVal })),
  CLEAR_UNREAD: (state, { room_id }) =>
    changeRoom(state, room_id, (room) => ({ ...room, unread: [] })),
  SET_UNREADMESSAGE: (state, { roomId, messageId }) =>
    changeRoom(state, roomId, (room) => ({
      ...room,
      unread: [...(room.unread ?? []), messageId],
    })),

  SET_USERS: (state, { users }) => withChat(state, { users }),
  ADD_NEWUSERS: (state, { room_id, users: joined }) => {
    const joins = (id: Id) => joined.some(({ user_id }) => sameId(user_id, id));
    const next = changeRoom(state, room_id, (room) => ({
      ...room,
      participants: [
        ...room.participants.filter(({ id }) => !joins(id)),
        ...joined.map(({ user_id, admin, active }) => ({ id: user_id, admin, active })),
      ],
    }));
    if (next === state) return state;
    return withChat(next, {
      users: [
        ...state.chat.users.filter(({ user_id }) => !joins(user_id)),
        ...joined.map(({ user_id, user_name, img, type, isOnline }) => ({
          user_id,
          user_name,
          img,
          type,
          isOnline,
        })),
      ],
    });
  },
  SET_USERSTATUS: (state, { status: { user_id, isOnline } }) => {
    const users = change(state.chat.users, 'user_id', user_id, (user) => ({ ...user, isOnline }));
    return users === state.chat.users ? state : withChat(state, { users });
  },

  SET_CHATROOMSMESSAGES: (state, { messages }) => withChat(state, { messages }),
  SET_CHATMESSAGE: (state, message) =>
    changeMessages(state, message.room_id, (messages) => [message, ...messages]),
  SET_CHATOWNMESSAGE: (state, { tempId, ...message }) =>
    changeMessages(state, message.room_id, (messages) => {
      const isCopy = ({ id }: ChatMessage) => sameId(id, message.id);
      if (messages.some(({ id }) => sameId(id, tempId))) {
        // The copy may already be there, from catching up after a lost connection.
        return messages.filter((m) => !isCopy(m)).map((m) => (sameId(m.id, tempId) ? message : m));
      }
      // The list was loaded again in between: without this the sent message would disappear.
      return messages.some(isCopy) ? messages : [message, ...messages];
    }),
  SET_OLDMESSAGES: (state, { roomId, messages: older }) =>
    changeMessages(state, roomId, (messages) => [...messages, ...older]),
  ADD_SKIPPED_MESSAGES: (state, { messages: missed }) => {
    let changed = false;
    const messages = state.chat.messages.map((room) => {
      const ofRoom = missed.filter(({ room_id }) => sameId(room_id, room.room_id));
      if (ofRoom.length === 0) return room;
      changed = true;
      return { ...room, messages: mergeMissed(room.messages, ofRoom) };
    });
    return changed ? withChat(state, { messages }) : state;
  },

  ADD_MESSAGE_REACTION: (state, { user, reaction_type, ...where }) =>
    changeReactions(state, where, (groups) => {
      if (!groups.some((group) => group.reaction_type === reaction_type)) {
        return [...groups, { reaction_type, count: 1, users: [user] }];
      }
      return groups.map((group) => {
        if (group.reaction_type !== reaction_type) return group;
        const users = [...group.users, user];
        return { ...group, users, count: users.length };
      });
    }),
  REMOVE_MESSAGE_REACTION: (state, { user, reaction_type, ...where }) =>
    changeReactions(state, where, (groups) =>
      groups
        .map((group) => {
          if (group.reaction_type !== reaction_type) return group;
          const users = group.users.filter(({ id }) => !sameId(id, user.id));
          return { ...group, users, count: users.length };
        })
        .filter(({ count }) => count > 0),
    ),
  SET_DELIVEREDMESSAGE: (state, { message_id, room_id, delivered_at, receiver_id }) => {
    const list = state.chat.messages.find((room) => sameId(room.room_id, room_id));
    const message = list?.messages.find(({ id }) => sameId(id, message_id));
    if (!message) return state;
    const delivered = { ...message.delivered, [receiver_id]: delivered_at };
    return changeMessages(state, room_id, (messages) =>
      messages.map((m) => (m === message ? { ...m, delivered } : m)),
    );
  },
  SET_READMESSAGE: (state, { message_ids, room_id, read_at, receiver_id }) => {
    const ids = new Set(message_ids.map(Number));
    return changeMessages(state, room_id, (messages) =>
      messages.map((m) =>
        ids.has(Number(m.id)) ? { ...m, read: { ...m.read, [receiver_id]: read_at } } : m,
      ),
    );
  },
  SET_DELETEDMESSAGE: (state, { message_id, room_id }) =>
    changeMessages(state, room_id, (messages) =>
      messages.map((m) => (sameId(m.id, message_id) ? { ...m, visible: 0 } : m)),
    ),

  SET_CHATACTIVESERVICES: (state, activeServices) => withChat(state, { activeServices }),
  UPDATE_CHAT_ACTIVESERVICE: (state, { service_id, updateVal }) => {
    const { activeServices } = state.chat;
    const changed = change(activeServices, 'service_id', service_id, (service) => ({
      ...service,
      ...updateVal,
    }));
    return changed === activeServices ? state : withChat(state, { activeServices: changed });
  },
  SET_SUPPORT_DATA: (state, { chats, users }) => ({
    ...state,
    support: chats,
    supportUsers: users,
  }),
  SET_AI_SERVICES: (state, { ai_services }) => ({ ...state, ai_services }),
};
