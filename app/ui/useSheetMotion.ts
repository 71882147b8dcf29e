import { useCallback, useEffect, useRef, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface Sheet {
  isOpen: boolean;
  onClose: (() => void) | undefined;
  /** Called when it has left the screen. */
  onGone: () => void;
  /** Of the screen, from behind whose lower edge it comes. */
  screenHeight: number;
  /** The heights at which it may stand lower than its full one. */
  lower: number[];
  /** Whether a finger on the content may move it now. */
  isContentFree: boolean;
}

const sliding = { duration: 250, easing: Easing.out(Easing.cubic) };

/** Slides a sheet in and out, and lets it follow the finger. */
export function useSheetMotion({ isOpen, onClose, onGone, ...sheet }: Sheet) {
  const height = useSharedValue(sheet.screenHeight);
  /** The part of the sheet that stands on the screen. */
  const shown = useSharedValue(0);
  const [isLow, setLow] = useState(false);

  const latest = useRef({ isOpen, onGone });
  useEffect(() => {
    latest.current = { isOpen, onGone };
  });
  const slide = useCallback(
    (part: number) => {
      setLow(part > 0 && part < 1);
      const settle = () => {
        // Its owner may have kept it open.
        if (latest.current.isOpen) slide(1);
        else latest.current.onGone();
      };
      shown.set(
        withTiming(part, sliding, (isDone) => {
          'worklet';
          if (isDone && part === 0) scheduleOnRN(settle);
        }),
      );
    },
    [shown],
  );
  useEffect(() => slide(isOpen ? 1 : 0), [isOpen, slide]);

  const release = (part: number) => {
    slide(part);
    if (part === 0) onClose?.();
  };
  const drag = { height, shown, release, lower: sheet.lower, canClose: onClose !== undefined };
  return {
    byHandle: useDrag({ ...drag, isFree: true }),
    // Upwards a finger scrolls the content, once all of the sheet stands on the screen.
    byContent: useDrag({
      ...drag,
      isFree: isLow || sheet.isContentFree,
      failOffsetY: isLow ? undefined : -5,
    }),
    isLow,
    measure: (next: number) => height.set(next),
    sheetStyle: useAnimatedStyle(() => ({
      transform: [{ translateY: (1 - shown.get()) * height.get() }],
    })),
    backdropStyle: useAnimatedStyle(() => ({
      opacity: interpolate(shown.get(), [0, 1], [0, 1], 'clamp'),
    })),
  };
}

interface Drag {
  height: SharedValue<number>;
  shown: SharedValue<number>;
  release: (part: number) => void;
  lower: number[];
  canClose: boolean;
  isFree: boolean;
  failOffsetY?: number;
}

function useDrag({ height, shown, release, lower, canClose, isFree, failOffsetY }: Drag) {
  const start = useSharedValue(0);
  return usePanGesture({
    enabled: isFree && (canClose || lower.length > 0),
    // Before a scroll area takes the touch for itself.
    activeOffsetY: failOffsetY ? 5 : [-5, 5],
    failOffsetY,
    failOffsetX: [-15, 15],
    // A browser scrolls the content. Said to the detector, it forgets that when the gesture changes.
    // @ts-expect-error: the library takes it here, too.
    touchAction: failOffsetY && 'pan-down',
    onActivate: () => {
      start.set(shown.get());
    },
    onUpdate: ({ translationY }) => {
      shown.set(Math.min(1, start.get() - translationY / height.get()));
    },
    onDeactivate: ({ velocityY, canceled }) => {
      // Where the swing would carry it.
      const heading = canceled ? start.get() : shown.get() - (velocityY * 0.15) / height.get();
      const rests = [1, ...lower.map((one) => one / height.get()), ...(canClose ? [0] : [])];
      const distance = (rest: number) => Math.abs(rest - heading);
      scheduleOnRN(
        release,
        rests.reduce((best, rest) => (distance(rest) < distance(best) ? rest : best)),
      );
    },
  });
}
