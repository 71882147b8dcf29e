/*
 * Turns the server's socket events into changes of the store. `bindEvents` sends all of them
 * through one `gather` to `handle`, which works through them in order, joins neighbouring messages
 * into a single `receive` and gives the rest to their handlers. Messages and echoes also settle
 * what the outbox still holds, and messages that are news to the user go on to `answer`.
 */
import { sendEvent } from '../../core/diagnostics/sendEvent';
import { flag, list, maybe, record } from '../../core/kinds';
import {
  type ActiveService,
  type ChatMessage,
  type ChatRoom,
  chatActions,
  type NewChatUser,
  type OwnChatMessage,
  sameId,
  store,
} from '../../core/store';
import { activeService, chatRoom, chatUser } from '../../core/store/chatRecords';
import { readMessages } from '../api';
import { aboutReaction, confirmDeed } from '../delivery/deeds';
import { confirm, confirmLate } from '../delivery/outbox';
import { gather } from './gather';
import { answer } from './receipts';
import type { socket as Socket } from './socket';

/**
 * Takes the payload from the action creator's first parameter, so these event types follow the
 * store when it changes.
 */
type Payload<K extends keyof typeof chatActions> = Parameters<(typeof chatActions)[K]>[0];
interface ReactionEvent extends Omit<Payload<'addMessageReaction'>, 'user'> {
  type: string;
  user: { id: number; name: string; image?: string; img?: string };
}
type Update = { action: string; type: string } & (
  | { type: 'room'; data: Partial<ChatRoom> & { room_id: number } }
  | { type: 'activeServices'; data: Partial<ActiveService> & { service_id: number } }
);

const { dispatch } = store;

const members = list(
  record({ ...chatUser.fields, admin: maybe(flag), active: maybe(flag) }),
  'user_id',
);

/** Of a record that was read whole, the fields that were sent. */
const partOf = <T extends object>(whole: T, sent: object): Partial<T> =>
  Object.fromEntries(Object.keys(sent).map((name) => [name, whole[name as keyof T]])) as Partial<T>;

/** The server's echo of what this phone has sent. */
const isEcho = (message: ChatMessage | OwnChatMessage): message is OwnChatMessage =>
  'tempId' in message && Boolean(message.tempId);

/** Messages that came one after the other. */
function receive(messages: ChatMessage[]): void {
  const [first, ...others] = messages;
  // `handle` also calls this when no message has been collected.
  if (!first) return;
  // The ids are needed below: a ready answer sent from this phone has author 0, and without them
  // it would pass for somebody else's news.
  const confirmed = confirmLate(messages);
  // One by one, hundreds would copy the list of their room hundreds of times.
  dispatch(
    others.length > 0
      ? chatActions.addSkippedMessages(messages)
      : chatActions.setChatMessage(first),
  );
  const me = Number(store.getState().user?.id);
  // The others were written or read by the user, if on another phone. A ready answer names no author.
  const isNews = ({ id, user_id, read }: ChatMessage) =>
    !confirmed.has(id) && !sameId(user_id, me) && !read?.[me];
  answer(messages.filter(isNews));
}

/** What each event of the server changes. */
const handlers = {
  // `handle` collects ordinary messages itself. From there come echoes, or a payload of which
  // `readMessages` gave nothing.
  message(message: ChatMessage | OwnChatMessage) {
    if (!isEcho(message)) return receive([message]);
    confirm(message);
    dispatch(chatActions.setChatOwnMessage(message));
  },
  delivered: (receipt: Payload<'setMessageDelivered'>) =>
    dispatch(chatActions.setMessageDelivered(receipt)),
  read: (receipt: Payload<'setMessageRead'>) => dispatch(chatActions.setMessageRead(receipt)),
  status: ({ user_id, isOnline }: Payload<'setUserStatus'>) =>
    dispatch(chatActions.setUserStatus({ user_id, isOnline: flag(isOnline) })),
  room({ room, users }: { room: ChatRoom; users?: NewChatUser[] }) {
    dispatch(chatActions.addRoom(chatRoom(room)));
    if (users) dispatch(chatActions.addChatUsers({ room_id: room.room_id, users: members(users) }));
  },
  remove_room: ({ roomId }: { roomId: number }) => dispatch(chatActions.removeRoom(roomId)),
  message_reaction({ type, user: { id, name, image, img }, ...rest }: ReactionEvent) {
    const { message_id, room_id, reaction_type } = rest;
    // The picture may come as `image` or `img`; the store gets it as `img`, and `image` wins when
    // both are there.
    const change = { message_id, room_id, reaction_type, user: { id, name, img: image ?? img } };
    if (type !== 'add' && type !== 'remove') return;
    const { addMessageReaction, removeMessageReaction } = chatActions;
    const action = type === 'add' ? addMessageReaction(change) : removeMessageReaction(change);
    if (sameId(id, store.getState().user?.id)) confirmDeed(aboutReaction(change), action);
    dispatch(action);
  },
  delete({ message_id, room_id }: Payload<'setDeletedMessage'>) {
    dispatch(chatActions.setDeletedMessage({ message_id, room_id }));
    // Names just this message, so the room's other unread ones still count.
    dispatch(chatActions.clearUnread(room_id, [message_id]));
  },
  updates({ action, type, data }: Update) {
    if (action !== 'update') return;
    if (type === 'room') {
      // `chatRoom` reads the change as if it were a whole room. `partOf` then keeps only the
      // fields that were sent, so that nothing else in the stored room is overwritten: `{ room_id:
      // 7, locked: '0' }` becomes `{ room_id: 7, locked: false }`.
      dispatch(chatActions.updateRoom(data.room_id, partOf(chatRoom(data), data)));
    }
    if (type === 'activeServices') {
      dispatch(chatActions.updateActiveService(data.service_id, partOf(activeService(data), data)));
    }
  },
};

/** Each event of the server with what it brings. */
export type ChatEvents = {
  /**
   * Derived from the handlers, as are the names that `bindEvents` listens to, so a new handler
   * needs no second entry.
   */
  [Event in keyof typeof handlers]: Parameters<(typeof handlers)[Event]>[0];
};

interface Event {
  name: keyof ChatEvents;
  payload: unknown;
}

/** In their order. What one event lacks must not cost the others. */
function handle(events: Event[]): void {
  let messages: ChatMessage[] = [];
  const attempt = (work: () => void) => {
    try {
      work();
    } catch (error) {
      sendEvent('CHAT-EVENT', error);
    }
  };
  const receiveAll = () => {
    const due = messages;
    // Emptied before the work, so that messages whose handling throws are not received again with
    // the next run.
    messages = [];
    attempt(() => receive(due));
  };
  // Two messages, a `read` and another message become three steps: `receive` with two, the `read`
  // handler, `receive` with one.
  for (const { name, payload } of events) {
    const [message] = name === 'message' ? readMessages([payload as ChatMessage]) : [];
    if (message && !isEcho(message)) messages.push(message);
    else {
      // What was collected goes first, since a receipt or a deletion may concern one of those
      // messages.
      receiveAll();
      attempt(() => (handlers[name] as (payload: unknown) => void)(message ?? payload));
    }
  }
  // A run at the end has no later event to push it out.
  receiveAll();
}

export function bindEvents(socket: typeof Socket): void {
  // One queue for all names keeps the order between different events; with a queue for each, a
  // deletion could overtake its message.
  const inTurn = gather(handle);
  for (const name of Object.keys(handlers) as Event['name'][]) {
    socket.on(name, (payload) => inTurn({ name, payload }));
  }
}
