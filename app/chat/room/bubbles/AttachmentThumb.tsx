/*
 * Draws a square preview of an attachment: the image itself, or a paper icon at half the square's
 * size, so 20 in the default 40.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../ui/theme';
import { type Attachment, isPicture } from '../../messageRules';

/** The small picture of an attachment; a file that is no picture shows a sheet of paper. */
export function AttachmentThumb({
  attachment,
  size = 40,
}: {
  /**
   * May be absent, so callers can pass on what they found without checking; nothing is drawn then.
   */
  attachment?: Attachment;
  size?: number;
}) {
  if (!attachment) return null;
  const square = { width: size, height: size };
  // A picture without an address has nothing to load and gets the paper icon too.
  return isPicture(attachment) && attachment.url ? (
    <Image source={{ uri: attachment.url }} style={[styles.thumb, square]} />
  ) : (
    <View style={[styles.thumb, square, styles.file]}>
      <Ionicons name="document-text-outline" size={size / 2} color={COLORS.blueLight} />
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: { borderRadius: 6, backgroundColor: PALETTE.slate[200] },
  file: { alignItems: 'center', justifyContent: 'center' },
});
