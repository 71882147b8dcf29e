import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** The system's alert; without buttons it has one that closes it. */
export const alert: (title: string, text?: string, buttons?: AlertButton[]) => void = (
  title,
  text,
  buttons = [{ text: 'OK' }],
) => {
  // What Android's back key stands for. A question without a way out has to be answered.
  const wayOut =
    buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
  const onDismiss = wayOut?.onPress;
  Alert.alert(title, text, buttons, { cancelable: wayOut !== undefined, onDismiss });
};
