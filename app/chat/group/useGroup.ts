import { useEffect } from 'react';
import type { ChatRoom } from '../../core/store';
import { useLeave } from '../../ui/useGoBack';
import { useRoom } from '../room/useRoom';
import type { RoomId } from './api';

/** The group of a screen. The screen closes once the user is no longer in it, whoever saw to that. */
export function useGroup(roomId: RoomId): ChatRoom | undefined {
  const room = useRoom(roomId);
  const leave = useLeave();
  const isOut = !room;
  useEffect(() => {
    if (isOut) leave();
  }, [isOut, leave]);
  return room;
}
