/*
 * Draws a loading sign of four coloured circles that move out from a common centre and back while
 * the group around them turns. The turn sits on the outer view and the way out on each circle, so
 * the two movements add up to spirals. Both share one loop, which keeps them in step. When the
 * system asks for reduced motion, neither runs.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { COLORS, PALETTE } from '../../ui/theme';

const SIDE = 200;
/** The drawing is 512 points wide. */
const scaled = (points: number) => (points * SIDE) / 512;
/**
 * 97 * 200 / 512 is about 37.9 points across.
 */
const CIRCLE = scaled(97);
/**
 * 120 * 200 / 512 is about 46.9 points. With half a circle added that is some 66 from the centre,
 * within the 100 that the group has on each side.
 */
const WAY = scaled(120);

/** Each circle and where it moves. */
const circles = [
  { color: PALETTE.pink[400], x: -WAY, y: 0 },
  { color: PALETTE.sky[300], x: 0, y: WAY },
  { color: COLORS.blueDark, x: WAY, y: 0 },
  { color: PALETTE.cyan[400], x: 0, y: -WAY },
];

const loop = {
  animationDuration: 5000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

/**
 * Three full turns in five seconds. The end must be a multiple of 360 degrees, or the group would
 * jump when the loop starts again.
 */
const turning: CSSAnimationProperties = {
  ...loop,
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '1080deg' }] },
  },
};

/** Out from the centre, smaller and clearer, and back. */
function leaving(x: number, y: number): CSSAnimationProperties {
  // Both ends list the same transforms in the same order, so each value can move smoothly to its
  // partner.
  const centre = { transform: [{ translateX: 0 }, { translateY: 0 }, { scale: 1.5 }] };
  const away = { transform: [{ translateX: x }, { translateY: y }, { scale: 1 }] };
  // The steps at 33.3% and 68.7% set opacity alone, so the way out still runs unbroken from 0% to
  // 50%. In between the circle stays fully opaque.
  return {
    ...loop,
    animationName: {
      '0%': { ...centre, opacity: 0.7 },
      '33.3%': { opacity: 1 },
      '50%': away,
      '68.7%': { opacity: 1 },
      '100%': { ...centre, opacity: 0.7 },
    },
  };
}

/** Four circles that part and meet again while they turn. */
export function LoadingCircles() {
  // Without motion the circles rest at their outer places, since at the centre they would cover
  // one another.
  const isStill = useReducedMotion();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
      style={styles.place}
    >
      <Animated.View style={[styles.group, !isStill && turning]}>
        {circles.map(({ color, x, y }) => (
          <Animated.View
            key={color}
            style={[
              styles.circle,
              { backgroundColor: color },
              isStill ? { transform: [{ translateX: x }, { translateY: y }] } : leaving(x, y),
            ]}
          />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  group: { width: SIDE, height: SIDE },
  circle: {
    position: 'absolute',
    top: (SIDE - CIRCLE) / 2,
    left: (SIDE - CIRCLE) / 2,
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
  },
});
