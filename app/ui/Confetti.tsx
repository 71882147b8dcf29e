import { memo, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { FILL, PALETTE } from './theme';

interface Props {
  /** Each time it turns true, the confetti falls once. */
  isVisible: boolean;
  /** It has fallen. Where the phone is to show no motion, that is at once. */
  onEnd?: () => void;
}

/** Celebrates over the whole screen, and lets every touch through. */
export function Confetti({ isVisible, onEnd }: Props) {
  const isStill = useReducedMotion();
  const [hasFallen, setHasFallen] = useState(false);
  if (hasFallen && !isVisible) setHasFallen(false);
  const isFalling = isVisible && !hasFallen;
  const end = useEffectEvent(() => {
    setHasFallen(true);
    onEnd?.();
  });
  useEffect(() => {
    if (!isFalling) return;
    const timer = setTimeout(() => end(), isStill ? 0 : LENGTH);
    return () => clearTimeout(timer);
  }, [isFalling, isStill]);
  return isFalling && !isStill ? <Shower /> : null;
}

// Drawn once: what its owner draws meanwhile must not begin it anew.
const Shower = memo(() => {
  const { width, height } = useWindowDimensions();
  return (
    <View aria-hidden style={styles.sky}>
      {pieces.map((piece) => (
        <Animated.View
          key={piece.left}
          style={[
            styles.piece,
            piece.look,
            { left: piece.left * width },
            falling(piece, width, height),
          ]}
        />
      ))}
    </View>
  );
});

const COUNT = 70;
const colors = [
  PALETTE.amber[400],
  PALETTE.rose[400],
  PALETTE.sky[400],
  PALETTE.emerald[400],
  PALETTE.violet[400],
];

/** A number from 0 to 1 that looks thrown, and is the same each time. */
const thrown = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;

const pieces = Array.from({ length: COUNT }, (_, i) => ({
  left: (i + thrown(i)) / COUNT,
  delay: 1200 * thrown(i + 100),
  duration: 2200 + 1200 * thrown(i + 200),
  sway: thrown(i + 300) - 0.5,
  tilt: 360 * thrown(i + 400),
  look: {
    width: 9,
    height: i % 3 === 0 ? 9 : 15,
    borderRadius: i % 3 === 0 ? 5 : 2,
    backgroundColor: colors[i % colors.length],
  },
}));

const LENGTH = Math.max(...pieces.map(({ delay, duration }) => delay + duration));

const falling = (
  { delay, duration, sway, tilt }: (typeof pieces)[number],
  width: number,
  height: number,
): CSSAnimationProperties => {
  const at = (way: number, aside: number, turns: number) => [
    { translateY: way * (height + 40) - 20 },
    { translateX: aside * width * 0.3 },
    { rotateZ: `${turns * 360 * Math.sign(sway)}deg` },
    { rotateX: `${tilt + turns * 540}deg` },
  ];
  return {
    animationName: {
      '0%': { opacity: 1, transform: at(0, 0, 0) },
      '50%': { opacity: 1, transform: at(0.45, sway, 0.6) },
      '85%': { opacity: 1, transform: at(0.83, sway * 0.4, 1.1) },
      '100%': { opacity: 0, transform: at(1, sway * 0.6, 1.4) },
    },
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'linear',
    // Above the screen until it falls, gone afterwards.
    animationFillMode: 'both',
  };
};

const styles = StyleSheet.create({
  sky: { ...FILL, zIndex: 200, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0 },
});
