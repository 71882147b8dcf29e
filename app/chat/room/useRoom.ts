import {
  type ChatMessage,
  type ChatRoom,
  type ChatUser,
  sameId,
  typedUseSelector,
} from '../../core/store';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';

export const useRoom = (roomId: number | string | undefined): ChatRoom | undefined =>
  typedUseSelector((state) => roomOf(roomId, state));

export const useMessages = (roomId: number): ChatMessage[] =>
  typedUseSelector((state) => messagesOf(roomId, state));

/** The one with whom the user shares a one-to-one room. */
export const useOtherPerson = (room: ChatRoom | undefined): ChatUser | undefined =>
  typedUseSelector(({ chat, user }) => {
    const other = room?.participants.find(({ id }) => !sameId(id, user?.id));
    return other && chat.users.find(({ user_id }) => sameId(user_id, other.id));
  });
