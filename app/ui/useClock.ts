import { createContext, useContext, useEffect, useReducer, useRef } from 'react';
import { MINUTE } from '../core/dates/dates';
import { today } from '../core/dates/day';
import { appState } from '../core/platform/appState';

const TICK = MINUTE / 2;

const readers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
let stopWatching: (() => void) | undefined;

/**
 * By the clock on the wall, so that a new minute, hour or day shows as it begins. A moment later, since at
 * the full minute itself an appointment is still as many whole minutes away as before.
 */
function wait() {
  clearTimeout(timer);
  timer = setTimeout(tick, TICK - (Date.now() % TICK) + 1);
}

function tick() {
  wait();
  for (const read of [...readers]) read();
}

/** One timer serves all, and none runs while the app is in the background. */
function onTick(read: () => void) {
  readers.add(read);
  stopWatching ??= appState.onChange((state) => {
    if (state === 'active') tick();
    else clearTimeout(timer);
  });
  if (readers.size === 1 && appState.isActive()) wait();
  return () => {
    readers.delete(read);
    if (readers.size > 0) return;
    clearTimeout(timer);
    stopWatching?.();
    stopWatching = undefined;
  };
}

/** What all local times depend on: they read otherwise on the next day, and after a journey. */
export const hereAndToday = () => `${today()} ${Intl.DateTimeFormat().resolvedOptions().timeZone}`;
/** `AppFrame` tells it to all screens. */
export const HereAndToday = createContext('');

/**
 * For a `memo`, such as a row, that shows a local time: its parent is drawn anew where that reads otherwise,
 * but the row would stay as it is.
 */
export const useLocalTimes = () => void useContext(HereAndToday);

/**
 * What `read` makes of the present time: `useClock(today)`, `useClock(() => canJoin(appointment))`.
 * The component is drawn anew when that changes, within half a minute, and as soon as the user comes
 * back to the app; and with the day and the time zone in any case.
 */
export function useClock<T extends string | number | boolean | undefined>(read: () => T): T {
  useLocalTimes();
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const value = read();
  const shown = useRef({ read, value });
  useEffect(() => {
    shown.current = { read, value };
  });
  useEffect(
    () =>
      onTick(() => {
        if (!Object.is(shown.current.read(), shown.current.value)) drawAgain();
      }),
    [],
  );
  return value;
}
