import type { PropsWithChildren } from 'react';
import Animated from 'react-native-reanimated';

/** Room for the shadow of what is inside. */
const EDGE = 6;

/**
 * For what arrives after the home is on show: it makes room gently instead of pushing the rest away.
 * `gap` is the distance that its parent keeps between its children.
 */
export const Unfolding = ({ children, gap = 0 }: PropsWithChildren<{ gap?: number }>) => (
  <Animated.View
    style={{
      overflow: 'hidden',
      padding: EDGE,
      margin: -EDGE,
      animationName: {
        from: { maxHeight: 2 * EDGE, marginTop: -EDGE - gap, opacity: 0 },
        to: { maxHeight: 160, marginTop: -EDGE, opacity: 1 },
      },
      animationDuration: 300,
      animationTimingFunction: 'ease-out',
    }}
  >
    {children}
  </Animated.View>
);
