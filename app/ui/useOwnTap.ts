import { useEffect, useState } from 'react';
import type { HostInstance, PressableProps } from 'react-native';
import { finalChanges, queryClient } from '../core/http/queryClient';

/** What has sent something by a tap, where that was, and until when a second tap there is its own, too. */
let last: { sender: object; x: number; y: number; until?: number } | undefined;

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

const placeOf = (tap: Parameters<Handler>[0] | undefined) => {
  const { pageX: x = 0, pageY: y = 0 } = tap?.nativeEvent ?? {};
  return { x, y };
};
const isThere = ({ x, y }: { x: number; y: number }) =>
  last !== undefined && Math.hypot(x - last.x, y - last.y) < SPOT;

/** For the view round all that can be touched: after a touch elsewhere, each tap is a new one. */
export function noteTouch(touch: Parameters<Handler>[0]): void {
  if (!isThere(placeOf(touch))) last = undefined;
}

const holdFor = (ms: number) => {
  if (last) last.until = Math.max(last.until ?? 0, Date.now() + ms);
};

/**
 * Said when something opens, or moves, where the last tap was, though its sender did not wait for it: the
 * question in the place of the button that asks it, the next row in the place of one that has gone.
 */
export const noteAnswer = () => holdFor(ANSWER_MS);

/** The same for a screen: "Confirm" in the place of "Continue". */
export const noteScreen = () => holdFor(SCREEN_MS);

/** The same where the opposite takes the place, and does it at once: "Cancel" that of "Accept". */
export const noteOpposite = () => holdFor(OPPOSITE_MS);

/**
 * Keeps a second tap from hitting what the answer to the first has moved to its place: the next row's
 * "Remove", or what lay beneath the form. Keyboards and screen readers press at no place, and what was
 * pressed itself can be pressed again.
 */
export function useOwnTap(
  isOff: boolean,
  onPress: PressableProps['onPress'],
  { vanishes = false, asks = false } = {},
): Handler | undefined {
  const [sender] = useState(() => ({}));
  useEffect(() => {
    if (!isOff && !vanishes) return;
    return () => {
      if (last?.sender === sender) noteAnswer();
    };
  }, [isOff, vanishes, sender]);
  if (!onPress) return undefined;
  return (tap) => {
    // Its layer keeps fingers off, but no screen reader on Android, and no keyboard.
    if (queryClient.isMutating(finalChanges) > 0) return;
    const place = placeOf(tap);
    const isSecond =
      !asks && isThere(place) && last?.sender !== sender && Date.now() < (last?.until ?? 0);
    if (isSecond) return;
    pressed = tap?.currentTarget as HostInstance | undefined;
    last = place.x || place.y ? { sender, ...place } : undefined;
    onPress(tap);
  };
}
