/*
 * Shows a head that can be pressed, over a body whose height moves between 0 and the measured
 * height of its content. `Fold` settles whether it is open, from its owner or from its own state,
 * and hands that to `Body`. `Body` clips the children, learns their height from layout, and takes
 * them out of the tree once the closing move has had its time.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type CSSTransitionProperties, useReducedMotion } from 'react-native-reanimated';
import { Press } from './Press';
import { COLORS, SPACE, TOUCH } from './theme';

export interface FoldProps {
  /** Always on show; a press on it folds and unfolds. */
  head: ReactNode;
  /** Buttons at the right of the head, which do something of their own. */
  aside?: ReactNode;
  hasArrow?: boolean;
  arrowColor?: string;
  startsOpen?: boolean;
  /** For an owner that folds and unfolds by itself. */
  isOpen?: boolean;
  onToggle?: (isOpen: boolean) => void;
  style?: StyleProp<ViewStyle>;
  headStyle?: StyleProp<ViewStyle>;
  /** Exists only while it is unfolded. */
  children: ReactNode;
}

const MOVE_MS = 250;
const turning: CSSTransitionProperties = {
  transitionProperty: 'transform',
  transitionDuration: MOVE_MS,
};
const unfolding: CSSTransitionProperties = {
  transitionProperty: 'height',
  transitionTimingFunction: 'ease-out',
};

/** An accordion: a head with a body that unfolds beneath it. */
export function Fold({
  head,
  aside,
  hasArrow = true,
  arrowColor = COLORS.textColorDark,
  startsOpen = false,
  isOpen: wanted,
  onToggle,
  style,
  headStyle,
  children,
}: FoldProps) {
  const [own, setOwn] = useState(startsOpen);
  const isOpen = wanted ?? own;
  // Turns round what is on show, not `own`: while an owner gives `isOpen`, `own` is set but not
  // read, and the fold moves only when the owner passes the new value.
  const toggle = () => {
    setOwn(!isOpen);
    onToggle?.(!isOpen);
  };
  return (
    <View style={style}>
      <View style={styles.row}>
        <Press aria-expanded={isOpen} onPress={toggle} style={[styles.head, headStyle]}>
          <View style={styles.fill}>{head}</View>
          {hasArrow && (
            <Animated.View style={[turning, isOpen && styles.turned]}>
              <MaterialIcons name="keyboard-arrow-down" size={25} color={arrowColor} />
            </Animated.View>
          )}
        </Press>
        {aside}
      </View>
      <Body isOpen={isOpen}>{children}</Body>
    </View>
  );
}

function Body({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const still = useReducedMotion();
  const duration = still ? 0 : MOVE_MS;
  const [isDrawn, setDrawn] = useState(isOpen);
  // Set during the render, so that React renders again before it commits and the body is there as
  // soon as the fold opens.
  if (isOpen && !isDrawn) setDrawn(true);
  // What stands open from the start is there at once.
  const [height, setHeight] = useState(isOpen ? undefined : 0);
  // False only for a body that was open from the start and has not closed yet: its first measured
  // height is then taken without a move. The first closing sets it in the same render, and so is
  // animated.
  const [hasMoved, setMoved] = useState(false);
  if (!isOpen && !hasMoved) setMoved(true);
  useEffect(() => {
    if (isOpen) return;
    // The children stay for the 250 ms of the closing move, or 0 with reduced motion. Opening
    // again before that clears the timer.
    const timer = setTimeout(() => setDrawn(false), duration);
    return () => clearTimeout(timer);
  }, [isOpen, duration]);
  if (!isDrawn) return null;
  return (
    <Animated.View
      aria-hidden={!isOpen}
      style={[
        styles.body,
        unfolding,
        { height: isOpen ? height : 0, transitionDuration: hasMoved ? duration : 0 },
      ]}
    >
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  head: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  body: { overflow: 'hidden' },
});
