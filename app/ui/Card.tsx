/*
 * Draws a white, padded box with rounded corners and a shadow; the caller's style comes last, so
 * it can override these.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { RADIUS, SHADOW, SPACE } from './theme';

/** A white box for what belongs together. */
export const Card = ({ style, ...box }: ViewProps) => (
  <View {...box} style={[styles.card, style]} />
);

const styles = StyleSheet.create({
  card: {
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
