import { type ChatMessage, type StoreState, sameId, store } from '../core/store';

const none: ChatMessage[] = [];

/** What the store holds of a room, newest first. */
export const messagesOf = (
  roomId: number,
  { chat }: Pick<StoreState, 'chat'> = store.getState(),
): ChatMessage[] =>
  chat.messages.findLast(({ room_id }) => sameId(room_id, roomId))?.messages ?? none;
