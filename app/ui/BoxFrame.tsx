import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { Backdrop } from './Overlay';
import { SPACE } from './theme';

/** Holds a box in the middle of a layer, or clear of the keyboard. A box taller than that scrolls. */
export function BoxFrame({
  onDismiss,
  style,
  children,
}: {
  /** A tap beside the box. */
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <KeyboardAwareScrollView
      // The keyboard counts as content, so that the middle lies above it.
      mode="layout"
      bottomOffset={SPACE.xl}
      style={styles.fill}
      contentContainerStyle={[styles.frame, style]}
    >
      <Backdrop onPress={onDismiss} />
      {children}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
