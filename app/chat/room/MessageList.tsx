/*
 * Draws a room's messages from new to old and asks for earlier ones as the reader nears the upper
 * end. The messages reach it through `useInSteps`, and their count goes to `useHistory`, which
 * returns the loading state and `loadMore`. That state chooses between placeholder, retry and
 * empty notice while there are no messages, and later fills the end of the list. Each row gets its
 * day and its relation to the older neighbour worked out here, so that it need not know the list.
 */
import { memo, useCallback, useMemo } from 'react';
import { type ListRenderItem, Pressable, StyleSheet, View } from 'react-native';
import { today } from '../../core/dates/day';
import { type ChatMessage, isPending, sameId, typedUseSelector } from '../../core/store';
import { FooterLoader } from '../../ui/loaders';
import { TOUCH } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import type { BubbleRoom } from './bubbles/MessageBubble';
import { ConversationList } from './ConversationList';
import { newDay } from './days';
import { HistoryPlaceholder } from './HistoryPlaceholder';
import { MessageRow } from './MessageRow';
import { Pill } from './Pill';
import { useHistory } from './useHistory';
import { useInSteps } from './useInSteps';
import { useMessages } from './useRoom';

interface Props {
  room: BubbleRoom;
  isEhr: boolean;
  onReply: (message: ChatMessage) => void;
}

/** The conversation, upside down: the newest message lies at the bottom and stays there. */
export const MessageList = memo(({ room, isEhr, onReply }: Props) => {
  const messages = useInSteps(useMessages(room.room_id));
  const userId = typedUseSelector(({ user }) => Number(user?.id));
  const now = useClock(today);
  const { state, loadMore } = useHistory(room.room_id, messages.length, isEhr);

  // Undefined in an empty room, hence the check before `isPending` below.
  const newest = messages[0];
  const isShort = messages.length < 20;
  // Renewed when the messages change, so it runs again for the rows; `MessageRow` is spared a new
  // drawing as long as the values passed to it stay the same.
  const renderItem: ListRenderItem<ChatMessage> = useCallback(
    ({ item, index }) => {
      // The next index holds the message sent just before this one. The oldest row loaded has no
      // such neighbour, and `before` is undefined.
      const before = messages[index + 1];
      const day = newDay(item, before, now);
      return (
        <MessageRow
          message={item}
          room={room}
          senderId={userId}
          day={day}
          // Only what the row shows of its neighbour, so that it stays as it is when others change.
          lastOwn={!day && sameId(item.user_id, before?.user_id)}
          onReply={onReply}
        />
      );
    },
    [messages, room, userId, onReply, now],
  );

  // Kept between renders, so that a new message alone does not hand the list another footer.
  const end = useMemo(
    () =>
      // Always as high, since the list asks again whenever its length changes.
      state === 'complete' ? undefined : (
        <View style={[styles.end, styles.centre]}>
          {state === 'loading' ? <FooterLoader loadSize={35} /> : null}
          {/* A list too short to scroll has no other way to ask again. */}
          {state === 'failed' && isShort ? <TryAgain onPress={loadMore} /> : null}
        </View>
      ),
    [state, isShort, loadMore],
  );

  if (messages.length === 0) {
    // Before the first request the state is still idle; without that case the room would claim to
    // have no messages.
    if (state === 'idle' || state === 'loading') return <HistoryPlaceholder />;
    return (
      <View style={[styles.fill, styles.centre]}>
        {state === 'failed' ? <TryAgain onPress={loadMore} /> : <Pill text="No messages yet" />}
      </View>
    );
  }
  // `written` is set just while the newest message is pending, so the user's own message brings
  // the list down to it, and one that is received leaves the reader in place.
  return (
    <ConversationList
      data={messages}
      written={newest && isPending(newest) ? newest.id : undefined}
      renderItem={renderItem}
      onEndReached={loadMore}
      ListFooterComponent={end}
    />
  );
});

/**
 * Serves both an empty room and the end of a short list; the pill alone would be too low to press,
 * hence the minimum height.
 */
const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={[styles.retry, styles.centre]}>
    <Pill text="Earlier messages could not be loaded. Try again" />
  </Pressable>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  end: { height: 56 },
  retry: { minHeight: TOUCH },
});
