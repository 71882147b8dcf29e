/*
 * Draws a one-to-one chat whose header can lead to booking an appointment. The room id from the
 * navigation parameters is resolved to a room, and the room to the other person in it; the frame
 * appears only once both are there. All hooks run before the first early return, since React needs
 * the same hooks in the same order on each render.
 */
import { isProviderEdition } from '../../core/config/editions';
import { navigate } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { TextRegular } from '../../ui/text';
import { RoomFrame } from '../room/RoomFrame';
import { HeaderButton, RoomHeader } from '../room/RoomHeader';
import { RoomProblem } from '../room/RoomProblem';
import { RoomWaiting } from '../room/RoomWaiting';
import { useOwnScreen } from '../room/useOwnScreen';
import { useOpenedRoom, useOtherPerson } from '../room/useRoom';

/** The conversation of an expert and a client of the expert's own registry, who has no plan. */
export function EhrChatScreen() {
  const { room_id } = useParams<'EhrChatBox'>();
  const { room, isLookedFor } = useOpenedRoom(room_id);
  const person = useOtherPerson(room);
  const isOwn = useOwnScreen(room, 'EhrChatBox');
  // Tested before the missing room: while the search still runs, an absent room does not yet mean
  // that there is none.
  if (isLookedFor) return <RoomWaiting />;
  if (!room) return <RoomProblem text="Chat Room Not Found" />;
  if (!isOwn) return null;
  if (!person) return <RoomProblem text="Users not yet added in the Chat Room" />;

  // A room without a service gets 0, which disables the button below, just as a missing `user_id`
  // does.
  const { service_id: serviceID = 0, locked } = room;
  const { user_id, user_name, img, isOnline } = person;
  // The edition decides which side the other person is on: for `user_id` 7 the provider edition
  // passes `userID: 7`, the other one `providerID: 7`.
  const schedule = () =>
    navigate('ScheduleAppointment', {
      serviceID,
      [isProviderEdition ? 'userID' : 'providerID']: user_id,
    });
  return (
    <RoomFrame
      room={room}
      header={
        <RoomHeader
          picture={img}
          isOnline={isOnline}
          actions={
            locked ? null : (
              <HeaderButton
                icon="calendar-outline"
                label="Schedule an appointment"
                disabled={!serviceID || !user_id}
                onPress={schedule}
              />
            )
          }
        >
          <TextRegular poppins size={18} numberOfLines={1}>
            {user_name}
          </TextRegular>
        </RoomHeader>
      }
    />
  );
}
