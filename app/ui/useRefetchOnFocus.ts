import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { appState } from '../core/platform/appState';
import { useLocalTimes } from './useClock';

/**
 * Keeps a screen's data fresh: `onActive` runs whenever the app returns to the front, also while
 * another screen lies over this one, and `onFocus` each time this screen is shown.
 */
export function useRefetchOnFocus(onActive?: () => unknown, onFocus?: () => unknown) {
  // Only coming back counts, not a function that is new with each drawing.
  const latest = useRef({ onActive, onFocus });
  useEffect(() => {
    latest.current = { onActive, onFocus };
  });
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'active') latest.current.onActive?.();
      }),
    [],
  );
  useFocusEffect(
    useCallback(() => {
      latest.current.onFocus?.();
    }, []),
  );
}

/** Asks for a query's newest data whenever the user comes back, and has its times read as they do here. */
export function useFreshData(refetch: (options: { cancelRefetch: boolean }) => unknown) {
  useLocalTimes();
  // On arrival the first load is under way already; it is not asked for twice.
  const reload = () => refetch({ cancelRefetch: false });
  useRefetchOnFocus(reload, reload);
}
