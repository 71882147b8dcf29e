import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalLayout } from '../../ui/ModalLayout';
import { RADIUS, SPACE } from '../../ui/theme';

interface Props {
  /** Without it only the box's own buttons close it. */
  onClose?: () => void;
  children: ReactNode;
}

/** A white box over the whole home, not only over the tab that opens it. */
export const Box = ({ onClose, children }: Props) => (
  <ModalLayout modalVisible changeVisibility={() => onClose?.()} isHeld={!onClose}>
    <View style={styles.box}>{children}</View>
  </ModalLayout>
);

const styles = StyleSheet.create({
  box: { gap: SPACE.lg, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
});
