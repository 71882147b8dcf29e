import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { appState } from './appState';

let color: string | null = null;
let keepMs = 0;
let isUp = false;
let timer: ReturnType<typeof setTimeout> | undefined;
const redraw = new Set<() => void>();

function drawAgain() {
  for (const draw of redraw) draw();
}

function set(up: boolean) {
  clearTimeout(timer);
  isUp = up;
  drawAgain();
}

/** The system's own guard covers the app only while it is away; this one also just after its return. */
export const screenCover = {
  configure(options: { keepMs: number }) {
    keepMs = options.keepMs;
  },
  use(next: string | null) {
    color = next;
    // The cover of a return that has just happened still has to go by itself.
    drawAgain();
  },
};

function follow(draw: () => void) {
  redraw.add(draw);
  const stop = appState.onChange((state) => {
    if (state === 'background') set(true);
    else timer = setTimeout(() => set(false), keepMs);
  });
  return () => {
    redraw.delete(draw);
    stop();
    // Nobody would take it away: the next window of an Android app is drawn only after the return.
    set(false);
  };
}

/** Belongs at the very end of the root component, over everything else. */
export function ScreenCover() {
  const cover = useSyncExternalStore(follow, () => (isUp ? color : null));
  return cover && <View style={[StyleSheet.absoluteFill, { backgroundColor: cover }]} />;
}
