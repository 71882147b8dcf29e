/*
 * Draws one pill for each reaction with a positive count, and nothing when there is none. The
 * memoised outer component makes that check, so the store subscription and the state in `Pills`
 * exist only under messages that need them. A tap on a pill opens the sheet at that type with the
 * same groups, and taking a reaction back there goes through `react`.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ChatMessage, typedUseSelector } from '../../../core/store';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import type { Side } from '../bubbles/Bubble';
import type { BubbleRoom } from '../bubbles/MessageBubble';
import { BUBBLE_WIDTH } from '../bubbles/sizes';
import { MessageReactionSheet } from './MessageReactionSheet';
import { ReactionImage } from './ReactionImage';
import { react, reactionsOf } from './react';

interface Props {
  message: ChatMessage;
  room: BubbleRoom;
  side: Side;
}

/** The reactions under a bubble; a tap on one tells who gave it. */
export const MessageReactionBar = memo(({ message, room, side }: Props) =>
  message.reactions?.some(({ count }) => count > 0) ? (
    <Pills message={message} room={room} side={side} />
  ) : null,
);

function Pills({ message, room, side }: Props) {
  // NaN when nobody is signed in, which matches no one, so no pill is marked.
  const userId = typedUseSelector(({ user }) => Number(user?.id));
  // The tapped type, and at the same time the reason for the sheet to be mounted. It is cleared in
  // `onGone` and not when closing begins, or the sheet would vanish before it has slid away.
  const [opened, setOpened] = useState<string>();
  // Counts of 2, 0 and 1 give two pills. The sheet relies on this filter, as it expects no empty
  // groups.
  const groups = (message.reactions ?? []).filter(({ count }) => count > 0);
  const mine = reactionsOf(message, userId);
  return (
    <View style={[styles.bar, side === 'sender' && styles.own]}>
      {groups.map(({ reaction_type: type, count }) => {
        // Ownership comes from the list of users, the number on the pill from `count`; the two are
        // separate fields.
        const isMine = mine.includes(type);
        return (
          <Press
            key={type}
            accessibilityLabel={`${type.replaceAll('_', ' ')}, ${count}`}
            hitSlop={10}
            onPress={() => setOpened(type)}
            style={[styles.pill, isMine && styles.mine]}
          >
            <ReactionImage type={type} size={14} />
            <DefaultText size={11} color={isMine ? PALETTE.blue[700] : PALETTE.slate[600]}>
              {count}
            </DefaultText>
          </Press>
        );
      })}
      {opened ? (
        <MessageReactionSheet
          groups={groups}
          userId={userId}
          initialReactionType={opened}
          onGone={() => setOpened(undefined)}
          onRemoveReaction={(type) => react(message, room, 'remove', type)}
        />
      ) : null}
    </View>
  );
}

/**
 * The negative margin pulls the pills up over the bubble's lower edge, and the width limit makes
 * many of them wrap instead of growing wider than a bubble.
 */
const styles = StyleSheet.create({
  bar: {
    maxWidth: BUBBLE_WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.xs,
    // On the edge of the bubble, as its own.
    marginTop: -6,
    marginHorizontal: SPACE.sm,
  },
  own: { justifyContent: 'flex-end' },
  pill: {
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    borderWidth: 1,
    borderColor: 'rgba(229, 231, 235, 0.8)',
    borderRadius: RADIUS.pill,
    backgroundColor: 'white',
  },
  mine: { borderColor: 'rgba(191, 219, 254, 0.8)', backgroundColor: PALETTE.blue[50] },
});
