import { useEffect, useSyncExternalStore } from 'react';
import type { Day } from '../../core/dates/day';
import type { UnsentChanges } from './unsentChanges';

/**
 * A day's figure with what the user has changed, for the screen that shows it. What still waits leaves
 * when the screen opens, when it shows another day, and when it closes.
 */
export function useUnsent(changes: UnsentChanges, day: Day, otherwise?: number) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a day is left as the screen is
  useEffect(() => {
    void changes.flush();
    return () => void changes.flush();
  }, [changes, day]);
  return useSyncExternalStore(changes.subscribe, () => changes.shown(day, otherwise));
}
