/*
 * Shows the rooms in two tabs, open and closed, or a search over both in their place. `ChatRooms`
 * holds which of the two is on, and both draw their rows through `RoomList` from the same entries.
 * The tabs sort by `newestFirst` and reveal their rooms in steps. The search keeps only the ids it
 * found and looks the rooms up again at each render.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, TextInput } from 'react-native';
import { NoRows } from '../../ui/NoRows';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { TopTabs } from '../../ui/TopTabs';
import { BoldText } from '../../ui/text';
import { COLORS, HINT, TOUCH, TYPED } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import { newestFirst, type RoomEntry, searchRooms } from './entries';
import { ListScreen } from './ListScreen';
import { renderRoom } from './RoomCard';
import { useRoomEntries } from './useRoomEntries';

/** The expert's rooms, open and closed, with a search over all of them. */
export function ChatRooms() {
  const entries = useRoomEntries();
  const [isSearching, setSearching] = useState(false);
  const isOnTop = useOnOpenRoute();
  // The handler is given only while this route is on top, so that going back from a room opened
  // out of the search does not close the search beneath it.
  useBackLayer(isSearching && isOnTop ? () => setSearching(false) : undefined);

  // The tabs unmount here, so after a search each of them starts again with its first rooms. The
  // search likewise forgets its text when it closes.
  if (isSearching) return <RoomSearch entries={entries} />;
  const inTurn = newestFirst(entries);
  return (
    <ListScreen
      isWide
      title="Chat"
      action={
        <ToolButton label="Search" onPress={() => setSearching(true)}>
          <Ionicons name="search" size={24} color="black" />
        </ToolButton>
      }
    >
      <TopTabs
        tabs={[
          {
            title: 'Active',
            pane: <RoomsTabList rooms={inTurn.filter(({ room }) => !room.locked)} />,
          },
          {
            title: 'Closed',
            pane: <RoomsTabList rooms={inTurn.filter(({ room }) => room.locked)} />,
          },
        ]}
      />
    </ListScreen>
  );
}

const PAGE = 8;

function RoomsTabList({ rooms }: { rooms: RoomEntry[] }) {
  const [pages, setPages] = useState(1);
  // With 20 rooms the list shows 8, then 16, then 20. `slice` stops at the end of the array, and
  // once nothing is held back the button goes away.
  const shown = rooms.slice(0, PAGE * pages);
  return (
    <RoomList
      rooms={shown}
      more={
        shown.length < rooms.length ? (
          <Press onPress={() => setPages(pages + 1)} style={styles.more}>
            <BoldText size={14} color={COLORS.blueDark}>
              Load More Rooms
            </BoldText>
          </Press>
        ) : undefined
      }
    />
  );
}

const RoomList = ({ rooms, more }: { rooms: RoomEntry[]; more?: ReactElement }) => (
  <FlatList
    data={rooms}
    keyExtractor={({ room }) => String(room.room_id)}
    renderItem={renderRoom}
    ListFooterComponent={more}
    ListEmptyComponent={<NoRows text="No Rooms Available" />}
  />
);

const idsOf = (entries: RoomEntry[]) => entries.map(({ room }) => room.room_id);

/**
 * Which rooms are found, and their order, stay until the text changes; what the rows say of the rooms
 * follows the chat.
 */
function RoomSearch({ entries }: { entries: RoomEntry[] }) {
  // Until something is typed every room counts as found, in the order the entries had when the
  // search opened.
  const [found, setFound] = useState(() => idsOf(entries));
  const [text, setText] = useState('');
  // The timer fires half a second after the render that set it, and the entries may have changed
  // by then. Through this ref it searches the current ones.
  const latest = useRef(entries);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    latest.current = entries;
  }, [entries]);
  // Without this a search still waiting would run after the screen is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Each change restarts the wait, so only the last text is searched: "an" and then "ann" 200 ms
  // later give one search, for "ann", 500 ms after the second.
  const search = (wanted: string) => {
    setText(wanted);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setFound(idsOf(searchRooms(latest.current, wanted))), 500);
  };

  // Gives each found id its present entry. An id whose room has left the entries yields an empty
  // array, which `flatMap` drops, so no blank row remains.
  const byId = new Map(entries.map((entry) => [entry.room.room_id, entry]));
  return (
    <ListScreen
      title={
        <TextInput
          autoFocus
          accessibilityLabel="Search rooms"
          autoCorrect={false}
          placeholder="Search here..."
          placeholderTextColor={HINT}
          value={text}
          onChangeText={search}
          style={styles.field}
        />
      }
    >
      <RoomList rooms={found.flatMap((id) => byId.get(id) ?? [])} />
    </ListScreen>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    // A browser's field is never narrower than its own idea of a line.
    minWidth: 0,
    minHeight: TOUCH,
    ...TYPED,
    fontSize: 18,
  },
  more: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
