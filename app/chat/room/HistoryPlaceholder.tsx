/*
 * Draws five pale bubbles of fixed shapes that pulse while messages are loading, and presents them
 * to screen readers as a single progress bar.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { RADIUS, SPACE } from '../../ui/theme';

/**
 * Width and height together make the key, such as `62%64`, so no two shapes may share both.
 */
const shapes = [
  { width: '62%', height: 64 },
  { width: '48%', height: 40, alignSelf: 'flex-end' },
  { width: '70%', height: 82 },
  { width: '36%', height: 40 },
  { width: '58%', height: 60, alignSelf: 'flex-end' },
] as const;

/** Where bubbles are about to appear. */
export const HistoryPlaceholder = () => (
  <Animated.View
    accessible
    accessibilityRole="progressbar"
    accessibilityLabel="Loading messages"
    style={[styles.list, breathing]}
  >
    {shapes.map((shape) => (
      <View key={`${shape.width}${shape.height}`} style={[styles.bubble, shape]} />
    ))}
  </Animated.View>
);

/**
 * Fades from 0.9 to 0.45 in 900 ms and back in the next 900, so that the loop has no jump.
 */
const breathing = {
  animationName: { from: { opacity: 0.9 }, to: { opacity: 0.45 } },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  list: { flex: 1, justifyContent: 'flex-end', gap: SPACE.md, padding: SPACE.md },
  bubble: { borderRadius: RADIUS.lg, backgroundColor: 'white' },
});
