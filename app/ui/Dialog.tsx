import type { ReactNode } from 'react';
import { LayoutAnimation, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BoxFrame } from './BoxFrame';
import { BACKDROP, FILL, RADIUS, SHADOW, SPACE } from './theme';
import { toggleAnimation } from './toggleAnimation';
import { useBackLayer, useFocusInside, useOnOpenRoute } from './useBackLayer';

export interface DialogProps {
  /** The user wants it closed; whether it closes is up to whoever draws it. */
  onClose?: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A box in the middle of the current screen, over a backdrop. */
export function Dialog({ onClose, children, style }: DialogProps) {
  // Beneath another route it must leave the back key to that one.
  const isOnTop = useOnOpenRoute();
  useBackLayer(isOnTop ? onClose : undefined);
  const inside = useFocusInside();
  const dismiss = () => {
    LayoutAnimation.configureNext(toggleAnimation);
    onClose?.();
  };
  return (
    <View
      ref={inside}
      tabIndex={-1}
      style={styles.layer}
      accessibilityViewIsModal
      onAccessibilityEscape={onClose}
    >
      <View style={styles.backdrop} />
      <BoxFrame onDismiss={onClose && dismiss} style={styles.frame}>
        <View style={[styles.box, style]}>{children}</View>
      </BoxFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the tab bar and other things that a screen lifts up.
  layer: { ...FILL, zIndex: 100, outlineWidth: 0 },
  backdrop: { ...FILL, backgroundColor: BACKDROP },
  frame: { paddingVertical: SPACE.lg },
  box: {
    width: '90%',
    maxWidth: 440,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
