import { useEffect, useRef, useState } from 'react';
import {
  useCompetingGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useReducedMotion } from 'react-native-reanimated';
import { play } from './play';
import type { Range } from './plot';

interface Input {
  /** Everything there is to see. */
  full: Range;
  /** What the owner wants seen, if it decides. */
  viewport?: Range;
  zoom?: { scaleX: number; xValue: number };
  /** Width of the plot. */
  width: number;
  pinch: boolean;
  doubleTap: boolean;
  onTap?: (x: number, y: number) => void;
}

/** Nobody gains from fewer steps than this across the whole chart. */
const FEWEST_STEPS = 3;
const MOVE_MS = 250;

/** Keeps a part of the whole within it, and not too small. */
export function clampView([from, to]: Range, full: Range): Range {
  const whole = full[1] - full[0];
  const size = Math.min(whole, Math.max(to - from, Math.min(FEWEST_STEPS, whole)));
  const middle = (from + to) / 2;
  const start = Math.min(full[1] - size, Math.max(full[0], middle - size / 2));
  return [start, start + size];
}

export function opening({
  full,
  viewport,
  zoom,
}: Pick<Input, 'full' | 'viewport' | 'zoom'>): Range {
  if (viewport) return viewport;
  if (!zoom || zoom.scaleX <= 1) return full;
  // Whole steps, or a bar would be cut in half at the edge.
  const size = Math.max(FEWEST_STEPS, Math.round((full[1] - full[0]) / zoom.scaleX));
  const from = full[0] + Math.floor(zoom.xValue - size / 2 - full[0]);
  return clampView([from, from + size], full);
}

/** The part of the x axis that shows, and the gestures that change it. */
export function useChartView({ full, viewport, zoom, width, pinch, doubleTap, onTap }: Input) {
  const [view, setView] = useState<Range>(() => opening({ full, viewport, zoom }));
  const still = useReducedMotion();
  const held = useRef(view);
  const show = (next: Range) => {
    held.current = next;
    setView(next);
  };

  // Other data: what the user had magnified is gone.
  const [whole, setWhole] = useState(full);
  if (whole[0] !== full[0] || whole[1] !== full[1]) {
    setWhole(full);
    if (!viewport) setView(opening({ full, zoom }));
  }
  useEffect(() => {
    held.current = view;
  }, [view]);

  const [from, to] = viewport ?? [];
  useEffect(() => {
    if (from === undefined || to === undefined) return;
    const [startFrom, startTo] = held.current;
    if (startFrom === from && startTo === to) return;
    return play(still ? 0 : MOVE_MS, (part) => {
      const eased = 1 - (1 - part) ** 3;
      const between = (a: number, b: number) => (part === 1 ? b : a + (b - a) * eased);
      setView([between(startFrom, from), between(startTo, to)]);
    });
  }, [from, to, still]);

  const zoomed = view[1] - view[0] < full[1] - full[0];
  const free = !viewport;
  const stepAt = (x: number) => view[0] + (x / width) * (view[1] - view[0]);

  const grip = useRef<Range>(view);
  const pinching = usePinchGesture({
    disableReanimated: true,
    enabled: free && pinch,
    onActivate: () => {
      grip.current = held.current;
    },
    onUpdate: ({ scale, focalX }) => {
      const [a, b] = grip.current;
      const size = (b - a) / scale;
      const share = focalX / width;
      const middle = a + share * (b - a);
      show(clampView([middle - share * size, middle + (1 - share) * size], full));
    },
  });
  const panning = usePanGesture({
    disableReanimated: true,
    enabled: free && zoomed,
    // Up and down belongs to the page.
    activeOffsetX: [-8, 8],
    failOffsetY: [-12, 12],
    maxPointers: 1,
    onActivate: () => {
      grip.current = held.current;
    },
    onUpdate: ({ translationX }) => {
      const [a, b] = grip.current;
      const moved = (translationX / width) * (b - a);
      show(clampView([a - moved, b - moved], full));
    },
  });
  const tapping = useTapGesture({
    disableReanimated: true,
    enabled: onTap !== undefined,
    onActivate: ({ x, y }) => onTap?.(x, y),
  });
  const doubleTapping = useTapGesture({
    disableReanimated: true,
    enabled: free && doubleTap,
    numberOfTaps: 2,
    maxDelay: 250,
    onActivate: ({ x }) => {
      const quarter = (view[1] - view[0]) / 4;
      const middle = stepAt(x);
      show(zoomed ? full : clampView([middle - quarter, middle + quarter], full));
    },
  });
  const taps = useSimultaneousGestures(tapping, doubleTapping);
  const gesture = useCompetingGestures(pinching, panning, taps);
  return { view, gesture };
}
