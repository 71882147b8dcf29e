import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BoxFrame } from './BoxFrame';
import { Backdrop, Overlay } from './Overlay';
import { BACKDROP } from './theme';

export interface ModalLayoutProps {
  modalVisible: boolean;
  /** Called with the visibility that the user wants. */
  changeVisibility: (visible: boolean) => void;
  /** Something in it is unsaved: a tap beside the box, which happens easily, does nothing. */
  isHeld?: boolean;
  children: ReactNode;
  /** Distance from the top; without it the content stands in the middle. */
  marginTop?: number;
  /** Part of the screen's height. Without it the box is as high as its content and scrolls as a whole. */
  heightInPercent?: number;
}

/** Forms, confirmations and filters that lie over a screen. */
export const ModalLayout = ({
  modalVisible,
  changeVisibility,
  isHeld,
  ...frame
}: ModalLayoutProps) => (
  <Overlay visible={modalVisible} onClose={() => changeVisibility(!modalVisible)}>
    <Frame {...frame} onDismiss={isHeld ? undefined : () => changeVisibility(false)} />
  </Overlay>
);

function Frame({
  children,
  marginTop = 0,
  heightInPercent,
  onDismiss,
}: Pick<ModalLayoutProps, 'children' | 'marginTop' | 'heightInPercent'> & {
  onDismiss?: () => void;
}) {
  const { top, bottom } = useSafeAreaInsets();
  const place = {
    paddingTop: marginTop,
    justifyContent: marginTop ? 'flex-start' : 'center',
  } as const;
  const box = [styles.box, { marginVertical: Math.max(40, top, bottom) }];
  if (heightInPercent) {
    return (
      <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.fill}>
        <View style={[styles.frame, styles.fill, place]}>
          <Backdrop color={BACKDROP} onPress={onDismiss} />
          <View style={[box, { height: `${heightInPercent}%` }]}>{children}</View>
        </View>
      </KeyboardAvoidingView>
    );
  }
  return (
    <View style={styles.fill}>
      <Backdrop color={BACKDROP} />
      <BoxFrame onDismiss={onDismiss} style={place}>
        <View style={box}>{children}</View>
      </BoxFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { alignItems: 'center' },
  box: { width: '90%', flexShrink: 1 },
});
