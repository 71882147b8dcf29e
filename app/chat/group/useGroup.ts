import type { ChatRoom } from '../../core/store';
import { useLeaveWhen } from '../../ui/useGoBack';
import { useRoom } from '../room/useRoom';
import type { RoomId } from './api';

/** The group of a screen. The screen closes once the user is no longer in it, whoever saw to that. */
export function useGroup(roomId: RoomId): ChatRoom | undefined {
  const room = useRoom(roomId);
  useLeaveWhen(!room);
  return room;
}
