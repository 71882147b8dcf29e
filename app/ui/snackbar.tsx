import { useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { KeyboardStickyView, useKeyboardState } from 'react-native-keyboard-controller';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { alertsTouched } from '../core/platform/alert';
import { type Snackbar, snackbar } from '../core/platform/snackbar';
import { placesIn, riseOver } from './keptFree';
import { createStack, useOrder } from './layers';
import { ModalWindow } from './modalTurns';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { COLORS, FILL, PALETTE, RADIUS, SHADOW, SPACE, TOUCH } from './theme';
import { noteTouch } from './useOwnTap';

export {
  endSnackbar,
  type SnackbarOptions,
  showFailure,
  showSnackbar,
} from '../core/platform/snackbar';

/** For the view round all that can be touched. */
export const touchWatch = {
  onStartShouldSetResponderCapture(touch: GestureResponderEvent) {
    noteTouch(touch);
    snackbar.touched();
    alertsTouched();
    return false;
  },
};

const hosts = createStack<number>();

/**
 * Draws the snackbar. The app has one at its root, and each open modal one of its own, since a modal
 * hides the root: only the topmost draws.
 */
export function SnackbarHost() {
  const order = useOrder();
  useEffect(() => hosts.add(order, order), [order]);
  const shown = useSyncExternalStore(snackbar.onChange, snackbar.shown);
  const onTop = useSyncExternalStore(hosts.subscribe, hosts.top) === order;
  const { bottom } = useSafeAreaInsets();
  const { height } = useSafeAreaFrame();
  const keyboard = useKeyboardState((state) => state.height);
  // Above the tab bar, and above the keyboard while somebody types.
  const foot = { closed: bottom + 72, opened: SPACE.md };
  const place = height - (keyboard ? keyboard + foot.opened : foot.closed);
  return (
    <View style={styles.host}>
      <KeyboardStickyView offset={{ closed: -foot.closed, opened: -foot.opened }} {...through}>
        <View accessibilityLiveRegion="polite" {...through}>
          {onTop && shown ? <Bar {...shown} place={place} /> : null}
        </View>
      </KeyboardStickyView>
    </View>
  );
}

/** What lies under it can be pressed all the same. In a browser the style of an animated view cannot say so. */
const through = { pointerEvents: 'box-none' } as const;

/** Stands at the foot, but above what must stay free. */
function Bar({ text, isFailure, action, since, place }: Snackbar & { place: number }) {
  const [height, setHeight] = useState(0);
  const [rise, setRise] = useState(0);
  const { line } = useContext(ModalWindow);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new message starts at the foot again
  useEffect(() => {
    if (height === 0) return;
    const foot = { top: place - height, bottom: place };
    setRise(riseOver(placesIn(line), foot));
    // Screens and sheets come, scroll and follow the keyboard beneath it.
    const watch = setInterval(() => setRise((now) => riseOver(placesIn(line), foot, now)), 200);
    return () => clearInterval(watch);
  }, [height, place, line, since]);
  return (
    <Animated.View
      entering={FadeInDown.duration(180)}
      exiting={FadeOut.duration(120)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.bar, isFailure && styles.failure, { marginBottom: rise }]}
      {...through}
    >
      <View style={styles.text}>
        <DefaultText size={14} color="white">
          {text}
        </DefaultText>
      </View>
      {action ? (
        <Press
          onPress={() => {
            snackbar.close();
            action.onPress();
          }}
          style={styles.action}
        >
          <BoldText size={14} color={isFailure ? 'white' : PALETTE.blue[300]}>
            {action.label}
          </BoldText>
        </Press>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  host: { ...FILL, zIndex: 1000, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  bar: {
    alignSelf: 'center',
    width: '92%',
    maxWidth: 560,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.textColorMid,
    ...SHADOW.raised,
  },
  failure: { backgroundColor: PALETTE.red[600] },
  text: {
    flex: 1,
    minWidth: 0,
    paddingVertical: SPACE.md,
    paddingRight: SPACE.lg,
    pointerEvents: 'none',
  },
  action: {
    minHeight: TOUCH,
    minWidth: TOUCH,
    paddingHorizontal: SPACE.lg,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
