import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { To } from '../core/navigation/route';
import { backKey } from '../core/platform/backKey';

/** A link or a notification may have opened the app on this screen: then the home takes its place. */
const toHome = ({ routeNames }: { routeNames: string[] }) =>
  StackActions.replace(routeNames[0] ?? '');

/** To the screen beneath, and out of the app from the first one. */
export function useWayBack() {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.canGoBack()) navigation.goBack();
    else if (backKey.canExit) backKey.exitApp();
    else navigation.dispatch(toHome);
  }, [navigation]);
}

const DOUBLE_TAP_MS = 300;
let wentAt = 0;

/**
 * The way back by a tap. Of two quick ones the second meets the screen beneath, which must not go as
 * well, with what was typed there.
 */
export function useGoBack() {
  const navigation = useNavigation();
  const goBack = useWayBack();
  const [openedAt] = useState(() => Date.now());
  return useCallback(() => {
    const wasBeneath = openedAt <= wentAt;
    if (wasBeneath && Date.now() - wentAt < DOUBLE_TAP_MS) return;
    if (navigation.canGoBack()) wentAt = Date.now();
    goBack();
  }, [navigation, goBack, openedAt]);
}

/**
 * For leaving without the user's hand on it, most often after an answer of the server: `leave()`
 * closes the screen, `leave('Chat')` puts another in its place. By then the user may have left, or
 * opened something on top; so it moves only the screen that it belongs to, once, and nobody else.
 */
export function useLeave() {
  const navigation = useNavigation();
  return useCallback(
    <Name extends keyof ReactNavigation.RootParamList>(...[name, params]: To<Name> | []): void => {
      if (!navigation.isFocused()) return;
      if (name) navigation.dispatch(StackActions.replace(name, params));
      else if (navigation.canGoBack()) navigation.goBack();
      else navigation.dispatch(toHome);
    },
    [navigation],
  );
}

/** Closes the screen once it has nothing more to show: at once, or when the user comes back to it. */
export function useLeaveWhen(isOver: boolean): void {
  const leave = useLeave();
  useFocusEffect(
    useCallback(() => {
      if (isOver) leave();
    }, [isOver, leave]),
  );
}
