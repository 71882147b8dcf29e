import { useEffect } from 'react';
import { useLeave } from '../../ui/useGoBack';
import { useOpenedRoom } from '../room/useRoom';
import type { RoomId } from './api';

/** The group of a screen. Closes the screen once the user is no longer in it: left, or taken out. */
export function useGroup(roomId: RoomId) {
  const opened = useOpenedRoom(roomId);
  const leave = useLeave();
  const isOut = !opened.room && !opened.isLookedFor;
  useEffect(() => {
    if (isOut) leave();
  }, [isOut, leave]);
  return opened;
}
