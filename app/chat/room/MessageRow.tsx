import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { SPACE } from '../../ui/theme';
import { MessageBubble, type MessageBubbleProps } from './bubbles/MessageBubble';
import { Pill } from './Pill';

/** A message, under the name of its day when it is the first of one. */
export const MessageRow = memo(
  ({
    day,
    message,
    ...bubble
  }: Omit<MessageBubbleProps, 'item'> & {
    message: MessageBubbleProps['item'];
    day: string | undefined;
  }) => (
    <View style={bubble.lastOwn ? styles.next : styles.first}>
      {day ? (
        <View style={styles.day}>
          <Pill text={day} />
        </View>
      ) : null}
      <ErrorBoundary event="CHAT-MESSAGE" fallback={Unreadable}>
        <MessageBubble item={message} {...bubble} />
      </ErrorBoundary>
    </View>
  ),
);

/** In place of an odd record, which must not take the room along. */
const Unreadable = () => <Pill text="This message cannot be shown" />;

const styles = StyleSheet.create({
  first: { marginTop: SPACE.md },
  next: { marginTop: 3 },
  day: { marginBottom: SPACE.md },
});
