import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { appState } from '../core/platform/appState';

/**
 * Keeps a screen's data fresh: `onActive` runs whenever the app returns to the front, also while
 * another screen lies over this one, and `onFocus` each time this screen is shown.
 */
export function useRefetchOnFocus(onActive?: () => unknown, onFocus?: () => unknown) {
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'active') onActive?.();
      }),
    [onActive],
  );
  useFocusEffect(
    useCallback(() => {
      onFocus?.();
    }, [onFocus]),
  );
}

/** Asks for a query's newest data whenever the user comes back. */
export function useFreshData(refetch: (options: { cancelRefetch: boolean }) => unknown) {
  // On arrival the first load is under way already; it is not asked for twice.
  const reload = useCallback(() => refetch({ cancelRefetch: false }), [refetch]);
  useRefetchOnFocus(reload, reload);
}
