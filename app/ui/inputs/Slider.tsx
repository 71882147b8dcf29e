import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { SHADOW, TOUCH } from '../theme';

interface Props {
  /** What it sets. */
  label: string;
  value: number;
  min: number;
  max: number;
  /** The value as a screen reader says it, such as "64 Kg". */
  text?: string;
  /** Told at every move of the finger. */
  onMove: (value: number) => void;
  /** Told where the finger lets go or taps, and after a screen reader's step. */
  onRelease: (value: number) => void;
}

const KNOB = 28;

/** A value between two bounds, found by dragging or by a tap on the line. */
export function Slider({ label, value, min, max, text, onMove, onRelease }: Props) {
  const [width, setWidth] = useState(0);
  const within = (next: number) => Math.max(min, Math.min(max, next));
  const part = (within(value) - min) / (max - min);
  const at = (x: number) =>
    within(min + ((x - KNOB / 2) / Math.max(1, width - KNOB)) * (max - min));

  const panning = usePanGesture({
    disableReanimated: true,
    // Before the swipe that leads back takes the finger; up and down it scrolls.
    activeOffsetX: [-2, 2],
    failOffsetY: [-15, 15],
    onActivate: ({ x }) => onMove(at(x)),
    onUpdate: ({ x }) => onMove(at(x)),
    onDeactivate: ({ x }) => onRelease(at(x)),
  });
  const tapping = useTapGesture({
    disableReanimated: true,
    onActivate: ({ x }) => onRelease(at(x)),
  });

  return (
    <GestureDetector gesture={useCompetingGestures(panning, tapping)}>
      <View
        collapsable={false}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        accessibilityValue={{ min, max, now: Math.trunc(value), text }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          onRelease(within(value + (nativeEvent.actionName === 'increment' ? 1 : -1)))
        }
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={styles.track}>
          <View style={[styles.done, { width: `${part * 100}%` }]} />
        </View>
        <View style={[styles.knob, { left: part * Math.max(0, width - KNOB) }]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: TOUCH, justifyContent: 'center' },
  track: {
    height: 6,
    marginHorizontal: KNOB / 2,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: PALETTE.gray[200],
  },
  done: { height: '100%', backgroundColor: COLORS.blueDark },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    borderWidth: 3,
    borderColor: COLORS.blueDark,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
