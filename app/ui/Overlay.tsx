import { type ReactNode, useRef, useState } from 'react';
import { Keyboard, Modal, type ModalProps, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { isKeyboardOpen } from '../core/platform/focus';
import { FinalLayer } from './FinalLayer';
import { fieldInUse } from './keptFree';
import { OwnLayers } from './layers';
import { ModalWindow, useModalTurn } from './modalTurns';
import { SnackbarHost, touchWatch } from './snackbar';
import { FILL } from './theme';
import { pressBack, useBackLayer, useOnOpenRoute } from './useBackLayer';
import { noteAnswer, useOpening, useOwnTap } from './useOwnTap';

export interface OverlayProps extends Omit<ModalProps, 'onRequestClose' | 'visible'> {
  visible: boolean;
  /** The user wants it closed: the back key or Escape. */
  onClose: () => void;
  children: ReactNode;
}

/**
 * A layer over the whole window, the one base of menus and modal layouts. The window of a modal is a
 * world of its own, so it gets its own safe area, gestures and snackbar. It would also lie over a screen
 * that a notification opens, so it waits until its user is back: keep what is typed outside of it.
 */
export function Overlay({ visible, onClose, children, ...settings }: OverlayProps) {
  const { animationType = 'none' } = settings;
  const isOnTop = useOnOpenRoute(visible);
  const { isShown, window } = useModalTurn(visible && isOnTop, animationType !== 'none');
  useOpening(isShown);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // Else an iPhone on its side turns the whole app upright.
      supportedOrientations={['portrait', 'landscape']}
      {...settings}
      visible={isShown}
      // A modal keeps the back key to itself, so it stands in for the listeners of what it holds.
      onRequestClose={pressBack}
    >
      <GestureHandlerRootView {...touchWatch} style={styles.fill}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          {isShown ? <BackLayer onBack={onClose} /> : null}
          <ModalWindow.Provider value={window}>
            {/* A browser gives the focus to the first thing that takes it, which would be the backdrop. */}
            <View tabIndex={-1} style={styles.content}>
              <OwnLayers>{children}</OwnLayers>
            </View>
            {isShown && <FinalLayer />}
            {isShown ? <SnackbarHost /> : null}
          </ModalWindow.Provider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </Modal>
  );
}

function BackLayer({ onBack }: { onBack: () => void }) {
  useBackLayer(onBack);
  return null;
}

/**
 * Fills what lies behind the content; a tap on it closes, if anything does. While somebody types in the
 * content, the tap only puts the keyboard away, or the text would go as well.
 */
export const Backdrop = ({
  color,
  label = 'Close',
  onPress,
}: {
  color?: string;
  /** What a screen reader says of the tap. */
  label?: string;
  onPress?: () => void;
}) => {
  const close = useOwnTap(false, onPress);
  // A field beneath may have kept the keyboard.
  const [beneath] = useState(fieldInUse);
  const isTyping = useRef(false);
  return close ? (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      // Keyboards have Escape for it, and start in the content.
      tabIndex={-1}
      onStartShouldSetResponderCapture={() => {
        // A browser leaves the field before the press.
        const field = fieldInUse();
        isTyping.current = field !== null && field !== beneath && isKeyboardOpen();
        return false;
      }}
      onPress={(tap) => {
        if (!isTyping.current) return close(tap);
        isTyping.current = false;
        Keyboard.dismiss();
        noteAnswer();
      }}
      style={[styles.backdrop, { backgroundColor: color }]}
    />
  ) : (
    <View style={[FILL, { backgroundColor: color }]} />
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, outlineStyle: 'solid', outlineWidth: 0, pointerEvents: 'box-none' },
  backdrop: { ...FILL, cursor: 'auto' },
});
