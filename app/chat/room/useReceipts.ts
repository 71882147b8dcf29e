import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { appState } from '../../core/platform/appState';
import type { ChatRoom } from '../../core/store';
import { readRoom } from '../socket/receipts';

/**
 * Tells the senders that the user has seen what waited here: when the room comes to the front, when
 * more was marked unread since, and when the app itself returns to the front.
 */
export function useReceipts({ room_id, unread }: ChatRoom): void {
  useFocusEffect(
    useCallback(() => {
      const read = () => readRoom({ room_id, unread });
      read();
      return appState.onChange(read);
    }, [room_id, unread]),
  );
}
