import { useEffect } from 'react';
import { loadScreen } from '../core/navigation/navigationRef';
import type { RouteName } from '../core/navigation/route';

/** The screen that asks has slid in by then. */
const SLIDE_MS = 500;

/** Not every browser has it. */
const whenIdle = globalThis.requestIdleCallback ?? setTimeout;

/**
 * Runs the code of the screens that are likely to be opened next, once the app has nothing else to do.
 * On a cheap phone that takes a tenth of a second, which would otherwise follow the user's press.
 */
export function useScreensAhead(...names: RouteName[]): void {
  const list = names.join();
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const name of list.split(',')) whenIdle(() => loadScreen(name as RouteName));
    }, SLIDE_MS);
    return () => clearTimeout(timer);
  }, [list]);
}
