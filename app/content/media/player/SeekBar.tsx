/*
 * Draws the position as a bar with a knob and turns a drag, a tap or a screen reader's step into a
 * new position in seconds. A drag only reports through onHold until the finger lets go, and then
 * seeks once. The knob is drawn from value alone, so the parent has to feed the held value back
 * for it to follow the finger.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { COLORS } from '../../../core/config/constants/colors';
import { TOUCH } from '../../../ui/theme';
import { formatTime } from './formatTime';

interface Props {
  duration: number;
  value: number;
  /** Told while a finger holds the knob, and undefined when it lets go. */
  onHold: (value: number | undefined) => void;
  onSeek: (value: number) => void;
}

const KNOB = 16;
/** What a screen reader's swipe moves. */
const STEP = 15;

/** Where the medium is. A finger moves it. */
export function SeekBar({ duration, value, onHold, onSeek }: Props) {
  const [width, setWidth] = useState(0);
  // A duration of 0 is not known yet and would divide by zero. A value beyond the duration stays
  // at the right end.
  const part = duration > 0 ? Math.min(1, value / duration) : 0;
  // The knob's centre travels from 8 to width - 8. With a width of 216 and 600 seconds, x = 108
  // gives 100 / 200, so 300 seconds; x = 3 gives 0. Before the layout is known the result is 0.
  const at = (x: number) =>
    width > KNOB ? Math.max(0, Math.min(1, (x - KNOB / 2) / (width - KNOB))) * duration : 0;

  const panning = usePanGesture({
    disableReanimated: true,
    enabled: duration > 0,
    // Before the swipe that leads back takes the finger.
    activeOffsetX: [-1, 1],
    onActivate: ({ x }) => onHold(at(x)),
    onUpdate: ({ x }) => onHold(at(x)),
    // The hold ends in either case, but a drag that the system cancels must not move the medium.
    onDeactivate: ({ x, canceled }) => {
      onHold(undefined);
      if (!canceled) onSeek(at(x));
    },
  });
  const tapping = useTapGesture({
    disableReanimated: true,
    enabled: duration > 0,
    onActivate: ({ x }) => onSeek(at(x)),
  });

  // Of the two gestures the first to activate cancels the other, so one touch does not seek twice.
  // A screen reader's step is not clamped here: 10 seconds less 15 gives onSeek -5.
  return (
    <GestureDetector gesture={useCompetingGestures(panning, tapping)}>
      <View
        collapsable={false}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="Position"
        accessibilityValue={{
          min: 0,
          max: Math.round(duration),
          now: Math.round(value),
          text: `${formatTime(value)} of ${formatTime(duration)}`,
        }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          onSeek(value + (nativeEvent.actionName === 'increment' ? STEP : -STEP))
        }
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={styles.track}>
          <View style={[styles.played, { width: `${part * 100}%` }]} />
        </View>
        <View style={[styles.knob, { left: part * Math.max(0, width - KNOB) }]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: TOUCH, justifyContent: 'center' },
  track: {
    height: 4,
    marginHorizontal: KNOB / 2,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  played: { height: '100%', backgroundColor: COLORS.skyBlue },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: 'white',
  },
});
