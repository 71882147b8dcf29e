/*
 * Draws a round middle with three bars and, while the conversation lasts, three waves spreading
 * behind it. The motion is described by style objects that Reanimated runs as CSS-like animations,
 * so no state or effect is needed here. The picture is hidden from screen readers on both
 * platforms.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { COLORS, FILL, PALETTE, SPACE } from '../../ui/theme';

/**
 * Half of it is the radius of the waves, which keeps them circles.
 */
const SIDE = 112;
/** A calm breath out. */
const WAVE_MS = 3600;

/** Slow waves round a quiet middle while the assistant listens. Once that is over, both rest. */
export const VoicePicture = ({ isOver }: { isOver: boolean }) => (
  <Animated.View
    style={[styles.frame, breathing]}
    accessibilityElementsHidden
    importantForAccessibility="no-hide-descendants"
  >
    {(isOver ? [] : [0, 1, 2]).map((turn) => (
      <Animated.View
        key={turn}
        style={[styles.wave, { ...spreading, animationDelay: (turn * WAVE_MS) / 3 }]}
      />
    ))}
    <View style={[styles.middle, isOver && styles.over]}>
      {[14, 26, 18].map((height, index) => (
        <Animated.View
          key={height}
          style={[
            styles.bar,
            isOver ? styles.still : { height, ...swelling, animationDelay: index * 250 },
          ]}
        />
      ))}
    </View>
  </Animated.View>
);

const endless = { animationIterationCount: 'infinite' } as const;
/**
 * Alternating makes the way back as slow as the way out, so one full breath takes two seconds.
 */
const breathing = {
  ...endless,
  animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.05 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
} as const;
/**
 * The waves start 0, 1200 and 2400 ms in, evenly spread over one cycle. Filling backwards holds a
 * waiting wave at its small, faint beginning; without it, it would stand there full-sized and
 * opaque until its delay is over.
 */
const spreading = {
  ...endless,
  animationName: {
    from: { opacity: 0.35, transform: [{ scale: 0.5 }] },
    to: { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: WAVE_MS,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'backwards',
} as const;
/**
 * Scales each bar's own height: the one of 26 moves between 15.6 and 28.6, well inside the middle
 * of 60.
 */
const swelling = {
  ...endless,
  animationName: { from: { transform: [{ scaleY: 0.6 }] }, to: { transform: [{ scaleY: 1.1 }] } },
  animationDuration: 900,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  frame: {
    width: SIDE,
    height: SIDE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: SPACE.md,
  },
  wave: { ...FILL, borderRadius: SIDE / 2, backgroundColor: PALETTE.sky[400] },
  middle: {
    width: 60,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    borderRadius: 30,
    backgroundColor: COLORS.blueDark,
  },
  over: { backgroundColor: PALETTE.slate[400] },
  still: { height: 4 },
  bar: { width: 4, borderRadius: 2, backgroundColor: 'white' },
});
