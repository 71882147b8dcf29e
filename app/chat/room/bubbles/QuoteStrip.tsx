/*
 * Shows the quoted message inside a bubble as a narrow strip with its author, a one-line summary
 * and a small preview. A tap sets the strip's own open state, which mounts the window with the
 * whole message; closing it clears the state and unmounts the window again.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChatMessage, QuotedMessage } from '../../../core/store';
import { BoldText, Small } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { attachmentOf, isPicture } from '../../messageRules';
import { AttachmentThumb } from './AttachmentThumb';
import { Opener } from './Opener';
import { QuoteModal } from './QuoteModal';

/**
 * Just the two fields a summary needs, so a caller does not have to hold a complete message.
 */
type Summed = Pick<ChatMessage, 'attachment'> & Pick<QuotedMessage, 'content'>;
export function summaryOf(message: Summed): string {
  // Text wins over an attachment: a photo with the caption "Look" is summed up as "Look", not
  // "Photo".
  if (message.content) return message.content;
  const attachment = attachmentOf(message);
  if (!attachment) return 'Message';
  // The thumbnail makes the same test, so a picture without an address reads "Attachment" beside a
  // paper icon.
  return isPicture(attachment) && attachment.url ? 'Photo' : 'Attachment';
}

/** The message that a bubble answers, in short; a tap shows the whole. */
export const QuoteStrip = memo(
  ({
    parent,
    variant = 'receiver',
  }: {
    parent: QuotedMessage;
    /**
     * The values double as keys into the styles below, so a new variant needs a style of the same
     * name.
     */
    variant?: 'sender' | 'receiver';
  }) => {
    const [isOpen, setOpen] = useState(false);
    const color = variant === 'sender' ? COLORS.textColorDark : COLORS.blueDark;
    return (
      <>
        <Opener
          accessibilityHint="Shows the quoted message"
          hitSlop={4}
          onPress={() => setOpen(true)}
          style={[styles.strip, styles[variant]]}
        >
          <View style={styles.words}>
            <BoldText size={11} color={color} numberOfLines={1}>
              {parent.user_name}
            </BoldText>
            <Small poppins size={11} color={COLORS.textColorMid} numberOfLines={1}>
              {summaryOf(parent)}
            </Small>
          </View>
          <AttachmentThumb attachment={attachmentOf(parent)} />
        </Opener>
        {isOpen ? <QuoteModal parent={parent} onClose={() => setOpen(false)} /> : null}
      </>
    );
  },
);

/**
 * The words may shrink, so a long name or summary is cut to its one line instead of pushing the
 * thumbnail out.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    marginBottom: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    paddingVertical: SPACE.xs,
    borderLeftWidth: 3,
    borderRadius: 6,
  },
  sender: {
    borderLeftColor: COLORS.textColorMid,
    backgroundColor: 'rgba(148, 163, 184, 0.25)',
  },
  receiver: { borderLeftColor: COLORS.blueDark, backgroundColor: PALETTE.slate[50] },
  words: { flexShrink: 1, flexGrow: 1 },
});
