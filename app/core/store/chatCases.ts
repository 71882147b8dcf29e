/*
 * Holds the state steps for rooms, chat users, messages, reactions, receipts and services. Most
 * cases go through a chain of helpers: `changeMessage` calls `changeMessages`, which calls
 * `change`, and each level hands the rebuilt part up to be copied into its parent. A callback that
 * gives back the object it received means "no change", and the helpers pass this up until the old
 * state itself is returned. A new callback must therefore copy only when something differs, and
 * never modify what it gets.
 */
import type { Cases } from './accountCases';
import type { ChatMessage, ChatRoom, Reaction, ReactionUser } from './chatRecords';
import { keepEqual } from './keepEqual';
import {
  addMessage,
  addPage,
  confirmMessage,
  isPending,
  mergeMissed,
  replaceLists,
} from './messageLists';
import { type Id, sameId } from './sameId';
import type { StoreState } from './state';

type Chat = StoreState['chat'];

const withChat = (state: StoreState, part: Partial<Chat>): StoreState => ({
  ...state,
  chat: { ...state.chat, ...part },
});

/**
 * Rebuilds the record with this id and moves it to the end of its list; the history of closed
 * rooms shows that order. Gives the list itself when nothing changes.
 */
function change<K extends string, T extends { [P in K]: Id }>(
  list: T[],
  key: K,
  id: Id,
  rebuild: (record: T) => T,
): T[] {
  // What changed last is looked for first: a busy room costs the same among ten and a thousand.
  const index = list.findLastIndex((record) => sameId(record[key], id));
  // For an unknown id the index is -1 and this is undefined, so the list comes back as it is.
  const found = list[index];
  const rebuilt = found && rebuild(found);
  if (!rebuilt || rebuilt === found) return list;
  // The copy comes before the splice, because the old list still belongs to the previous state.
  const next = list.slice();
  next.splice(index, 1);
  next.push(rebuilt);
  return next;
}

function changeRoom(state: StoreState, id: Id, rebuild: (room: ChatRoom) => ChatRoom): StoreState {
  const rooms = change(state.chat.rooms, 'room_id', id, rebuild);
  return rooms === state.chat.rooms ? state : withChat(state, { rooms });
}

/**
 * Does nothing for a room without a message list, which is why ADD_CHATROOM creates an empty one.
 * A changed list moves to the end among the rooms' lists; the order of its messages is up to
 * `rebuild`.
 */
function changeMessages(
  state: StoreState,
  roomId: Id,
  rebuild: (messages: ChatMessage[]) => ChatMessage[],
): StoreState {
  const lists = change(state.chat.messages, 'room_id', roomId, (list) => {
    const messages = rebuild(list.messages);
    return messages === list.messages ? list : { ...list, messages };
  });
  return lists === state.chat.messages ? state : withChat(state, { messages: lists });
}

/** Rebuilds one message in its place. */
const changeMessage = (
  state: StoreState,
  { room_id, message_id }: { room_id: Id; message_id: Id },
  rebuild: (message: ChatMessage) => ChatMessage,
): StoreState =>
  changeMessages(state, room_id, (messages) => {
    // Searches from the front, where the newest messages are. The message is later written back at
    // this index, since the order of a room's messages has a meaning and must not shift.
    const index = messages.findIndex(({ id }) => sameId(id, message_id));
    const found = messages[index];
    const rebuilt = found && rebuild(found);
    if (!rebuilt || rebuilt === found) return messages;
    const next = messages.slice();
    next[index] = rebuilt;
    return next;
  });

const changeReactions = (
  state: StoreState,
  where: { room_id: Id; message_id: Id },
  rebuild: (groups: Reaction[]) => Reaction[],
): StoreState =>
  changeMessage(state, where, (message) => {
    // The fallback is a fresh array, so `rebuild` must return the very array it got to signal no
    // change. Otherwise a message without reactions would be copied for nothing.
    const held = message.reactions ?? [];
    const groups = rebuild(held);
    if (groups === held) return message;
    return { ...message, reactions: groups.length > 0 ? groups : undefined };
  });

/** A group that nobody is left in goes. */
const withUsers = (groups: Reaction[], changed: Reaction, users: ReactionUser[]) =>
  groups
    .map((group) => (group === changed ? { ...group, users, count: users.length } : group))
    .filter(({ count }) => count > 0);

export const chatCases = {
  SET_CHATROOMS: (state, { rooms }) =>
    withChat(state, { rooms: keepEqual(state.chat.rooms, rooms, 'room_id') }),
  ADD_CHATROOM: (state, room) => {
    // The callback always makes a new room, so a different state means that the room was found.
    // Fields that the announcement lacks, such as `unread`, survive the merge.
    const known = changeRoom(state, room.room_id, (old) => ({ ...old, ...room }));
    if (known !== state) return known;
    return withChat(state, {
      rooms: [...state.chat.rooms, room],
      messages: [...state.chat.messages, { room_id: room.room_id, messages: [] }],
    });
  },
  // `filter` gives a new array even when nothing is dropped, so lengths are compared instead of
  // identity.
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
  CLEAR_UNREAD: (state, { room_id, message_ids }) =>
    changeRoom(state, room_id, (room) => {
      const { unread = [] } = room;
      // Ids may come as text or numbers, so both sides are turned into numbers. With unread [4, 5]
      // and seen ['4'], [5] remains.
      const seen = new Set(message_ids.map(Number));
      const others = unread.filter((id) => !seen.has(Number(id)));
      return others.length < unread.length ? { ...room, unread: others } : room;
    }),
  SET_UNREADMESSAGE: (state, { roomId, messageId }) =>
    changeRoom(state, roomId, (room) => {
      const unread = room.unread ?? [];
      // An id told twice is kept once, and the room then keeps its place too.
      if (unread.some((id) => sameId(id, messageId))) return room;
      return { ...room, unread: [...unread, messageId] };
    }),

  SET_USERS: (state, { users }) =>
    withChat(state, { users: keepEqual(state.chat.users, users, 'user_id') }),
  // Someone who joins again is taken out first and then appended, in the participants as in the
  // users, so nobody is listed twice. If the room is unknown, the users are left alone as well.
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
    // Builds on `next`, not on `state`, or the new participants would be lost. The room fields
    // `admin` and `active` are left out of the user records.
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

  SET_CHATROOMSMESSAGES: (state, { messages }) =>
    withChat(state, { messages: replaceLists(state.chat.messages, messages) }),
  SET_CHATMESSAGE: (state, message) =>
    changeMessages(state, message.room_id, (messages) => addMessage(messages, message)),
  // `tempId` is split off here, so it only serves to find the temporary message and is not stored
  // with the copy.
  SET_CHATOWNMESSAGE: (state, { tempId, ...message }) =>
    changeMessages(state, message.room_id, (messages) => confirmMessage(messages, tempId, message)),
  SET_OLDMESSAGES: (state, { roomId, messages: older }) =>
    changeMessages(state, roomId, (messages) => addPage(messages, older)),
  ADD_SKIPPED_MESSAGES: (state, { messages: missed }) => {
    // Collects the rooms concerned once, so that lists without missed messages stay the same
    // objects.
    const rooms = new Set(missed.map(({ room_id }) => Number(room_id)));
    const isConcerned = ({ room_id }: { room_id: Id }) => rooms.has(Number(room_id));
    if (!state.chat.messages.some(isConcerned)) return state;
    // Maps in place instead of using `change`: several rooms can be updated in one step, and none
    // moves to the end.
    const messages = state.chat.messages.map((room) =>
      isConcerned(room)
        ? {
            ...room,
            messages: mergeMissed(
              room.messages,
              missed.filter(({ room_id }) => sameId(room_id, room.room_id)),
            ),
          }
        : room,
    );
    return withChat(state, { messages });
  },

  // `where` is what remains of the payload, the room and message ids that find the message.
  ADD_MESSAGE_REACTION: (state, { user, reaction_type, ...where }) =>
    changeReactions(state, where, (groups) => {
      const known = groups.find((group) => group.reaction_type === reaction_type);
      if (!known) return [...groups, { reaction_type, count: 1, users: [user] }];
      // The user's own reaction is in the store before the server tells of it.
      if (known.users.some(({ id }) => sameId(id, user.id))) return groups;
      return withUsers(groups, known, [...known.users, user]);
    }),
  REMOVE_MESSAGE_REACTION: (state, { user, reaction_type, ...where }) =>
    changeReactions(state, where, (groups) => {
      const known = groups.find((group) => group.reaction_type === reaction_type);
      // If the group is missing or the user is not in it, the groups go back unchanged. When the
      // last user leaves, the count falls to 0, the group is dropped, and without other groups the
      // message's `reactions` becomes undefined.
      const users = known?.users.filter(({ id }) => !sameId(id, user.id)) ?? [];
      if (!known || users.length === known.users.length) return groups;
      return withUsers(groups, known, users);
    }),
  // Receipts are keyed by receiver: a second one from the same user replaces the time, those of
  // others stay.
  SET_DELIVEREDMESSAGE: (state, { delivered_at, receiver_id, ...where }) =>
    changeMessage(state, where, (message) => ({
      ...message,
      delivered: { ...message.delivered, [receiver_id]: delivered_at },
    })),
  SET_READMESSAGE: (state, { message_ids, room_id, read_at, receiver_id }) => {
    const ids = new Set(message_ids.map(Number));
    // Checks for a match before mapping, as `map` would give a new list even when no message is
    // concerned.
    return changeMessages(state, room_id, (messages) =>
      messages.some(({ id }) => ids.has(Number(id)))
        ? messages.map((message) =>
            ids.has(Number(message.id))
              ? { ...message, read: { ...message.read, [receiver_id]: read_at } }
              : message,
          )
        : messages,
    );
  },
  // A temporary message is removed from the list, while one that the server knows stays in place
  // with `visible` 0. Deleting either a second time changes nothing.
  SET_DELETEDMESSAGE: (state, where) =>
    // Nobody else has seen what never left, and nobody misses it.
    isPending({ id: Number(where.message_id) })
      ? changeMessages(state, where.room_id, (messages) => {
          const others = messages.filter(({ id }) => !sameId(id, where.message_id));
          return others.length < messages.length ? others : messages;
        })
      : changeMessage(state, where, (message) =>
          message.visible ? { ...message, visible: 0 } : message,
        ),

  SET_CHATACTIVESERVICES: (state, services) =>
    withChat(state, {
      activeServices: keepEqual(state.chat.activeServices, services, 'service_id'),
    }),
  // The changed service moves to the end of the list, as rooms do.
  UPDATE_CHAT_ACTIVESERVICE: (state, { service_id, updateVal }) => {
    const { activeServices } = state.chat;
    const changed = change(activeServices, 'service_id', service_id, (service) => ({
      ...service,
      ...updateVal,
    }));
    return changed === activeServices ? state : withChat(state, { activeServices: changed });
  },
  // These two lists sit at the top level of the state, not under `chat`, so `withChat` can't be
  // used.
  SET_SUPPORT_DATA: (state, { chats, users }) => ({
    ...state,
    support: chats,
    supportUsers: users,
  }),
  SET_AI_SERVICES: (state, { ai_services }) => ({
    ...state,
    ai_services: keepEqual(state.ai_services, ai_services, 'id'),
  }),
} satisfies Partial<Cases>;
