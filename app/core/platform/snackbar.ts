import { AccessibilityInfo, Platform } from 'react-native';
import { emitter } from '../flow/emitter';
import { appState } from './appState';

export interface SnackbarOptions {
  /** Stays twice as long, for what takes a while to read; an offer does so by itself. */
  long?: boolean;
  action?: { label: string; onPress: () => void };
}
export interface Snackbar extends SnackbarOptions {
  text: string;
  isFailure: boolean;
  since: number;
}

let shown: Snackbar | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const changes = emitter();

function change(next: Snackbar | undefined) {
  shown = next;
  if (next) {
    const ms = next.long || next.action ? 7000 : 3500;
    endAfter(ms);
    if (next.action) void allowFor(next, ms);
  }
  changes.tell();
}
/** An offer stays for as long as its user needs to reach it, which Android knows. */
async function allowFor(offer: Snackbar, ms: number) {
  if (Platform.OS !== 'android') return;
  const needed = await AccessibilityInfo.getRecommendedTimeoutMillis(ms);
  if (needed > ms && shown === offer) endAfter(needed);
}
let stopWaiting: (() => void) | undefined;
/** Nobody reads it while the app is away, so its time begins when the app is in front. */
function endAfter(ms: number) {
  clearTimeout(timer);
  stopWaiting?.();
  const begin = () => {
    stopWaiting?.();
    timer = setTimeout(() => change(undefined), ms);
  };
  stopWaiting = appState.isActive() ? undefined : appState.onChange(begin);
  if (!stopWaiting) begin();
}

/** A toast: tells the user something in passing. The newest takes the place of the one before. */
export function showSnackbar(text: string, options: SnackbarOptions = {}, isFailure = false) {
  change({ ...options, text, isFailure, since: Date.now() });
  // The other platforms read a live region by themselves.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

/** The same in red: what was asked for has not been done. */
export const showFailure = (text: string, options?: SnackbarOptions) =>
  showSnackbar(text, options, true);

/** Takes it away before its time: what it says or offers is over. */
export function endSnackbar(text: string) {
  if (shown?.text === text) change(undefined);
}

/**
 * Ends the snackbar soon after the next touch: an old refusal would stay over the success that follows. One
 * that offers something waits for its answer.
 */
function touched() {
  if (!shown || shown.action) return;
  const timeToRead = shown.long ? 3000 : 1500;
  endAfter(Math.max(0, timeToRead - (Date.now() - shown.since)));
}

/** For what draws it, in `ui`: who only tells something must not wait for the code of that. */
export const snackbar = {
  onChange: changes.on,
  shown: () => shown,
  close: () => change(undefined),
  touched,
};
