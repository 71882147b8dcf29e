import { createNavigationContainerRef } from '@react-navigation/native';
import type { RouteTarget } from '../links/parseUrl';

/** For code outside screens. It is ready only while a navigator is shown. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/**
 * Opens a route whose name may come from outside: a link, a push, the server or a web page. A name
 * that the navigator on show does not have leads nowhere. Tells whether a navigator was there.
 */
export function navigate(route: string, params?: object): boolean {
  if (!navigationRef.isReady()) return false;
  (navigationRef.navigate as (name: string, params?: object) => void)(route, params);
  return true;
}

/** For the back key: closes the screen on top. The first screen leaves the key to the system. */
export function goBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

let held: RouteTarget | null = null;
let heldOnce = false;

/** Opens the route now, or keeps it for the navigator that is shown next. */
export function openOrHold(target: RouteTarget): void {
  if (navigate(target.route, target.params)) return;
  held = target;
  heldOnce = true;
}

/** The route that waits for a navigator; taking it away is up to the navigator that has it. */
export const heldRoute = () => held;
export function releaseHeldRoute(): void {
  held = null;
}

/** Whether the user came to this run by a link or a notification. */
export const wasRouteHeld = () => heldOnce;
