import type { ReactNode } from 'react';
import { LayoutAnimation, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '../core/config/constants/colors';
import { BoxFrame } from './BoxFrame';
import { FILL, RADIUS, SPACE } from './theme';
import { toggleAnimation } from './toggleAnimation';
import { useBackLayer, useOnOpenRoute } from './useBackLayer';

export interface DialogProps {
  /** The user wants it closed; whether it closes is up to whoever draws it. */
  onClose?: () => void;
  children: ReactNode;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A box in the middle of the current screen, over a faint backdrop. */
export function Dialog({ onClose, children, bgColor = 'transparent', style }: DialogProps) {
  // Beneath another route it must leave the back key to that one.
  const isOnTop = useOnOpenRoute();
  useBackLayer(isOnTop ? onClose : undefined);
  const dismiss = () => {
    LayoutAnimation.configureNext(toggleAnimation);
    onClose?.();
  };
  return (
    <View style={styles.layer} accessibilityViewIsModal onAccessibilityEscape={onClose}>
      <View style={styles.backdrop} />
      <BoxFrame onDismiss={onClose && dismiss} style={styles.frame}>
        <View style={[styles.box, { backgroundColor: bgColor }, style]}>{children}</View>
      </BoxFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the tab bar and other things that a screen lifts up.
  layer: { ...FILL, zIndex: 100 },
  backdrop: { ...FILL, opacity: 0.2, backgroundColor: COLORS.textColorLight },
  frame: { paddingVertical: SPACE.lg },
  box: {
    width: '80%',
    borderRadius: RADIUS.md,
    boxShadow: '0 12px 32px rgba(0, 0, 0, 0.58)',
  },
});
