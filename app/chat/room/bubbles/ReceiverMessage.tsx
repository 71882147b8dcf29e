/*
 * Draws one incoming message, with its action picker and reaction bar while it is visible and as a
 * deleted bubble otherwise. The message part is built first; a direct room returns it alone, and a
 * group sets it beside a narrow slot for the picture. One flag decides on both name and picture,
 * but a deleted message in a group can show only the picture, because the name sits inside the
 * visible branch.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import { Avatar } from '../../Avatar';
import { MessageActionPicker } from '../reactions/MessageActionPicker';
import { MessageReactionBar } from '../reactions/MessageReactionBar';
import { BubbleContent, DeletedBubble } from './Bubble';
import type { BubbleProps } from './MessageBubble';

/**
 * A message of somebody else. In a group the first of several in a row carries its author's picture
 * and name, and the others keep the place free.
 */
export const ReceiverMessage = memo(
  ({ item, room, onReply, lastOwn = false }: BubbleProps & { lastOwn?: boolean }) => {
    // Without `lastOwn` a group message names its author, so the caller has to pass true for the
    // later ones of a run.
    const namesAuthor = room.isGroup && !lastOwn;
    const message = item.visible ? (
      <>
        <MessageActionPicker message={item} room={room} side="receiver" onReply={onReply}>
          {namesAuthor ? (
            <BoldText size={12} color={COLORS.blueDark} numberOfLines={1}>
              {item.user_name}
            </BoldText>
          ) : null}
          <BubbleContent item={item} side="receiver" />
        </MessageActionPicker>
        <MessageReactionBar message={item} room={room} side="receiver" />
      </>
    ) : (
      <DeletedBubble side="receiver" />
    );
    if (!room.isGroup) return message;
    return (
      <View style={styles.row}>
        <View style={styles.slot}>
          {namesAuthor ? <Avatar uri={item.user_img} size={35} /> : null}
        </View>
        <View style={styles.column}>{message}</View>
      </View>
    );
  },
);

/**
 * The slot is as wide as the 35 point picture, so bubbles with and without one start at the same
 * left edge.
 */
const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row' },
  slot: { width: 35, marginRight: SPACE.sm },
  column: { flex: 1, alignItems: 'flex-start' },
});
