import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { BoldText } from '../../ui/text';
import { useGoBack } from '../../ui/useGoBack';
import { RoomFrame } from '../room/RoomFrame';
import { RoomHeader } from '../room/RoomHeader';
import { useRoom } from '../room/useRoom';
import type { RoomId } from './api';

/** The chat of a group. Its name leads to the group's profile. */
export function GroupChatBox() {
  const { params } = useRoute<RouteProp<{ GroupChatBox: { roomId: RoomId } }>>();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const room = useRoom(params.roomId);
  const isGone = !room;
  // Also when the user is taken out of the group while its chat is open.
  useFocusEffect(
    useCallback(() => {
      if (isGone) goBack();
    }, [isGone, goBack]),
  );
  if (!room) return null;

  const { room_id, room_name, img } = room;
  return (
    <RoomFrame
      room={room}
      header={
        <RoomHeader
          picture={img}
          of="group"
          onTitle={() => navigation.navigate('ChatProfile', { roomId: room_id })}
        >
          <BoldText size={16} numberOfLines={1}>
            {room_name}
          </BoldText>
        </RoomHeader>
      }
    />
  );
}
