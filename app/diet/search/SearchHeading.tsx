/*
 * Draws a heading between two thin lines. They share the width that the text leaves as 1 to 10, so
 * of 220 points the left one gets 20 and the right one 200, and the heading stands near the left.
 */
import { StyleSheet, View } from 'react-native';
import { Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';

/** Parts the foods by where they come from. */
export const SearchHeading = ({ heading }: { heading: string }) => (
  <View style={styles.row}>
    <View style={[styles.rule, { flex: 1 }]} />
    <Small poppins color={PALETTE.gray[500]} accessibilityRole="header">
      {heading}
    </Small>
    <View style={[styles.rule, { flex: 10 }]} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingTop: SPACE.lg,
    paddingBottom: SPACE.xs,
  },
  rule: { height: 1, backgroundColor: PALETTE.gray[300] },
});
