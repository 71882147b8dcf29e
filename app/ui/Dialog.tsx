import type { ReactNode } from 'react';
import { LayoutAnimation, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BoxFrame } from './BoxFrame';
import { Layer } from './Layer';
import { BACKDROP, FILL, RADIUS, SHADOW, SPACE } from './theme';
import { toggleAnimation } from './toggleAnimation';

export interface DialogProps {
  /** The user wants it closed; whether it closes is up to whoever draws it. */
  onClose?: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A box in the middle of the current screen, over a backdrop. Stands beside the `Screen`, not in it. */
export function Dialog({ onClose, children, style }: DialogProps) {
  const dismiss = () => {
    LayoutAnimation.configureNext(toggleAnimation);
    onClose?.();
  };
  return (
    <Layer onClose={onClose}>
      <View style={styles.backdrop} />
      <BoxFrame onDismiss={onClose && dismiss} style={styles.frame}>
        <View style={[styles.box, style]}>{children}</View>
      </BoxFrame>
    </Layer>
  );
}

const styles = StyleSheet.create({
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
