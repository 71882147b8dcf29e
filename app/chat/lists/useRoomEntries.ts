import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import { typedUseSelector } from '../../core/store';
import { type RoomEntry, roomEntries } from './entries';

const isKept = () => true;

/**
 * All rooms, for a list of them. Beneath another screen the list rests: else each message in an open
 * room would sort and draw every room under it.
 */
export function useRoomEntries(): RoomEntry[] {
  const isShown = useIsFocused();
  const chat = typedUseSelector((state) => state.chat, isShown ? undefined : isKept);
  const me = typedUseSelector((state) => state.user?.id);
  return useMemo(() => roomEntries(chat, me), [chat, me]);
}
