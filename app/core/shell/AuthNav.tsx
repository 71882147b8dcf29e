import { useEffect } from 'react';
import { signedOutRoutes } from '../../auth/routes';
import { contentRoutes } from '../../content/routes';
import { releaseHeldRoute } from '../navigation/navigationRef';
import type { Route } from '../navigation/route';
import { RouteStack, useStart } from './RouteStack';

const routes: Route[] = [
  ...signedOutRoutes,
  ...contentRoutes.filter(({ name }) => name === 'WPPost'),
  { name: 'Language', as: 'popup', screen: () => require('../i18n/LanguageSelect').LanguageSelect },
];

/** The screens of the signed-out app. Signing in replaces it by the signed-in one. */
export function AuthNav() {
  const start = useStart(routes);
  useEffect(() => {
    // A route of the signed-in app stays held and opens after signing in.
    if (start.isHeld) releaseHeldRoute();
  }, [start]);
  return <RouteStack routes={routes} start={start} detachInactiveScreens={false} />;
}
