import type { ReactNode } from 'react';
import { type ModalProps, StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { Backdrop, Overlay } from './Overlay';
import { Screen } from './Screen';
import { BACKDROP } from './theme';

export interface ModalScreenProps {
  modalVisible: boolean;
  /** Called with the visibility that is wanted, and whether that came from outside the content. */
  onClose: (visible: boolean, fromOutside: boolean) => void;
  children: ReactNode;
  modalProps?: Partial<ModalProps>;
}

/** Slides in from the bottom, and tells its owner when the user dismisses it. */
export function ModalScreen({
  modalVisible,
  onClose,
  children,
  modalProps = {},
}: ModalScreenProps) {
  const dismiss = () => onClose(false, true);
  const { onRequestClose, visible = modalVisible, ...settings } = modalProps;
  return (
    <Overlay
      animationType="slide"
      {...settings}
      visible={visible}
      onClose={() => (onRequestClose ? onRequestClose({} as never) : dismiss())}
    >
      <Backdrop color={BACKDROP} onPress={dismiss} />
      <Screen style={styles.through}>
        <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.centre}>
          {children}
        </KeyboardAvoidingView>
      </Screen>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  through: { pointerEvents: 'box-none' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
