import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { bundleId } from '../config/editions';
import { heldRoute, releaseHeldRoute } from '../navigation/navigationRef';
import { presentations, screenOptions } from '../navigation/transitions';
import { appActions, store } from '../store';
import { Placeholder } from './Placeholder';
import { routesOf } from './routes';

const Stack = createStackNavigator<Record<string, object | undefined>>();
const routes = routesOf(bundleId);

/** The push handling needs to know which screen is open. */
const stateScreenListener = {
  state: ({ data }: { data: { state: { routes: { name: string; params?: object }[] } } }) => {
    const top = data.state.routes.at(-1);
    if (top) store.dispatch(appActions.setCurrentRoute(top.name, top.params));
  },
};

/** Every signed-in screen. It opens on the route that a link or a notification left, else at home. */
export function MainNav() {
  const [start] = useState(() => {
    const held = heldRoute();
    return held && routes.some(({ name }) => name === held.route) ? held : { route: 'Home' };
  });
  useEffect(() => {
    // Opened once; when the navigator is built again, it starts at home.
    releaseHeldRoute();
    store.dispatch(appActions.setCurrentRoute(start.route, start.params));
  }, [start]);

  return (
    <Stack.Navigator
      initialRouteName={start.route}
      screenOptions={screenOptions}
      screenListeners={stateScreenListener}
    >
      {routes.map(({ name, screen, as }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={screen ?? (() => Placeholder)}
          options={as && presentations[as]}
          initialParams={name === start.route ? start.params : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
