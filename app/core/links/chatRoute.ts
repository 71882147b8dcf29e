/*
 * Maps a room to its chat screen's route name and params, testing for a group before the type.
 */
import type { ChatRoom } from '../store';

/** The screen that shows a room. */
export function getChatRouteForRoom({
  isGroup,
  type,
  room_id,
}: Pick<ChatRoom, 'isGroup' | 'type' | 'room_id'>) {
  // The param names differ: GroupChatBox is given roomId, the other two room_id.
  if (isGroup) return { name: 'GroupChatBox', params: { roomId: room_id } } as const;
  return { name: type === 'ehr' ? 'EhrChatBox' : 'ChatBox', params: { room_id } } as const;
}
