import type { ReactNode } from 'react';
import { Modal, type ModalProps, Pressable, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { SnackbarHost } from './snackbar';
import { FILL } from './theme';
import { pressBack, useBackLayer } from './useBackLayer';

export interface OverlayProps extends Omit<ModalProps, 'onRequestClose' | 'visible'> {
  visible: boolean;
  /** The user wants it closed: the back key or Escape. */
  onClose: () => void;
  children: ReactNode;
}

/**
 * A layer over the whole window, the one base of menus and modal layouts. The window of a modal is a
 * world of its own, so it gets its own safe area, gestures and snackbar.
 */
export function Overlay({ visible, onClose, children, ...settings }: OverlayProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      {...settings}
      visible={visible}
      // A modal keeps the back key to itself, so it stands in for the listeners of what it holds.
      onRequestClose={pressBack}
    >
      <GestureHandlerRootView style={styles.fill}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          {visible ? <BackLayer onBack={onClose} /> : null}
          {children}
          {visible ? <SnackbarHost /> : null}
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </Modal>
  );
}

function BackLayer({ onBack }: { onBack: () => void }) {
  useBackLayer(onBack);
  return null;
}

/** Fills what lies behind the content; a tap on it closes. */
export const Backdrop = ({ color, onPress }: { color?: string; onPress?: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Close"
    // Whoever uses a keyboard has Escape, and wants to start in the content.
    tabIndex={-1}
    onPress={onPress}
    style={[styles.backdrop, { backgroundColor: color }]}
  />
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { ...FILL, cursor: 'auto' },
});
