import { useEffect, useMemo } from 'react';
import type { HostInstance, PressableProps } from 'react-native';
import { finalChanges, queryClient } from '../core/http/queryClient';

/** Where the last touch was, whether it was one of several there, and what they have pressed. */
let last: { x: number; y: number; isAgain?: boolean; sender?: object; until?: number } | undefined;

/**
 * So long after an answer nobody can have seen what has changed. With more than that, who clears a list
 * quickly loses presses.
 */
const ANSWER_MS = 400;
/** What opens or goes as a screen slides first. */
const SCREEN_MS = 700;
/** Nobody wants the opposite so soon. */
const OPPOSITE_MS = 2000;
/** Half a finger's width. */
const SPOT = 22;

let pressed: HostInstance | undefined;
/** Where a screen reader's focus was when something opened. */
export const lastPressed = () => pressed;

type Handler = NonNullable<PressableProps['onPress']>;

/** Fingers alone have one: a mouse says where it is, but no hand trembles on it. */
function placeOf(tap: Parameters<Handler>[0] | undefined) {
  const native = (tap?.nativeEvent ?? {}) as Partial<PointerEvent>;
  const { pageX: x = 0, pageY: y = 0, pointerType = native.type } = native;
  return pointerType?.startsWith('mouse') || !(x || y) ? undefined : { x, y };
}

/**
 * For the view round all that can be touched. After a touch elsewhere each tap is a new one, also when
 * something changes while the finger is down.
 */
export function noteTouch(touch: Parameters<Handler>[0]): void {
  const place = placeOf(touch);
  if (last && place && Math.hypot(place.x - last.x, place.y - last.y) < SPOT) last.isAgain = true;
  else last = place;
}

const holdFor = (ms: number) => {
  if (last) last.until = Math.max(last.until ?? 0, Date.now() + ms);
};

/**
 * Said when something moves to where the last tap was, though its sender did not wait for it: the next
 * row in the place of one that has gone.
 */
export const noteAnswer = () => holdFor(ANSWER_MS);

/** The same for a screen: "Find matches" in the place of "Next". */
export const noteScreen = () => holdFor(SCREEN_MS);

/** The same where the opposite takes the place, and does it at once: "Cancel" that of "Accept". */
export const noteOpposite = () => holdFor(OPPOSITE_MS);

/** For what lies over a screen: it comes to where the last tap was, and uncovers what is beneath. */
export function useOpening(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    noteAnswer();
    return noteAnswer;
  }, [isOpen]);
}

/**
 * Keeps a second tap from hitting what the first has brought to its place: the next row's "Remove", or
 * what lay beneath the form. What was pressed itself can be pressed again, and what `isFree` always.
 */
export function useOwnTap(
  isOff: boolean,
  onPress: PressableProps['onPress'],
  isFree = false,
  /** How it stands: "Edit" that is "Cancel" by now, or a box that is ticked, is another button. */
  state = '',
): Handler | undefined {
  const sender = useMemo(() => ({ state }), [state]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what follows a press most often comes as its wait begins or ends
  useEffect(
    () => () => {
      if (last?.sender === sender) noteAnswer();
    },
    [isOff, sender],
  );
  if (!onPress) return undefined;
  return (tap) => {
    // Its layer keeps fingers off, but no screen reader on Android, and no keyboard.
    if (queryClient.isMutating(finalChanges) > 0) return;
    const place = placeOf(tap);
    const isSecond = place && last?.isAgain && last.sender !== sender;
    if (isSecond && !isFree && Date.now() < (last?.until ?? 0)) return;
    pressed = tap?.currentTarget as HostInstance | undefined;
    last = place && { ...place, sender };
    onPress(tap);
  };
}
