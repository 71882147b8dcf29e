import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { getChatRouteForRoom } from '../../core/links/chatRoute';
import type { ChatRoom } from '../../core/store';

/**
 * Links and notifications know a room's id, not always its kind. Tells whether the room belongs to
 * this screen; if not, the right one takes its place.
 */
export function useOwnScreen(
  room: ChatRoom | undefined,
  screen: 'ChatBox' | 'EhrChatBox',
): boolean {
  const navigation = useNavigation();
  const own = room && getChatRouteForRoom(room);
  const other = own && own.name !== screen ? own.name : undefined;
  useEffect(() => {
    if (!other || !room) return;
    const { name, params } = getChatRouteForRoom(room);
    // As the app's first screen this one is drawn before its navigator takes actions.
    const timer = setTimeout(() => navigation.dispatch(StackActions.replace(name, params)), 5);
    return () => clearTimeout(timer);
  }, [other, room, navigation]);
  return !other;
}
