/*
 * Draws the head of a card: a document icon on a pale disc, with a title and a smaller line of
 * text beside it. The title is announced as a header by screen readers.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Disc } from '../../../ui/Disc';
import { BoldText, Small } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';

/** What a card of documents is about. */
export const CardHead = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.head}>
    <Disc color={PALETTE.blue[50]}>
      <Ionicons name="document-text-outline" size={20} color={COLORS.blueDark} />
    </Disc>
    <View style={styles.words}>
      <BoldText size={15} accessibilityRole="header">
        {title}
      </BoldText>
      <Small poppins color={PALETTE.gray[500]}>
        {text}
      </Small>
    </View>
  </View>
);

/**
 * `flex: 1` gives the words the width that the disc leaves, so a long text wraps instead of
 * running out of the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1 },
});
