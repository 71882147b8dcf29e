import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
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
 * For moving on without the user's hand on it, most often after an answer of the server. By then they
 * may have opened something on top, such as a chat from a notification. So the move is made at once or,
 * if it must, when they come back to this screen; never once the screen has gone. The newest wish holds.
 */
export function useInFront() {
  const navigation = useNavigation();
  const forget = useRef(() => {});
  return useCallback(
    (move: () => unknown): void => {
      forget.current();
      if (navigation.isFocused()) return void move();
      forget.current = navigation.addListener('focus', () => {
        forget.current();
        // What came back first may have moved on by itself.
        if (navigation.isFocused()) move();
      });
    },
    [navigation],
  );
}

/**
 * Leaves the screen as `useInFront` does: `leave()` closes it, `leave('Chat')` puts another in its place.
 */
export function useLeave() {
  const navigation = useNavigation();
  const inFront = useInFront();
  return useCallback(
    <Name extends keyof ReactNavigation.RootParamList>(...[name, params]: To<Name> | []): void =>
      inFront(() => {
        if (name) navigation.dispatch(StackActions.replace(name, params));
        else if (navigation.canGoBack()) navigation.goBack();
        else navigation.dispatch(toHome);
      }),
    [navigation, inFront],
  );
}
