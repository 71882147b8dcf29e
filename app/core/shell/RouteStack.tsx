import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentProps, useState } from 'react';
import type { RouteTarget } from '../links/parseUrl';
import { heldRoute } from '../navigation/navigationRef';
import type { Route } from '../navigation/route';
import { presentations, screenOptions } from '../navigation/transitions';
import { Placeholder } from './Placeholder';

const Stack = createStackNavigator<Record<string, object | undefined>>();

/** Where a navigator opens: on the route that a link or a notification left, if it has it, else on its first. */
export function useStart(routes: Route[]): RouteTarget {
  const [start] = useState(() => {
    const held = heldRoute();
    const isMine = held && routes.some(({ name }) => name === held.route);
    return isMine ? held : { route: routes[0]?.name ?? '' };
  });
  return start;
}

type Navigator = ComponentProps<typeof Stack.Navigator>;
interface Props extends Pick<Navigator, 'detachInactiveScreens' | 'screenListeners'> {
  routes: Route[];
  start: RouteTarget;
}

export const RouteStack = ({ routes, start, ...navigator }: Props) => (
  <Stack.Navigator {...navigator} initialRouteName={start.route} screenOptions={screenOptions}>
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
