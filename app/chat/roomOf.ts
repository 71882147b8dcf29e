import { type ChatRoom, type StoreState, sameId, store } from '../core/store';

/** The room with this id, which links and notifications give as text. */
export const roomOf = (
  roomId: number | string | undefined,
  { chat }: Pick<StoreState, 'chat'> = store.getState(),
): ChatRoom | undefined => chat.rooms.findLast(({ room_id }) => sameId(room_id, roomId));
