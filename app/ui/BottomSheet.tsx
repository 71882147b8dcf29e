import { memo, type ReactNode, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeptFree } from './keptFree';
import { Layer } from './Layer';
import { Backdrop } from './Overlay';
import { BottomStrip } from './Screen';
import { BACKDROP, FILL, PALETTE, RADIUS, SHADOW, SPACE } from './theme';
import { useSheetMotion } from './useSheetMotion';

/** A height in points, or as a part of the screen's. */
export type SnapPoint = number | `${number}%`;

export interface BottomSheetProps {
  isOpen: boolean;
  /** The user wants it closed. Without it the sheet stays, whatever the user drags or presses. */
  onClose?: () => void;
  /** Called when the closed sheet has left the screen. */
  onGone?: () => void;
  /**
   * One is the least height: the sheet grows with its content, and what the screen has no room for
   * scrolls. Several are the heights between which the user drags it, lowest first.
   */
  snapPoints?: SnapPoint[];
  maxHeight?: number;
  /** False for content that is dragged itself, such as a list. The handle always moves the sheet. */
  dragsByContent?: boolean;
  /** Stays below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet at the foot of the current screen, over a backdrop. Stands beside the `Screen`, not in it. */
export function BottomSheet({ isOpen, onGone, ...sheet }: BottomSheetProps) {
  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);
  if (!isDrawn) return null;
  return (
    <Sheet
      {...sheet}
      isOpen={isOpen}
      onGone={() => {
        setDrawn(false);
        onGone?.();
      }}
    />
  );
}

const GRIP = 24;

function Sheet({
  isOpen,
  onClose,
  onGone,
  snapPoints = ['60%'],
  maxHeight = Number.POSITIVE_INFINITY,
  dragsByContent = true,
  footer,
  children,
}: BottomSheetProps & { onGone: () => void }) {
  const { height } = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  const strip = useContext(BottomStrip);
  const foot = Math.max(insets.bottom, strip);
  const [isAtTop, setAtTop] = useState(true);
  const free = useKeptFree(isOpen);

  // Some of the backdrop stays free for a tap.
  const room = Math.min(height - insets.top - SPACE.xxl, maxHeight);
  const heights = snapPoints.map((point) =>
    Math.min(typeof point === 'number' ? point : (height * Number.parseFloat(point)) / 100, room),
  );
  const least = heights.at(-1) ?? 0;
  const isMovable = onClose !== undefined || heights.length > 1;
  const motion = useSheetMotion({
    isOpen,
    onClose,
    onGone,
    screenHeight: height,
    lower: heights.slice(0, -1),
    isContentFree: dragsByContent && isAtTop,
  });

  return (
    <Layer
      isOpen={isOpen}
      // One that stays leaves what lies beside it within reach: the way out of its screen.
      isModal={onClose !== undefined}
      onClose={onClose}
      style={[styles.layer, { bottom: -strip }, !isOpen && styles.leaving]}
    >
      <Animated.View style={[FILL, motion.backdropStyle]}>
        <Backdrop color={BACKDROP} onPress={onClose} />
      </Animated.View>
      <Animated.View
        ref={free}
        onLayout={({ nativeEvent }) => motion.measure(nativeEvent.layout.height)}
        style={[
          styles.sheet,
          { maxHeight: heights.length > 1 ? least : room },
          { paddingBottom: foot, paddingLeft: insets.left, paddingRight: insets.right },
          motion.sheetStyle,
        ]}
      >
        <GestureDetector gesture={motion.byHandle}>
          <View style={styles.grip}>{isMovable && <View style={styles.handle} />}</View>
        </GestureDetector>
        <GestureDetector gesture={motion.byContent}>
          <KeyboardAwareScrollView
            // The keyboard adds to the content, and so lifts the sheet.
            mode="layout"
            bottomOffset={SPACE.xl}
            // Else it would scroll out of sight, where a finger is to lift the sheet.
            scrollEnabled={!motion.isLow}
            onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= 0)}
            style={styles.scroll}
            contentContainerStyle={{ minHeight: least - GRIP - foot }}
          >
            <Content isLeaving={!isOpen}>{children}</Content>
          </KeyboardAwareScrollView>
        </GestureDetector>
        {footer}
      </Animated.View>
    </Layer>
  );
}

/** Keeps its look while the sheet leaves: what it was about may be gone already. */
const Content = memo(
  ({ children }: { isLeaving: boolean; children: ReactNode }) => (
    <View style={styles.content}>{children}</View>
  ),
  (_, { isLeaving }) => isLeaving,
);

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', alignItems: 'center' },
  leaving: { pointerEvents: 'none' },
  sheet: {
    width: '100%',
    maxWidth: 640,
    flexShrink: 1,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  grip: { height: GRIP, alignItems: 'center', justifyContent: 'center' },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: PALETTE.gray[300] },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { flexGrow: 1 },
});
