/*
 * Shows whom and what the user is answering, with a thumb of the attachment and a button to
 * cancel. It holds no state: the quoted message comes from the owner, and `onCancel` leaves it to
 * the owner to clear it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import type { QuotedMessage } from '../../core/store';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { attachmentOf } from '../messageRules';
import { AttachmentThumb } from './bubbles/AttachmentThumb';

/** The message that the user is about to answer. */
export const ReplyBar = ({
  message,
  onCancel,
}: {
  /**
   * Its content may be empty. The bar then says "Attachment" if there is one and "Message"
   * otherwise, so the line is never blank.
   */
  message: QuotedMessage;
  onCancel: () => void;
}) => (
  <View style={styles.bar}>
    <View style={styles.words}>
      <BoldText size={12} color={COLORS.blueDark} numberOfLines={1}>
        {message.user_name}
      </BoldText>
      <Small poppins size={11} color={COLORS.textColorMid} numberOfLines={1}>
        {message.content || (message.attachment ? 'Attachment' : 'Message')}
      </Small>
    </View>
    <AttachmentThumb attachment={attachmentOf(message)} />
    <ToolButton label="Cancel reply" onPress={onCancel}>
      <Ionicons name="close" size={18} color={COLORS.textColorMid} />
    </ToolButton>
  </View>
);

/**
 * `words` takes the width that is left, so a long name or text is cut to one line and does not
 * push the cross out.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: SPACE.xs,
    paddingLeft: SPACE.md,
    borderLeftWidth: 3,
    borderLeftColor: COLORS.blueDark,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.blue[50],
  },
  words: { flex: 1 },
});
