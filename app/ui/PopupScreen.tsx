import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useMemo, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import Animated, {
  Easing,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PALETTE } from '../core/config/constants/colors';
import { Backdrop } from './Overlay';
import { Screen } from './Screen';
import { BACKDROP, FILL, RADIUS, SHADOW } from './theme';
import { useGoBack } from './useGoBack';

export interface PopupScreenProps {
  children: ReactNode;
  /** Height of the sheet in portrait, as a part of the screen's. */
  snapPoints?: `${number}%`[];
  /** Whether dragging the content moves the sheet. */
  enableContentPanningGesture?: boolean;
  /** As high as the content, in place of snap points. */
  enableDynamicSizing?: boolean;
  maxDynamicContentSize?: number;
}

const sliding = { duration: 250, easing: Easing.out(Easing.cubic) };
const usual: `${number}%`[] = ['60%'];

/** A whole route that shows a sheet at the bottom. Its route must be a transparent modal. */
export function PopupScreen({
  children,
  snapPoints = usual,
  enableContentPanningGesture = true,
  enableDynamicSizing = false,
  maxDynamicContentSize,
}: PopupScreenProps) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const sheet = useRef<BottomSheet>(null);
  const keyboard = useKeyboardState((state) => state.height);
  // -1 is closed, 0 the first snap point.
  const position = useSharedValue(-1);
  const dimmed = useAnimatedStyle(() => ({
    opacity: interpolate(position.value, [-1, 0], [0, 1], 'clamp'),
  }));

  const isLeaving = useRef(false);
  const close = () => {
    isLeaving.current = true;
    sheet.current?.close();
  };
  const settleDown = () => {
    // The sheet takes itself for closed when the phone turns, or the keyboard comes, as it arrives.
    if (!isLeaving.current) sheet.current?.snapToIndex(0);
    // The content may have left by itself while the sheet was closing.
    else if (navigation.isFocused()) goBack();
  };
  useAnimatedReaction(
    () => position.value === -1,
    (isDown, wasDown) => {
      if (isDown && wasDown === false) scheduleOnRN(settleDown);
    },
  );

  const { width, height } = useWindowDimensions();
  const parts = height > width ? snapPoints.join(' ') : '100%';
  // The sheet moves whenever it gets another list.
  const heights = useMemo(
    () =>
      parts.split(' ').map((part) => {
        if (!keyboard) return part;
        // Over the keyboard it keeps its height as long as that fits in what is left.
        return Math.min((height * Number.parseFloat(part)) / 100, (height - keyboard) * 0.9);
      }),
    [parts, height, keyboard],
  );

  return (
    <View style={styles.fill}>
      <Animated.View style={[styles.backdrop, dimmed]}>
        <Backdrop color={BACKDROP} onPress={close} />
      </Animated.View>
      <Screen style={[styles.through, { paddingBottom: keyboard }]}>
        <View style={[styles.fill, styles.through]}>
          <BottomSheet
            ref={sheet}
            index={0}
            animatedIndex={position}
            snapPoints={enableDynamicSizing ? undefined : heights}
            enableDynamicSizing={enableDynamicSizing}
            maxDynamicContentSize={maxDynamicContentSize}
            // The usual spring takes long to settle, and the route beneath waits for it.
            animationConfigs={sliding}
            enablePanDownToClose
            enableContentPanningGesture={enableContentPanningGesture}
            onAnimate={(_, next) => {
              isLeaving.current = next === -1;
            }}
            accessible={false}
            backgroundStyle={styles.sheet}
            handleIndicatorStyle={styles.handle}
          >
            {enableDynamicSizing ? (
              <BottomSheetScrollView keyboardShouldPersistTaps="handled">
                {children}
              </BottomSheetScrollView>
            ) : (
              <View style={styles.fill}>{children}</View>
            )}
          </BottomSheet>
        </View>
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  through: { pointerEvents: 'box-none' },
  backdrop: FILL,
  sheet: { borderRadius: RADIUS.lg, ...SHADOW.raised },
  handle: { width: 40, backgroundColor: PALETTE.gray[300] },
});
