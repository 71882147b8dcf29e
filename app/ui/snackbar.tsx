import { useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, PALETTE } from '../core/config/constants/colors';
import { signal } from '../core/platform/signal';
import { createStack, useOrder } from './layers';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { FILL, RADIUS, SHADOW, SPACE, TOUCH } from './theme';

export interface SnackbarOptions {
  /** Stays twice as long: for what takes a while to read. */
  long?: boolean;
  tone?: 'success' | 'error';
  action?: { label: string; onPress: () => void };
}
interface Snackbar extends SnackbarOptions {
  text: string;
}

let shown: Snackbar | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const changes = signal();

function change(next: Snackbar | undefined) {
  clearTimeout(timer);
  shown = next;
  if (next) timer = setTimeout(() => change(undefined), next.long ? 7000 : 3500);
  changes.tell();
}

/** Tells the user something in passing. The newest takes the place of the one before. */
export function showSnackbar(text: string, options: SnackbarOptions = {}) {
  change({ ...options, text });
  // The other platforms read a live region by themselves.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

const hosts = createStack<number>();

/**
 * Draws the snackbar. The app has one at its root, and each open modal one of its own, since a modal
 * hides the root: only the topmost draws.
 */
export function SnackbarHost() {
  const order = useOrder();
  useEffect(() => hosts.add(order, order), [order]);
  const snackbar = useSyncExternalStore(changes.on, () => shown);
  const onTop = useSyncExternalStore(hosts.subscribe, hosts.top) === order;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.host}>
      <KeyboardStickyView
        // Above the tab bar, and above the keyboard while somebody types.
        offset={{ closed: -(bottom + 72), opened: -SPACE.md }}
        style={styles.through}
      >
        <View accessibilityLiveRegion="polite" style={styles.through}>
          {onTop && snackbar ? <Bar {...snackbar} /> : null}
        </View>
      </KeyboardStickyView>
    </View>
  );
}

const Bar = ({ text, tone, action }: Snackbar) => (
  <Animated.View
    entering={FadeInDown.duration(180)}
    exiting={FadeOut.duration(120)}
    style={[styles.bar, tone && styles[tone]]}
  >
    <DefaultText size={14} color="white" style={styles.text}>
      {text}
    </DefaultText>
    {action ? (
      <Press
        onPress={() => {
          change(undefined);
          action.onPress();
        }}
        style={styles.action}
      >
        <BoldText size={14} color={tone ? 'white' : PALETTE.blue[300]}>
          {action.label}
        </BoldText>
      </Press>
    ) : null}
  </Animated.View>
);

const styles = StyleSheet.create({
  host: { ...FILL, zIndex: 1000, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  through: { pointerEvents: 'box-none' },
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
  success: { backgroundColor: PALETTE.green[700] },
  error: { backgroundColor: PALETTE.red[600] },
  text: { flex: 1, minWidth: 0, paddingVertical: SPACE.md, paddingRight: SPACE.lg },
  action: {
    minHeight: TOUCH,
    minWidth: TOUCH,
    paddingHorizontal: SPACE.lg,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
