import { sendEvent } from '../../core/diagnostics/sendEvent';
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
import { wholeRoom } from '../api';
import { confirm } from '../delivery/outbox';
import { gather } from './gather';
import { answerMessage } from './receipts';
import type { socket as Socket } from './socket';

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

/** What each event of the server changes. */
const handlers = {
  message(message: ChatMessage | OwnChatMessage) {
    if ('tempId' in message && message.tempId) {
      confirm(message);
      dispatch(chatActions.setChatOwnMessage(message));
      return;
    }
    dispatch(chatActions.setChatMessage(message));
    const me = Number(store.getState().user?.id);
    // Written or read by the user on another phone.
    if (sameId(message.user_id, me) || message.read?.[me]) return;
    answerMessage(message);
  },
  delivered: (receipt: Payload<'setMessageDelivered'>) =>
    dispatch(chatActions.setMessageDelivered(receipt)),
  read: (receipt: Payload<'setMessageRead'>) => dispatch(chatActions.setMessageRead(receipt)),
  status: (status: Payload<'setUserStatus'>) => dispatch(chatActions.setUserStatus(status)),
  room({ room, users }: { room: ChatRoom; users?: NewChatUser[] }) {
    dispatch(chatActions.addRoom(wholeRoom(room)));
    if (users) dispatch(chatActions.addChatUsers({ room_id: room.room_id, users }));
  },
  remove_room: ({ roomId }: { roomId: number }) => dispatch(chatActions.removeRoom(roomId)),
  message_reaction({ type, user: { id, name, image, img }, ...rest }: ReactionEvent) {
    const { message_id, room_id, reaction_type } = rest;
    const change = { message_id, room_id, reaction_type, user: { id, name, img: image ?? img } };
    if (type === 'add') dispatch(chatActions.addMessageReaction(change));
    if (type === 'remove') dispatch(chatActions.removeMessageReaction(change));
  },
  delete: ({ message_id, room_id }: Payload<'setDeletedMessage'>) =>
    dispatch(chatActions.setDeletedMessage({ message_id, room_id })),
  updates({ action, type, data }: Update) {
    if (action !== 'update') return;
    if (type === 'room') {
      const { room_id, ...changed } = data;
      dispatch(chatActions.updateRoom(room_id, changed));
    }
    if (type === 'activeServices') {
      const { service_id, ...changed } = data;
      dispatch(chatActions.updateActiveService(service_id, changed));
    }
  },
};

/** Each event of the server with what it brings. */
export type ChatEvents = {
  [Event in keyof typeof handlers]: Parameters<(typeof handlers)[Event]>[0];
};

export function bindEvents(socket: typeof Socket): void {
  const inTurn = gather((error) => sendEvent('CHAT-EVENT', error));
  for (const [event, handle] of Object.entries(handlers)) {
    socket.on(event, (payload) => inTurn(() => (handle as (payload: unknown) => void)(payload)));
  }
}
