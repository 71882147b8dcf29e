/*
 * Checks that useRefetchOnFocus answers two signals, the screen being shown and the app becoming
 * active. A real stack holds List, which uses the hook, and an empty Details that is opened over
 * it and left again, while a replaced appState.onChange lets the test report the app's state by
 * hand. The counts of refetch add up from step to step.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { appState } from '../core/platform/appState';
import { useRefetchOnFocus } from './useRefetchOnFocus';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();

const refetch = jest.fn();
function List() {
  // One mock serves as both callbacks, so a signal that set off both would count twice and fail.
  useRefetchOnFocus(refetch, refetch);
  return null;
}

test('data is read again on each visit, and on return to the app even when covered', async () => {
  let tell: (state: 'active' | 'background') => void = () => {};
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Details">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(refetch).toHaveBeenCalledTimes(1);
  await act(() => navigation.navigate('Details'));
  expect(refetch).toHaveBeenCalledTimes(1);
  tell('background');
  tell('active');
  expect(refetch).toHaveBeenCalledTimes(2);
  await act(() => navigation.goBack());
  expect(refetch).toHaveBeenCalledTimes(3);
});
