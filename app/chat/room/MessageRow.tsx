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
    <>
      <ErrorBoundary event="CHAT-MESSAGE" fallback={Unreadable}>
        <MessageBubble item={message} {...bubble} />
      </ErrorBoundary>
      {/* Stands above it: a list that is upside down turns what a cell holds. */}
      {day ? <Line text={day} /> : null}
    </>
  ),
);

/** In place of an odd record, which must not take the room along. */
const Unreadable = () => <Line text="This message cannot be shown" />;

const Line = ({ text }: { text: string }) => (
  <View style={styles.line}>
    <Pill text={text} />
  </View>
);

const styles = StyleSheet.create({ line: { marginTop: SPACE.md } });
