import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentProps, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { OwnLayers } from '../../ui/layers';
import { ScreenGuard } from '../../ui/ScreenGuard';
import { noteScreen } from '../../ui/useOwnTap';
import { fromOutside, heldRoute, setRoutesOnShow } from '../navigation/navigationRef';
import type { Route } from '../navigation/route';
import { presentations, screenOptions } from '../navigation/transitions';

const Stack = createStackNavigator<Record<string, object | undefined>>();

interface Start {
  name: string;
  params?: object;
  /** Whether a link or a notification left it. */
  isHeld: boolean;
}

/** Where a navigator opens: on the route that a link or a notification left, if it can, else on its first. */
export function useStart(routes: Route[]): Start {
  const [start] = useState(() => {
    const held = heldRoute();
    const route = held && fromOutside(held.route, held.params, routes);
    return route ? { ...route, isHeld: true } : { name: routes[0]?.name ?? '', isHeld: false };
  });
  return start;
}

type Navigator = ComponentProps<typeof Stack.Navigator>;
interface Props extends Pick<Navigator, 'detachInactiveScreens'> {
  routes: Route[];
  start: Start;
  onState?: (event: { data: { state: { routes: Omit<Start, 'isHeld'>[] } } }) => void;
}

/** A misspelt name in a feature's routes would else show a blank page. */
function lacking(name: string): never {
  throw new Error(`The route "${name}" has no screen of the name that its routes.ts gives.`);
}

const guarded = ({ children }: { children: ReactNode }) => (
  <OwnLayers>
    <ScreenGuard>{children}</ScreenGuard>
  </OwnLayers>
);

export function RouteStack({ routes, start, onState, ...navigator }: Props) {
  // Before anything can ask for a route.
  useLayoutEffect(() => setRoutesOnShow(routes), [routes]);
  // Later visits to the same screen would otherwise get what they leave out from the first: a test that
  // somebody takes for themselves would go to the employer whose link has opened the app.
  const [first, setFirst] = useState(start.params);
  useEffect(() => setFirst(undefined), []);
  return (
    <Stack.Navigator
      {...navigator}
      // Whatever a screen covers or uncovers lies where something else was tapped.
      screenListeners={{ focus: noteScreen, state: onState }}
      initialRouteName={start.name}
      screenOptions={screenOptions}
      screenLayout={guarded}
    >
      {routes.map(({ name, screen, as }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={() => screen() ?? lacking(name)}
          options={as && presentations[as]}
          initialParams={name === start.name ? first : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
