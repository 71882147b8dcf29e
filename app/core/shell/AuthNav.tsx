import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { signedOutRoutes } from '../../auth/routes';
import { contentRoutes } from '../../content/routes';
import { heldRoute, releaseHeldRoute } from '../navigation/navigationRef';
import type { Route } from '../navigation/route';
import { presentations, screenOptions } from '../navigation/transitions';
import { Placeholder } from './Placeholder';

const Stack = createStackNavigator<Record<string, object | undefined>>();

const routes: Route[] = [
  ...signedOutRoutes,
  ...contentRoutes.filter(({ name }) => name === 'WPPost'),
  { name: 'Language', as: 'popup', screen: () => require('../i18n/LanguageSelect').LanguageSelect },
];

/** The screens of the signed-out app. Signing in replaces it by the signed-in one. */
export function AuthNav() {
  const [start] = useState(() => {
    const held = heldRoute();
    return held && routes.some(({ name }) => name === held.route) ? held : undefined;
  });
  useEffect(() => {
    // A route of the signed-in app stays held and opens after signing in.
    if (start) releaseHeldRoute();
  }, [start]);

  return (
    <Stack.Navigator
      initialRouteName={start?.route}
      screenOptions={screenOptions}
      detachInactiveScreens={false}
    >
      {routes.map(({ name, screen, as }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={screen ?? (() => Placeholder)}
          options={as && presentations[as]}
          initialParams={name === start?.route ? start.params : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
