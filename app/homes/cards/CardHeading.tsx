/*
 * Draws the title line of a card: a short blue bar and bold text marked as a header for screen
 * readers.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';

/** Stands over a card of a home. */
export const CardHeading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <View style={styles.bar} />
    <BoldText
      size={16}
      color={COLORS.textColorDark}
      accessibilityRole="header"
      style={styles.title}
    >
      {title}
    </BoldText>
  </View>
);

/**
 * `flex` gives the title the width that the bar leaves, so a long one wraps within the row.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginBottom: SPACE.sm },
  bar: { width: 4, height: 18, borderRadius: 2, backgroundColor: PALETTE.blue[600] },
  title: { flex: 1 },
});
