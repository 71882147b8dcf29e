import { useEffect } from 'react';
import { bundleId, isProviderEdition } from '../config/editions';
import { backFromWebApp } from '../links/magicLink';
import { releaseHeldRoute } from '../navigation/navigationRef';
import { appActions, store } from '../store';
import { RouteStack, useStart } from './RouteStack';
import { routesOf } from './routes';

const routes = routesOf(bundleId);

/** Reads the code of the first screen ahead. */
export const readHome = () => void routes[0]?.screen();

/** The push handling needs to know which screen is open. */
const noteRoute = ({
  data,
}: {
  data: { state: { routes: { name: string; params?: object }[] } };
}) => {
  const top = data.state.routes.at(-1);
  if (top) store.dispatch(appActions.setCurrentRoute(top.name, top.params));
};

/** Reads the plans again after a visit to the web app, where one may have been bought. Loads its code only then. */
function followPurchases(): void {
  const account: typeof import('../../account') = require('../../account');
  void account.followPlans();
}

/** Every signed-in screen. */
export function MainNav() {
  const start = useStart(routes);
  useEffect(() => {
    // Opened once; when the navigator is built again, it starts at home.
    releaseHeldRoute();
    store.dispatch(appActions.setCurrentRoute(start.name, start.params));
  }, [start]);
  useEffect(() => (isProviderEdition ? undefined : backFromWebApp.on(followPurchases)), []);
  return <RouteStack routes={routes} start={start} onState={noteRoute} />;
}
