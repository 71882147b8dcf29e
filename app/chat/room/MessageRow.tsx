import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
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
      <MessageBubble item={message} {...bubble} />
    </View>
  ),
);

const styles = StyleSheet.create({
  first: { marginTop: SPACE.md },
  next: { marginTop: 3 },
  day: { marginBottom: SPACE.md },
});
