import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { store, typedUseSelector } from '../../core/store';
import { type RoomEntry, roomEntries } from './entries';

/**
 * All rooms, for a list of them. Beneath another screen the list rests: else each message in an open
 * room would sort and draw every room under it.
 */
export function useRoomEntries(): RoomEntry[] {
  const navigation = useNavigation();
  const [chat, setChat] = useState(() => store.getState().chat);
  useFocusEffect(
    useCallback(() => {
      // A room that has just been opened changes the chats before this screen hears that it is covered.
      const look = () => navigation.isFocused() && setChat(store.getState().chat);
      look();
      return store.subscribe(look);
    }, [navigation]),
  );
  const me = typedUseSelector((state) => state.user?.id);
  return useMemo(() => roomEntries(chat, me), [chat, me]);
}
