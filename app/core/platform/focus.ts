import { AccessibilityInfo, type HostInstance, Keyboard, Platform, TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** A screen reader passes over what is not in sight yet, and a sheet takes a quarter of a second. */
const ARRIVED_MS = 400;

let moving: ReturnType<typeof setTimeout> | undefined;

/** Moves a screen reader's focus. When one layer closes and the next one opens, it goes to the newest. */
function move(find: () => HostInstance | undefined): void {
  const point = async () => {
    if (!(await AccessibilityInfo.isScreenReaderEnabled())) return;
    const target = find();
    // As a finger does that looks for what is there: the focus takes the button round a text, too.
    if (target) AccessibilityInfo.sendAccessibilityEvent(target, 'viewHoverEnter');
  };
  clearTimeout(moving);
  moving = setTimeout(() => void point(), ARRIVED_MS);
}

/** Icons are texts as well, of signs that nobody can read out. */
function firstWords(part: HostInstance): HostInstance | undefined {
  if (part.nodeName === 'RN:Paragraph') {
    return /[\p{L}\p{N}]/u.test(part.textContent) ? part : undefined;
  }
  for (const child of part.children) {
    const words = firstWords(child as HostInstance);
    if (words) return words;
  }
  return undefined;
}

/**
 * Closes the keyboard of a field beneath, which would lie over what opens. Said in a layout effect: any
 * later, Android would close the one of a field in there that has taken the focus by itself.
 */
export const leaveField = () => Keyboard.dismiss();

/** A field keeps the focus when Android's back key has closed its keyboard. */
export const isKeyboardOpen = () => KeyboardController.isVisible();

/**
 * Moves the focus into a part of the screen that lies over the rest. Gives what takes it back, to what
 * was pressed before. An iPhone does both by itself, and Android in windows of their own alone.
 */
export function focusInto(
  part: HostInstance | null,
  pressed: HostInstance | undefined,
): (() => void) | undefined {
  if (Platform.OS !== 'android' || !part) return undefined;
  move(() => {
    const field = TextInput.State.currentlyFocusedInput();
    // It has the focus already.
    return field && part.contains(field) ? undefined : firstWords(part);
  });
  return () => move(() => pressed);
}
