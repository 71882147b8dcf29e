import { useMemo } from 'react';
import {
  type CSSAnimationProperties,
  cubicBezier,
  useReducedMotion,
} from 'react-native-reanimated';

// Declared animations run outside the script thread, so that loaders keep moving while it works.

/** One turn a second, without end. */
export const turning: CSSAnimationProperties = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 1000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

/** Softens the appearance of a layer, too short to wait for. */
export const appearing: CSSAnimationProperties = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 120,
  animationTimingFunction: 'ease-out',
};

const rising = (delay: number): CSSAnimationProperties => ({
  animationName: {
    from: { transform: [{ translateY: 500 }] },
    to: { transform: [{ translateY: 0 }] },
  },
  animationDuration: 600,
  animationDelay: delay,
  animationTimingFunction: cubicBezier(0.2, 1.2, 0.4, 1),
  animationFillMode: 'backwards',
});
/** Lets a panel spring up into its place from below the screen, unless its user wants no motion. */
export function useRising(delay: number): CSSAnimationProperties | undefined {
  const isStill = useReducedMotion();
  // Another object would begin it again.
  return useMemo(() => (isStill ? undefined : rising(delay)), [isStill, delay]);
}

/** Grows and shrinks a little, without end. */
export const pulsing: CSSAnimationProperties = {
  animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.1 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
};

/** Fades nearly away and back, without end. */
export const fading: CSSAnimationProperties = {
  animationName: { '0%': { opacity: 0.05 }, '50%': { opacity: 1 }, '100%': { opacity: 0.05 } },
  animationDuration: 1400,
  animationIterationCount: 'infinite',
};
