import { useEffect, useState } from 'react';
import type { HostInstance, PressableProps } from 'react-native';
import { finalChanges, queryClient } from '../core/http/queryClient';

/** What has sent something by a tap, where that was, and since when its answer is there. */
let last: { sender: object; x: number; y: number; answeredAt?: number } | undefined;

/** A second tap that was meant for the first button comes within this time, and half a finger's width. */
const AGAIN_MS = 700;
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

/**
 * Said when something opens, or moves, where the last tap was, though its sender did not wait for it:
 * "Confirm" in the place of "Continue", the next row in the place of one that has gone.
 */
export function noteAnswer(): void {
  if (last) last.answeredAt = Date.now();
}

/**
 * Keeps a second tap from hitting what the answer to the first has moved to its place: the next row's
 * "Remove", or what lay beneath the form. Keyboards and screen readers press at no place, and what was
 * pressed itself can be pressed again.
 */
export function useOwnTap(
  isOff: boolean,
  onPress: PressableProps['onPress'],
  vanishes = false,
): Handler | undefined {
  const [sender] = useState(() => ({}));
  useEffect(() => {
    if (!isOff && !vanishes) return;
    return () => {
      if (last?.sender === sender) last.answeredAt = Date.now();
    };
  }, [isOff, vanishes, sender]);
  if (!onPress) return undefined;
  return (tap) => {
    // Its layer keeps fingers off, but no screen reader on Android, and no keyboard.
    if (queryClient.isMutating(finalChanges) > 0) return;
    const place = placeOf(tap);
    const isSecond =
      isThere(place) &&
      last?.answeredAt !== undefined &&
      last.sender !== sender &&
      Date.now() - last.answeredAt < AGAIN_MS;
    if (isSecond) return;
    pressed = tap?.currentTarget as HostInstance | undefined;
    last = place.x || place.y ? { sender, ...place } : undefined;
    onPress(tap);
  };
}
