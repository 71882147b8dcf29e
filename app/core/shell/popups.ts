import { isInSession } from '../navigation/inSession';
import { navigationRef, open } from '../navigation/navigationRef';
import type { Target } from '../navigation/route';

/** Leaves the user a moment with the screen before something opens over it. */
const PAUSE_MS = 1000;

let waiting: Target[] = [];
/** The screen over which the last one opened. */
let place: string | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let stopListening = () => {};

const topRoute = () => navigationRef.getRootState()?.routes.at(-1);
const topScreen = () => topRoute()?.key;

/** The home opens its featured activity by itself, and what opened now would lie unseen beneath it. */
const isBusy = () => isInSession() || topRoute()?.name === 'AutoOpenActivityScreen';

/**
 * Opens the popups of a start one after the other: each when the one before has closed and the user
 * is back where that one came up, not over what it led to. Those of an earlier start are dropped.
 */
export function openInTurn(popups: Target[]): void {
  waiting = [...popups];
  place = undefined;
  stopListening();
  stopListening = navigationRef.addListener('state', () => {
    if (!place || topScreen() === place) openSoon();
  });
  openSoon();
}

function openSoon(): void {
  clearTimeout(timer);
  timer = setTimeout(openNext, PAUSE_MS);
}

function openNext(): void {
  const top = topScreen();
  if (isBusy() || (place && top !== place)) return;
  const next = waiting.shift();
  if (next) {
    place = top;
    open(next);
    // An edition may lack it.
    if (topScreen() === top) openNext();
  } else {
    stopListening();
  }
}
