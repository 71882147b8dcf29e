import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';
import { backKey } from '../core/platform/backKey';
import { createStack, useOrder } from './layers';

const layers = createStack<() => void>();

/** Closes what is on top. */
export const pressBack = () => layers.top()?.();

/** While `onBack` is given, the back key (Escape in a browser) calls it and nothing beneath. */
export function useBackLayer(onBack: (() => void) | undefined) {
  const order = useOrder();
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  const catches = onBack !== undefined;
  useEffect(() => {
    if (!catches) return;
    const removeLayer = layers.add(() => latest.current?.(), order);
    const removeListener = backKey.onPress(() => {
      pressBack();
      return true;
    });
    return () => {
      removeLayer();
      removeListener();
    };
  }, [catches, order]);
}

/**
 * Whether no other route covers the one that this is drawn in; true outside a navigator. What is not on
 * show itself need not know, and is not drawn again for it.
 */
export function useOnOpenRoute(isShown = true): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (read: () => void) => {
      const removals = [
        navigation?.addListener('focus', read),
        navigation?.addListener('blur', read),
      ];
      return () => {
        for (const remove of removals) remove?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => !isShown || (navigation?.isFocused() ?? true));
}
