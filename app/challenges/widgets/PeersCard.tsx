/*
 * Shows a card that opens the group chat of the given room. The room is looked up in the store
 * first, and the chats are read again if it is missing there. Only a room that is known in the end
 * is opened; otherwise a failure is shown.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { setChats } from '../../chat';
import { store } from '../../core/store';
import { sameId } from '../../core/store/sameId';
import { Card } from '../../ui/Card';
import { Spinner } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { showFailure } from '../../ui/snackbar';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';

/**
 * Asks the store directly and not through a hook, so that the second call within one press sees
 * what the reading has changed, without waiting for a render.
 */
const isKnown = (roomId: number) =>
  store.getState().chat.rooms.some(({ room_id }) => sameId(room_id, roomId));

/** Leads to the group chat of a challenge or a team. */
export function PeersCard({ roomId }: { roomId: number }) {
  const navigation = useNavigation();
  const { run, doing } = useTask();
  const open = async () => {
    // Read the chats first where the room is missing: the news of a new one may still be on its way.
    if (!isKnown(roomId)) await setChats();
    // Has to look again, since the reading may not have brought the room. Whoever went to another
    // screen during the wait is not pulled into the chat.
    if (!isKnown(roomId)) showFailure('Chat Room Not Found');
    else if (navigation.isFocused()) navigation.navigate('GroupChatBox', { roomId });
  };
  return (
    <Press isBusy={doing !== undefined} onPress={() => run('Opening', open)}>
      <Card style={styles.card}>
        <Ionicons name="chatbubbles" size={28} color={COLORS.blueLight} />
        <View style={styles.texts}>
          <BoldText size={15}>Connect with peers</BoldText>
          <Small poppins color={PALETTE.gray[600]}>
            Share progress and joy
          </Small>
        </View>
        {doing && <Spinner />}
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
});
