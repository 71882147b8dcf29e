/*
 * Draws a group's chat: the room id from the navigation parameters goes through `useGroup`, and
 * the room it finds fills both frame and header.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../core/navigation/useParams';
import { BoldText } from '../../ui/text';
import { RoomFrame } from '../room/RoomFrame';
import { RoomHeader } from '../room/RoomHeader';
import { RoomWaiting } from '../room/RoomWaiting';
import { useGroup } from './useGroup';

/** The chat of a group. Its name leads to the group's profile. */
export function GroupChatBox() {
  const { roomId } = useParams<'GroupChatBox'>();
  const navigation = useNavigation();
  const { room, isLookedFor } = useGroup(roomId);
  // A room at hand is shown even while the search goes on. Without one, the waiting view stands in
  // until the search ends, and after that nothing is drawn.
  if (!room) return isLookedFor ? <RoomWaiting of="group" /> : null;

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
