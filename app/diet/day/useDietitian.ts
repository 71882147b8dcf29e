import { useNavigation } from '@react-navigation/native';
import { type ChatUser, SERVICE_IDS, sameId, typedUseSelector } from '../../core/store';
import { showSnackbar } from '../../ui/snackbar';

/** Who plans the client's diet, and the way to the chat with them. */
export function useDietitian(): { dietitian?: ChatUser; openChat: () => void } {
  const navigation = useNavigation();
  const room = typedUseSelector(({ chat }) =>
    chat.rooms.find(({ service_id, locked }) => service_id === SERVICE_IDS.NUTRITION && !locked),
  );
  const dietitian = typedUseSelector(({ chat, user }) => {
    // The client is in the room as well.
    const other = room?.participants?.find(({ id }) => !sameId(id, user?.id));
    return other && chat.users.find(({ user_id }) => sameId(user_id, other.id));
  });
  const openChat = () => {
    if (room?.room_id) navigation.navigate('ChatBox', { room_id: room.room_id });
    else showSnackbar('No dietician alloted yet!');
  };
  return { dietitian, openChat };
}
