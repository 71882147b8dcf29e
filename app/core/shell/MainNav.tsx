import { useEffect } from 'react';
import { bundleId } from '../config/editions';
import { releaseHeldRoute } from '../navigation/navigationRef';
import { appActions, store } from '../store';
import { RouteStack, useStart } from './RouteStack';
import { routesOf } from './routes';

const routes = routesOf(bundleId);

/** Reads the code of the first screen ahead. */
export const readHome = () => void routes[0]?.screen?.();

/** The push handling needs to know which screen is open. */
const stateScreenListener = {
  state: ({ data }: { data: { state: { routes: { name: string; params?: object }[] } } }) => {
    const top = data.state.routes.at(-1);
    if (top) store.dispatch(appActions.setCurrentRoute(top.name, top.params));
  },
};

/** Every signed-in screen. */
export function MainNav() {
  const start = useStart(routes);
  useEffect(() => {
    // Opened once; when the navigator is built again, it starts at home.
    releaseHeldRoute();
    store.dispatch(appActions.setCurrentRoute(start.name, start.params));
  }, [start]);
  return <RouteStack routes={routes} start={start} screenListeners={stateScreenListener} />;
}
