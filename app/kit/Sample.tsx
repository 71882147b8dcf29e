/*
 * Draws a small grey caption and, beneath it, a padded white box that holds the children.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DefaultText } from '../ui/text';
import { PALETTE, RADIUS, SPACE } from '../ui/theme';

/** One state of a part, under its name. */
export const Sample = ({
  name,
  children,
  style,
}: {
  name: string;
  children: ReactNode;
  /**
   * Comes after the box's own style, so a value given here wins over the default, such as another
   * background.
   */
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={styles.sample}>
    <DefaultText size={12} color={PALETTE.gray[500]}>
      {name}
    </DefaultText>
    <View style={[styles.stage, style]}>{children}</View>
  </View>
);

/**
 * The clipping keeps children inside the rounded corners.
 */
const styles = StyleSheet.create({
  sample: { gap: SPACE.xs, marginHorizontal: SPACE.lg, marginTop: SPACE.lg },
  stage: {
    padding: SPACE.md,
    gap: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
});
