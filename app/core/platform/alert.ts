import { Alert, Platform } from 'react-native';
import { appState } from './appState';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

type Answer = (onPress?: () => void) => () => void;
/** The first one is on show, as long as the app is. */
const questions: ((answer: Answer) => void)[] = [];
let shown: { mayBeLost?: boolean } | undefined;
const waitingForNone: (() => void)[] = [];
let stopWatching: (() => void) | undefined;

/** A second alert would take the place of the first. */
function showFirst(): void {
  const first = questions[0];
  if (!first || !appState.isActive()) return;
  const own = {};
  shown = own;
  first((onPress) => () => {
    if (shown !== own) return;
    // Android has taken it away, and nobody has answered. An iPhone tells of answers alone.
    if (Platform.OS === 'android' && !appState.isActive()) return;
    shown = undefined;
    questions.shift();
    if (questions.length > 0) showFirst();
    else {
      stopWatching?.();
      for (const goOn of waitingForNone.splice(0)) goOn();
    }
    onPress?.();
  });
}

/**
 * Android forgets an alert that comes while the app is away, and takes one along with the app's old window,
 * so each is shown again when the app comes back. iPhones lose few, and would show the others twice.
 */
function comeBack(): void {
  if (Platform.OS === 'ios' && shown) shown.mayBeLost = true;
  else showFirst();
}

/** Said at each touch of the app: nothing beneath an alert can be touched, so none is there any more. */
export function alertsTouched(): void {
  if (shown?.mayBeLost) showFirst();
}

/** Done as soon as no alert is on show, and none waits. */
export async function noAlerts(): Promise<void> {
  while (questions.length > 0) {
    await new Promise<void>((resolve) => {
      waitingForNone.push(resolve);
    });
  }
}

/** The system's alert; without buttons it has one that closes it. Several come one after the other. */
export const alert: (title: string, text?: string, buttons?: AlertButton[]) => void = (
  title,
  text,
  buttons = [{ text: 'OK' }],
) => {
  // What Android's back key stands for. A question without a way out has to be answered.
  const wayOut =
    buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
  questions.push((answer) =>
    Alert.alert(
      title,
      text,
      buttons.map((button) => ({ ...button, onPress: answer(button.onPress) })),
      { cancelable: wayOut !== undefined, onDismiss: answer(wayOut?.onPress) },
    ),
  );
  if (questions.length > 1) return;
  stopWatching = appState.onChange(comeBack);
  showFirst();
};
