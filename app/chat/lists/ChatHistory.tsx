import { useMemo } from 'react';
import { FlatList } from 'react-native';
import { roomEntries } from './entries';
import { ListScreen } from './ListScreen';
import { renderRoom } from './RoomCard';
import { useShownChat } from './useShownChat';

/** The client's closed rooms, still there to read. */
export function ChatHistory() {
  const chat = useShownChat();
  const closed = useMemo(() => roomEntries(chat).filter(({ room }) => room.locked), [chat]);
  return (
    <ListScreen title="Chat History">
      <FlatList
        data={closed}
        keyExtractor={({ room }) => String(room.room_id)}
        renderItem={renderRoom}
      />
    </ListScreen>
  );
}
