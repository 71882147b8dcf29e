import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { isRefusal } from '../../core/http/errors';
import {
  type ChatMessage,
  type ChatRoom,
  type ChatUser,
  sameId,
  typedUseSelector,
} from '../../core/store';
import { setChats } from '../bootstrap';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';

export const useRoom = (roomId: number | string | undefined): ChatRoom | undefined =>
  typedUseSelector((state) => roomOf(roomId, state));

/**
 * The room of a screen. Reads the chats once more for a room that the phone does not know: the notification
 * of a first message can be tapped before they are here. A room that was here and has gone stays gone.
 */
export function useOpenedRoom(roomId: number | string) {
  const room = useRoom(roomId);
  const [seen, setSeen] = useState<number | string>();
  if (room && seen !== roomId) setSeen(roomId);
  const { isFetching } = useQuery({
    queryKey: ['chats-for', Number(roomId)],
    queryFn: () => setChats().then(() => true),
    enabled: !room && seen !== roomId,
    retry: (_, error) => !isRefusal(error),
    gcTime: 0,
  });
  return { room, isLookedFor: !room && isFetching };
}

export const useMessages = (roomId: number): ChatMessage[] =>
  typedUseSelector((state) => messagesOf(roomId, state));

/** The one with whom the user shares a one-to-one room. */
export const useOtherPerson = (room: ChatRoom | undefined): ChatUser | undefined =>
  typedUseSelector(({ chat, user }) => {
    const other = room?.participants.find(({ id }) => !sameId(id, user?.id));
    return other && chat.users.find(({ user_id }) => sameId(user_id, other.id));
  });
