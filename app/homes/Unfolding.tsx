import { type PropsWithChildren, useEffect, useState } from 'react';
import Animated from 'react-native-reanimated';

/** Room for the shadow of what is inside. */
const EDGE = 6;
const DURATION = 300;

/**
 * For what arrives after the home is on show: it makes room gently instead of pushing the rest away.
 * `gap` is the distance that its parent keeps between its children.
 */
export function Unfolding({ children, gap = 0 }: PropsWithChildren<{ gap?: number }>) {
  const [isArriving, setArriving] = useState(true);
  // Browsers play an animation again whenever the home comes back from under another screen.
  useEffect(() => {
    const timer = setTimeout(() => setArriving(false), DURATION + 100);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Animated.View
      style={[
        { overflow: 'hidden', padding: EDGE, margin: -EDGE },
        isArriving && {
          animationName: {
            from: { maxHeight: 2 * EDGE, marginTop: -EDGE - gap, opacity: 0 },
            to: { maxHeight: 160, marginTop: -EDGE, opacity: 1 },
          },
          animationDuration: DURATION,
          animationTimingFunction: 'ease-out',
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}
