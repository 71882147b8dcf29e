/*
 * Shows a pulsing bar as a placeholder while the dietitian's details are loading.
 */
import { StyleSheet } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

/**
 * The first and last colours are equal, so the endless 400 ms loop has no visible jump.
 */
const breathing: CSSAnimationProperties = {
  animationName: {
    '0%': { backgroundColor: '#dccca0' },
    '30%': { backgroundColor: '#F4E3B2' },
    '50%': { backgroundColor: '#f6e9c1' },
    '70%': { backgroundColor: '#F4E3B2' },
    '100%': { backgroundColor: '#dccca0' },
  },
  animationDuration: 400,
  animationTimingFunction: 'ease',
  animationIterationCount: 'infinite',
};

/** Keeps the place of the dietitian's bar. */
export const BreathingLine = () => (
  <Animated.View accessibilityLabel="Loading" style={[styles.line, breathing]} />
);

/**
 * The minimum of 50 equals the portrait's size, so the bar keeps its height when the details
 * arrive.
 */
const styles = StyleSheet.create({
  line: { flex: 1, minHeight: 50, borderRadius: 15, opacity: 0.8 },
});
