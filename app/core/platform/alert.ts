import { Alert } from 'react-native';
import { appState } from './appState';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

// Android forgets an alert that comes while the app is away, and a second one takes the place of the first.
const waiting: (() => void)[] = [];
let isShown = false;
let stopWatching: (() => void) | undefined;

function showNext(): void {
  stopWatching?.();
  stopWatching = undefined;
  if (isShown || waiting.length === 0) return;
  if (!appState.isActive()) {
    stopWatching = appState.onChange(showNext);
    return;
  }
  isShown = true;
  waiting.shift()?.();
}

/** The system's alert; without buttons it has one that closes it. Several come one after the other. */
export const alert: (title: string, text?: string, buttons?: AlertButton[]) => void = (
  title,
  text,
  buttons = [{ text: 'OK' }],
) => {
  const end = (onPress?: () => void) => () => {
    isShown = false;
    onPress?.();
    showNext();
  };
  // What Android's back key stands for. A question without a way out has to be answered.
  const wayOut =
    buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
  waiting.push(() =>
    Alert.alert(
      title,
      text,
      buttons.map((button) => ({ ...button, onPress: end(button.onPress) })),
      { cancelable: wayOut !== undefined, onDismiss: end(wayOut?.onPress) },
    ),
  );
  showNext();
};
