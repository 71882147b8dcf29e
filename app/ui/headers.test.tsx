/*
 * Presses the back button of both headers inside a real stack navigator. Each test starts on the
 * second of two screens through openSecond, then goes through pressBack, which moves a faked clock
 * on before it taps. One test follows the way from the second screen to the first and out of the
 * app; the other shows that a handler replaces that way.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { backKey } from '../core/platform/backKey';
import { CompactHeader } from './CompactHeader';
import { DefaultHeader, type DefaultHeaderProps } from './DefaultHeader';

const Stack = createStackNavigator();

/**
 * The stack starts with two routes and its last one on show, so there is a screen to go back to
 * without navigating first. Only the second header gets the props.
 */
async function openSecond(Header: ComponentType<DefaultHeaderProps>, props = {}) {
  await render(
    <NavigationContainer initialState={{ routes: [{ name: 'First' }, { name: 'Second' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="First">{() => <Header />}</Stack.Screen>
        <Stack.Screen name="Second">
          {() => (
            <Header {...props}>
              <Text>Second</Text>
            </Header>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}
afterEach(() => jest.restoreAllMocks());

/**
 * Shared by the tests and never set back, so each press comes a second after the one before.
 */
let now = Date.now();
/** In no hurry: two quick taps would go back once. */
function pressBack() {
  now += 1000;
  jest.spyOn(Date, 'now').mockReturnValue(now);
  return userEvent.press(screen.getByLabelText('Back'));
}

test.each([
  ['large', DefaultHeader],
  ['compact', CompactHeader],
])('the %s header goes back, and leaves the app from the first screen', async (_, Header) => {
  jest.replaceProperty(backKey, 'canExit', true);
  // Stubbed, so that the second press is only counted and leaves nothing.
  const exitApp = jest.spyOn(backKey, 'exitApp').mockImplementation(() => {});
  await openSecond(Header);
  await pressBack();
  expect(screen.queryByText('Second')).toBeNull();
  expect(exitApp).not.toHaveBeenCalled();
  await pressBack();
  expect(exitApp).toHaveBeenCalledTimes(1);
});

test('a handler takes the place of going back', async () => {
  const handleGoBack = jest.fn();
  await openSecond(DefaultHeader, { handleGoBack });
  await pressBack();
  expect(handleGoBack).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Second')).toBeTruthy();
});
