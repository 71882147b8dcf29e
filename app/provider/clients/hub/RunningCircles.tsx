/*
 * Draws a loading sign of five coloured circles on one orbit. Each circle sits at the right edge
 * of a square arm, and turning the arm about its centre carries the circle round. The arms run the
 * same lap with staggered starts; where the user wants less motion, they stand still instead.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { COLORS, PALETTE } from '../../../ui/theme';

const SIDE = 240;
/** The drawing is 2000 points wide. */
const scaled = (points: number) => (points * SIDE) / 2000;
/**
 * 276 points come to 33.12 on a side of 240.
 */
const CIRCLE = scaled(276);
/**
 * From the centre of the track to that of a circle: 92.88. With the radius of 16.56 this makes
 * 109.44, within the 120 available.
 */
const WAY = scaled(774);

/** The last one starts first and lies on top. */
const COLOURS = [
  PALETTE.orange[600],
  PALETTE.amber[400],
  PALETTE.teal[500],
  PALETTE.blue[500],
  COLORS.navyBlue,
];

/**
 * Spread over 2500 ms, a frame lasts about 33 ms; `at(15)` is "20%".
 */
const FRAMES = 75;
const at = (frame: number) => `${(100 * frame) / FRAMES}%` as const;
const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });

/** A lap from the right: quickly through the lower half, slowly back over the upper one. */
function lap(start: number): CSSAnimationProperties {
  // Starts run from 2 for the last colour to 18 for the first. Only 18 + 60 = 78 passes the end
  // and is cut to 75, as a keyframe beyond 100% would not be valid.
  const end = Math.min(start + 60, FRAMES);
  return {
    animationName: {
      '0%': turned(0),
      [at(start)]: { ...turned(0), animationTimingFunction: 'ease-in' },
      [at(start + 15)]: { ...turned(180), animationTimingFunction: 'ease-out' },
      [at(end)]: turned(360),
      '100%': turned(360),
    },
    animationDuration: 2500,
    animationIterationCount: 'infinite',
  };
}

/** Five circles that run after each other. */
export function RunningCircles() {
  // Standing still, the five are spread evenly, 360 / 5 = 72 degrees apart; all at 0 they would
  // cover each other.
  const isStill = useReducedMotion();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
      style={styles.place}
    >
      <View style={styles.track}>
        {COLOURS.map((color, i) => (
          <Animated.View
            key={color}
            style={[styles.arm, isStill ? turned(72 * i) : lap(2 + 4 * (COLOURS.length - 1 - i))]}
          >
            <View style={[styles.circle, { backgroundColor: color }]} />
          </Animated.View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  track: { width: SIDE, height: SIDE },
  arm: { position: 'absolute', width: SIDE, height: SIDE },
  circle: {
    position: 'absolute',
    top: (SIDE - CIRCLE) / 2,
    left: (SIDE - CIRCLE) / 2 + WAY,
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
  },
});
