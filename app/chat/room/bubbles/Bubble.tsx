/*
 * Builds the inside and the outline of a chat bubble. The content runs from the quoted message
 * through the attachment and the text to a closing line with the time. The side picks the colours,
 * the squarer corner and the place of the "edited" note. Time and note are drawn by the same small
 * text element, so they look alike.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type Datable, readableTime } from '../../../core/dates/dates';
import { type ChatMessage, isPending } from '../../../core/store';
import { DefaultText, ItalicText } from '../../../ui/text';
import { PALETTE, RADIUS, SPACE, type TextColor } from '../../../ui/theme';
import { useLocalTimes } from '../../../ui/useClock';
import { attachmentOf } from '../../messageRules';
import { AttachmentTile } from './AttachmentTile';
import { LinkifiedText } from './LinkifiedText';
import { QuoteStrip } from './QuoteStrip';
import { BUBBLE_WIDTH } from './sizes';

export type Side = 'sender' | 'receiver';

/** Own ones stand on the right, those of others on the left. */
export const Bubble = ({
  side,
  style,
  children,
}: {
  side: Side;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => <View style={[BUBBLE[side], style]}>{children}</View>;

/** The message itself. `mark` follows the time. */
export function BubbleContent({
  item,
  side,
  mark,
}: {
  item: ChatMessage;
  side: Side;
  mark?: ReactNode;
}) {
  // Quote and attachment are each left out when the message has none, and the text piece draws
  // nothing for empty content.
  const attachment = attachmentOf(item);
  // A message still pending does not show the note, even if it is flagged as edited. On own
  // messages it stands before the time, on others' after it; without note or mark the time needs
  // no row around it.
  const edited = item.edited && !isPending(item) ? <Note text="edited" /> : null;
  return (
    <>
      {item.parent ? <QuoteStrip parent={item.parent} variant={side} /> : null}
      {attachment ? <AttachmentTile attachment={attachment} /> : null}
      <LinkifiedText text={item.content} />
      {edited || mark ? (
        <View style={styles.line}>
          {side === 'sender' ? edited : null}
          <Time of={item.created_at} />
          {side === 'receiver' ? edited : null}
          {mark}
        </View>
      ) : (
        <Time of={item.created_at} style={styles.alone} />
      )}
    </>
  );
}

/**
 * What a caller may change about the small text; `Time` passes it straight on to `Note`.
 */
interface Look {
  color?: TextColor;
  style?: TextStyle;
}
const Note = ({
  text,
  label,
  color = PALETTE.gray[600],
  style,
}: Look & { text: string; label?: string }) => (
  <DefaultText size={10} color={color} style={style} accessibilityLabel={label}>
    {text}
  </DefaultText>
);

/** On the next day "10:30" must read "Mon at 10:30". Where a bubble says no more, `who` has spoken. */
export function Time({ of, who, ...look }: Look & { of: Datable; who?: string }) {
  // Nothing is taken from this hook here. The text is worked out anew at each render, so the
  // wording for a new day needs a render to appear.
  useLocalTimes();
  const text = readableTime(of);
  // Without `who` the label stays undefined and the visible text speaks for itself. With "Maya"
  // and "10:30" a screen reader gets "Maya, 10:30".
  return <Note text={text} label={who && `${who}, ${text}`} {...look} />;
}

export const DeletedBubble = ({ side }: { side: Side }) => (
  <Bubble side={side}>
    <ItalicText size={13} color={PALETTE.gray[600]}>
      {side === 'sender' ? 'You deleted this message' : 'This message has been deleted'}
    </ItalicText>
  </Bubble>
);

/**
 * Spread first in both sides below, so that their smaller top corner, 4, overrides the common
 * radius.
 */
const SHAPE: ViewStyle = {
  maxWidth: BUBBLE_WIDTH,
  paddingHorizontal: SPACE.md,
  paddingTop: SPACE.sm,
  paddingBottom: 6,
  borderRadius: RADIUS.lg,
  boxShadow: '0 1px 1px rgba(17, 24, 39, 0.08)',
};
/** The look of every bubble, for what is one without a `Bubble` of its own. */
export const BUBBLE = StyleSheet.create({
  sender: {
    ...SHAPE,
    alignSelf: 'flex-end',
    borderTopRightRadius: 4,
    backgroundColor: PALETTE.blue[200],
  },
  receiver: {
    ...SHAPE,
    alignSelf: 'flex-start',
    borderTopLeftRadius: 4,
    backgroundColor: 'white',
  },
});
/**
 * Both ways of showing the time are based on a height of 16, so a bubble does not grow when a
 * small note or mark joins it.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: SPACE.xs,
  },
  alone: { alignSelf: 'flex-end', lineHeight: 16 },
});
