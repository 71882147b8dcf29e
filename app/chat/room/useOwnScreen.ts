import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { getChatRouteForRoom } from '../../core/links/chatRoute';
import type { To } from '../../core/navigation/route';
import type { ChatRoom } from '../../core/store';
import { useLeave } from '../../ui/useGoBack';

/**
 * Links and notifications know a room's id, not always its kind. Tells whether the room belongs to
 * this screen; if not, the right one takes its place.
 */
export function useOwnScreen(
  room: ChatRoom | undefined,
  screen: 'ChatBox' | 'EhrChatBox',
): boolean {
  const leave = useLeave();
  const own = room && getChatRouteForRoom(room);
  const other = own && own.name !== screen ? own.name : undefined;
  useFocusEffect(
    useCallback(() => {
      if (!other || !room) return;
      const { name, params } = getChatRouteForRoom(room);
      // As the app's first screen this one is drawn before its navigator takes actions.
      const timer = setTimeout(() => leave(...([name, params] as To<typeof name>)), 5);
      return () => clearTimeout(timer);
    }, [other, room, leave]),
  );
  return !other;
}
