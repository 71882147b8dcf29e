import { Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { fading } from './motion';
import { PALETTE, RADIUS } from './theme';

interface SkeletonProps {
  /** Its size, and its shape where it is no bar. */
  style: StyleProp<ViewStyle>;
  isStill?: boolean;
}

/** A grey block in the place and shape of what still loads. */
export function Skeleton({ style, isStill = false }: SkeletonProps) {
  const mustBeStill = useReducedMotion();
  return <Animated.View style={[block, !isStill && !mustBeStill && fading, style]} />;
}

interface SkeletonsProps {
  count?: number;
  style?: StyleProp<ViewStyle>;
  /** One card or row, drawn with `Skeleton`. */
  children: ReactNode;
}

/** What stands in place of a screen or list that loads; a screen reader says "Loading". */
export const Skeletons = ({ count = 1, style, children }: SkeletonsProps) => (
  <View accessible accessibilityRole="progressbar" accessibilityLabel="Loading" style={style}>
    {Array.from({ length: count }, (_, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
      <Fragment key={i}>{children}</Fragment>
    ))}
  </View>
);

const block = { borderRadius: RADIUS.sm, backgroundColor: PALETTE.slate[200] };
