import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalLayout } from '../../ui/ModalLayout';
import { RADIUS, SPACE } from '../../ui/theme';

interface Props {
  /** Without it only the box's own buttons close it. */
  onClose?: () => void;
  children: ReactNode;
}

/**
 * A white box over the whole home, not only over the tab that opens it. While its user is elsewhere it
 * waits: on a slow connection it might come up over a chat, and a link may lead away from it.
 */
export const Box = ({ onClose, children }: Props) => (
  <ModalLayout modalVisible={useIsFocused()} changeVisibility={() => onClose?.()} isHeld={!onClose}>
    <View style={styles.box}>{children}</View>
  </ModalLayout>
);

const styles = StyleSheet.create({
  box: { gap: SPACE.lg, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
});
