import type { ComponentType } from 'react';
import { navigate, navigationRef } from '../core/navigation/navigationRef';
import type { RouteName, To } from '../core/navigation/route';

export const kitPage: ComponentType | undefined =
  window.location.pathname === '/kit' ? require('./KitPage').KitPage : undefined;

/**
 * Opens any screen, from the browser's console or a test: `openScreen('Journal')`. Tells whether the
 * screens that are on show now, signed in or out, have it.
 */
window.openScreen = (...to) =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routeNames.includes(to[0]) === true &&
  navigate(...to);

declare global {
  interface Window {
    openScreen: (...to: To<RouteName>) => boolean;
  }
}
