/*
 * Draws the row of a chat list for one room. `renderRoom` picks the card by `isGroup` and, for a
 * one-to-one room, passes on the first of the entry's people. Both cards spread what `newsOf`
 * makes of the room and its newest message into a `ChatRow`, and a press opens the room's screen.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { getChatRouteForRoom } from '../../core/links/chatRoute';
import { open } from '../../core/navigation/navigationRef';
import type { Target } from '../../core/navigation/route';
import type { ChatMessage, ChatRoom, ChatUser } from '../../core/store';
import { COLORS } from '../../ui/theme';
import { Avatar } from '../Avatar';
import { ChatRow } from './ChatRow';
import type { RoomEntry } from './entries';
import { newsOf } from './MessageLine';

/** A one-to-one room, shown as the person one talks to there. */
export const RoomCard = memo(function RoomCard({
  room,
  person,
  message,
}: {
  room: ChatRoom;
  /**
   * Missing when the store knows none of the others in the room, since `people[0]` of an empty
   * list is undefined. The row then has no title.
   */
  person?: ChatUser;
  message?: ChatMessage;
}) {
  return (
    <ChatRow
      {...newsOf(room, message, COLORS.blueDark)}
      picture={<Avatar uri={person?.img} size={60} isOnline={person?.isOnline} />}
      title={person?.user_name}
      tag={room.service_id ? `(${room.service_name ?? ''})` : undefined}
      onPress={() => {
        const { name: screen, params } = getChatRouteForRoom(room);
        // The cast keeps the compiler from checking that these params fit the screen, so that
        // rests on `getChatRouteForRoom`.
        open({ screen, params } as Target);
      }}
    />
  );
});

export const GroupCard = memo(function GroupCard({
  room,
  message,
}: {
  room: ChatRoom;
  message?: ChatMessage;
}) {
  const navigation = useNavigation();
  return (
    <ChatRow
      {...newsOf(room, message, COLORS.blueDark)}
      picture={<Avatar of="group" uri={room.img} size={60} />}
      title={room.room_name}
      tag="(Group)"
      onPress={() => navigation.navigate('GroupChatBox', { roomId: room.room_id })}
    />
  );
});

/** The card that fits the room. For lists: `renderItem={renderRoom}`. */
export const renderRoom = ({ item: { room, people, message } }: { item: RoomEntry }) =>
  room.isGroup ? (
    <GroupCard room={room} message={message} />
  ) : (
    <RoomCard room={room} person={people[0]} message={message} />
  );
