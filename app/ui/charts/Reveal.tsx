import { type ReactNode, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { FILL } from '../theme';
import type { ChartAnimation } from './settings';

type Props = ChartAnimation & { width: number; height: number; children: ReactNode };

/**
 * Uncovers a drawing from the left and from the bottom. The frame moves one way and the drawing as
 * far the other, which costs no new layout and no new drawing.
 */
export function Reveal({ durationX = 0, durationY = 0, width, height, children }: Props) {
  const right = useSharedValue(durationX > 0 ? 0 : 1);
  const up = useSharedValue(durationY > 0 ? 0 : 1);
  useEffect(() => {
    right.value = withTiming(1, { duration: durationX });
    up.value = withTiming(1, { duration: durationY });
  }, [right, up, durationX, durationY]);
  const frame = useAnimatedStyle(() => ({
    transform: [{ translateX: (right.value - 1) * width }, { translateY: (1 - up.value) * height }],
  }));
  const drawing = useAnimatedStyle(() => ({
    transform: [{ translateX: (1 - right.value) * width }, { translateY: (up.value - 1) * height }],
  }));
  return (
    <Animated.View style={[FILL, { overflow: 'hidden', pointerEvents: 'none' }, frame]}>
      <Animated.View style={[FILL, drawing]}>{children}</Animated.View>
    </Animated.View>
  );
}
