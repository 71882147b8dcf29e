import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { finalChanges, queryClient } from '../http/queryClient';
import type { RouteTarget } from '../links/parseUrl';
import { followSession, store } from '../store';
import { readParams } from './params';
import type { Route, RouteName, Target, To } from './route';

/** For code outside screens. It is ready only while a navigator is shown. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/**
 * For the container. Android may open a new window before the old one is gone, whose end would leave links
 * and the back key without a navigator.
 */
export function holdNavigator(navigator: typeof navigationRef.current): void {
  if (navigator) navigationRef.current = navigator;
}

/** Opens a screen from code that is none itself. Tells whether a navigator was there. */
export function navigate<Name extends RouteName>(...[name, params]: To<Name>): boolean {
  return show(name, params);
}

/** The same for a route that a table or a rule has chosen. */
export const open = ({ screen, params }: Target): boolean => show(screen, params);

function show(name: string, params?: object): boolean {
  if (!navigationRef.isReady()) return false;
  navigationRef.dispatch(CommonActions.navigate(name, params));
  return true;
}

let routesOnShow: readonly Route[] = [];
/** For the navigators. */
export function setRoutesOnShow(routes: readonly Route[]): void {
  routesOnShow = routes;
}

/** Runs a screen's code, which otherwise happens when it is first opened. */
export const loadScreen = (name: RouteName): void => {
  routesOnShow.find((route) => route.name === name)?.screen?.();
};

/**
 * The one way for names from outside: a link, a push, the server or a web page. Gives the route with
 * the params as its screen wants them, or null when the running edition cannot open it: it lacks the
 * screen, or the screen needs what is not given. Nor does a screen open that acts by itself.
 */
export function fromOutside(
  name: string | undefined,
  given?: object | null,
  routes = routesOnShow,
) {
  const route = routes.find((one) => one.name === name && !one.acts);
  const params = route && readParams(route.params, given);
  return route && params ? { name: route.name, params } : null;
}

/** Opens a screen that is named from outside. Tells whether it could be opened. */
export function openFromOutside(name: string | undefined, given?: object | null): boolean {
  const route = fromOutside(name, given);
  return route !== null && show(route.name, route.params);
}

/** For the back key: closes the screen on top. The first screen leaves the key to the system. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

/** What was told to one user of the phone does not open for the next. */
const isForUser = ({ session }: RouteTarget): boolean =>
  session === undefined || session === store.getState().session;

function openAfterwards(target: RouteTarget): void {
  const goesOn = followSession();
  const stop = queryClient.getMutationCache().subscribe(() => {
    if (queryClient.isMutating(finalChanges) > 0) return;
    stop();
    if (goesOn()) openOrHold(target);
  });
}

let held: RouteTarget | null = null;
let heldOnce = false;

/**
 * Opens the route now, or keeps it for the navigator that is shown next. While the app waits for what cannot
 * be taken back, its screen would lie beneath the wait, and go with what the answer closes.
 */
export function openOrHold(target: RouteTarget): void {
  if (!isForUser(target)) return;
  if (queryClient.isMutating(finalChanges) > 0) return void openAfterwards(target);
  if (navigationRef.isReady()) return void openFromOutside(target.route, target.params);
  held = target;
  heldOnce = true;
}

/** The route that waits for a navigator; taking it away is up to the navigator that has it. */
export const heldRoute = (): RouteTarget | null => (held && isForUser(held) ? held : null);
export function releaseHeldRoute(): void {
  held = null;
}

/** Whether the user came to this run by a link or a notification. */
export const wasRouteHeld = () => heldOnce;
