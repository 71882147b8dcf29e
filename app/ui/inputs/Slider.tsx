import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { COLORS, PALETTE, SHADOW, TOUCH } from '../theme';

interface Props {
  /** What it sets. */
  label: string;
  value: number;
  min: number;
  max: number;
  /** The value as a screen reader says it, such as "64 Kg". */
  text: string;
  /** What a screen reader's swipe moves. */
  step?: number;
  isOnDark?: boolean;
  /** Told while a finger holds the knob, and undefined when it lets go. */
  onHold: (value: number | undefined) => void;
  /** Told where the finger lets go or taps, and after a screen reader's step. */
  onChange: (value: number) => void;
}

const KNOB = 24;

/** A value between two bounds, found by dragging or by a tap on the line. */
export function Slider({
  label,
  value,
  min,
  max,
  text,
  step = 1,
  isOnDark,
  onHold,
  onChange,
}: Props) {
  const [width, setWidth] = useState(0);
  const within = (next: number) => Math.max(min, Math.min(max, next));
  // A medium has no length until it has loaded.
  const enabled = max > min;
  const part = enabled ? (within(value) - min) / (max - min) : 0;
  const at = (x: number) =>
    within(min + ((x - KNOB / 2) / Math.max(1, width - KNOB)) * (max - min));

  const panning = usePanGesture({
    disableReanimated: true,
    enabled,
    // Before the swipe that leads back takes the finger; up and down it scrolls.
    activeOffsetX: [-2, 2],
    failOffsetY: [-15, 15],
    onActivate: ({ x }) => onHold(at(x)),
    onUpdate: ({ x }) => onHold(at(x)),
    onDeactivate: ({ x, canceled }) => {
      onHold(undefined);
      if (!canceled) onChange(at(x));
    },
  });
  const tapping = useTapGesture({
    disableReanimated: true,
    enabled,
    // A slow finger means it, too, and a busy phone hears late that it has let go.
    maxDuration: 10_000,
    onActivate: ({ x }) => onChange(at(x)),
  });

  return (
    <GestureDetector gesture={useCompetingGestures(panning, tapping)}>
      <View
        collapsable={false}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        accessibilityValue={{ min, max: Math.trunc(max), now: Math.trunc(value), text }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          onChange(within(value + (nativeEvent.actionName === 'increment' ? step : -step)))
        }
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={[styles.track, isOnDark && styles.darkTrack]}>
          <View style={[styles.done, isOnDark && styles.darkDone, { width: `${part * 100}%` }]} />
        </View>
        <View
          style={[
            styles.knob,
            isOnDark && styles.darkKnob,
            { left: part * Math.max(0, width - KNOB) },
          ]}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: TOUCH, justifyContent: 'center' },
  track: {
    height: 5,
    marginHorizontal: KNOB / 2,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: PALETTE.gray[200],
  },
  darkTrack: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  done: { height: '100%', backgroundColor: COLORS.blueDark },
  darkDone: { backgroundColor: COLORS.skyBlue },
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
  darkKnob: { borderColor: 'white' },
});
