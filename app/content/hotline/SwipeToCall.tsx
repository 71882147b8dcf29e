import Ionicons from '@expo/vector-icons/Ionicons';
import {
  type GestureResponderEvent,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { BoldText } from '../../ui/text';
import { FILL, PALETTE, SHADOW, SPACE } from '../../ui/theme';

const KNOB = 48;
const EDGE = 4;
/** A knob that was drawn so far, or flung so fast, calls. */
const FAR = 0.7;
const FAST = 500;

interface Props {
  text: string;
  /** What a screen reader says of the knob. */
  label: string;
  onCall: () => void;
}

/** Screen readers and keyboards press at no place, fingers and mice do. */
const hasPlace = ({ nativeEvent }: GestureResponderEvent) => Boolean(nativeEvent.pageX);

/**
 * Calls when its knob is drawn along the track, so that nobody calls by a touch in passing. Who cannot draw
 * it presses it: a screen reader, a keyboard.
 */
export function SwipeToCall({ text, label, onCall }: Props) {
  const { width } = useWindowDimensions();
  const travel = useSharedValue(0);
  const progress = useSharedValue(0);
  const start = useSharedValue(0);
  const pan = usePanGesture({
    activeOffsetX: [-5, 5],
    failOffsetY: [-15, 15],
    // The gesture's own translation leaves out the way that it took to tell a drag from a press.
    onBegin: ({ absoluteX }) => {
      start.set(absoluteX);
    },
    onUpdate: ({ absoluteX }) => {
      const part = (absoluteX - start.get()) / travel.get();
      if (travel.get() > 0) progress.set(Math.min(1, Math.max(0, part)));
    },
    onDeactivate: ({ absoluteX, velocityX, canceled }) => {
      const isFar = absoluteX - start.get() > FAR * travel.get() || velocityX > FAST;
      progress.set(withSpring(0));
      if (!canceled && travel.get() > 0 && isFar) scheduleOnRN(onCall);
    },
  });
  const knobStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: progress.get() * travel.get() }],
  }));
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View
        onLayout={({ nativeEvent }) => travel.set(nativeEvent.layout.width - KNOB - 2 * EDGE)}
        style={[styles.track, { maxWidth: width - 32 }]}
      >
        <View style={styles.words}>
          <BoldText size={16} color="white" maxFontSizeMultiplier={1.3} numberOfLines={1}>
            {text}
          </BoldText>
        </View>
        <Animated.View style={[styles.knob, knobStyle]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={label}
            onPress={(press) => hasPlace(press) || onCall()}
            // An iPhone's screen reader would press with a finger of its own.
            onAccessibilityTap={onCall}
            style={styles.disc}
          >
            <Ionicons name="call" size={24} color={PALETTE.emerald[700]} />
          </Pressable>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  track: {
    width: '100%',
    height: KNOB + 2 * EDGE,
    borderRadius: KNOB / 2 + EDGE,
    backgroundColor: PALETTE.emerald[700],
    overflow: 'hidden',
  },
  words: {
    ...FILL,
    left: KNOB + 2 * EDGE,
    right: SPACE.md,
    alignItems: 'center',
    justifyContent: 'center',
  },
  knob: { position: 'absolute', left: EDGE, top: EDGE },
  disc: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
