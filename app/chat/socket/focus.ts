import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** The room whose screen is in front; the receipt for a message that arrives depends on it. */
export const chatFocus: { focusedRoom: number | null } = { focusedRoom: null };

export function useFocusedRoom(roomId: number): void {
  useFocusEffect(
    useCallback(() => {
      chatFocus.focusedRoom = roomId;
      return () => {
        // A room that was opened on top has set its own id by now.
        if (chatFocus.focusedRoom === roomId) chatFocus.focusedRoom = null;
      };
    }, [roomId]),
  );
}
