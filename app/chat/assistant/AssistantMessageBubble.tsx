/*
 * Draws one row on the side of whoever said it: the user's words as plain selectable text,
 * anything else as a reply built from its raw message. Both sides end in the same foot, with dots
 * while the row is loading and the time below. The boundary sits inside the row, so a bubble that
 * fails to draw is replaced alone.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { sameId, typedUseSelector } from '../../core/store';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { Dot } from '../../ui/loaders';
import { DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { Bubble, Time } from '../room/bubbles/Bubble';
import { Pill } from '../room/Pill';
import { AssistantReplyContent } from './AssistantReplyContent';
import type { AssistantListItem } from './records';

/** One row of the conversation. */
export const AssistantMessageBubble = memo(({ item }: { item: AssistantListItem }) => {
  // The selector gives the result of the comparison, not the user, so other changes to the user
  // leave the row undrawn.
  const isOwn = typedUseSelector(({ user }) => sameId(item.author, user?.id));
  return (
    <View style={styles.row}>
      <ErrorBoundary event="ASSISTANT-MESSAGE" fallback={Unreadable}>
        {isOwn ? (
          <Bubble side="sender" style={styles.bubble}>
            <DefaultText selectable size={14}>
              {item.message}
            </DefaultText>
            <Foot item={item} who="You" />
          </Bubble>
        ) : (
          <Bubble side="receiver" style={styles.bubble}>
            <AssistantReplyContent message={item.message} loading={item.loading} />
            <Foot item={item} who="Assistant" />
          </Bubble>
        )}
      </ErrorBoundary>
    </View>
  );
});

const Foot = ({ item, who }: { item: AssistantListItem; who: string }) => (
  <>
    {item.loading ? <TypingDots /> : null}
    <View style={styles.time}>
      <Time of={item.createdAt} who={who} />
    </View>
  </>
);

/**
 * Each dot has a delay of its own, which also serves as its key; `accessible` lets screen readers
 * meet the three as one element.
 */
const TypingDots = () => (
  <View style={styles.dots} accessible accessibilityLabel="Is answering">
    {[0, 200, 400].map((delay) => (
      <Dot key={delay} delay={delay} color={COLORS.blueDark} />
    ))}
  </View>
);

/** In place of an odd record, which must not take the conversation along. */
const Unreadable = () => <Pill text="This message cannot be shown" />;

const styles = StyleSheet.create({
  row: { marginTop: SPACE.md, paddingHorizontal: SPACE.sm },
  bubble: { maxWidth: '70%' },
  time: { alignItems: 'flex-end' },
  dots: { flexDirection: 'row', paddingVertical: SPACE.sm },
});
