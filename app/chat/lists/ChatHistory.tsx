/*
 * Lists the locked rooms in the order `useRoomEntries` gives them, and keeps the filtered array
 * until the entries change, so the list is not handed new data on other renders.
 */
import { useMemo } from 'react';
import { FlatList } from 'react-native';
import { ListScreen } from './ListScreen';
import { renderRoom } from './RoomCard';
import { useRoomEntries } from './useRoomEntries';

/** The client's closed rooms, still there to read. */
export function ChatHistory() {
  const entries = useRoomEntries();
  const closed = useMemo(() => entries.filter(({ room }) => room.locked), [entries]);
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
