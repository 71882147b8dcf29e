import { type ChatRoom, type StoreState, store } from '../core/store';

/** The room with this id, which links and notifications give as text. */
export const roomOf = (
  roomId: number | string | undefined,
  { chat }: Pick<StoreState, 'chat'> = store.getState(),
): ChatRoom | undefined => chat.rooms.findLast(({ room_id }) => Number(room_id) === Number(roomId));
