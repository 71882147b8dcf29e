import type { ReactNode } from 'react';
import type { ModalProps } from 'react-native';
import { BoxFrame } from './BoxFrame';
import { Backdrop, Overlay } from './Overlay';
import { Screen } from './Screen';
import { BACKDROP, CLEAR } from './theme';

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
      <Backdrop color={BACKDROP} />
      <Screen style={CLEAR}>
        <BoxFrame onDismiss={dismiss}>{children}</BoxFrame>
      </Screen>
    </Overlay>
  );
}
