/*
 * Puts a small text on a rounded, nearly opaque white ground.
 */
import { StyleSheet, View } from 'react-native';
import { DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SPACE } from '../../ui/theme';

/** A short word between the bubbles. */
export const Pill = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <DefaultText size={12} color={COLORS.textColorMid}>
      {text}
    </DefaultText>
  </View>
);

/**
 * `alignSelf` keeps the pill as wide as its text, even in a column that would stretch it.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
});
