/*
 * Mounts two navigation containers at once, both handing their navigator to the one shared ref,
 * and closes the older first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { PlainStack } from '../../../jest/plainStack';
import { holdNavigator, navigationRef } from './navigationRef';

const Root = () => (
  <NavigationContainer ref={holdNavigator}>
    <PlainStack.Navigator>
      <PlainStack.Screen name="Home">{() => null}</PlainStack.Screen>
    </PlainStack.Navigator>
  </NavigationContainer>
);

test('a window that closes late leaves the navigator to the one that has taken its place', async () => {
  const first = await render(<Root />);
  const second = await render(<Root />);
  // Unmounting calls holdNavigator with null, which it ignores, so the second navigator stays in
  // place.
  await first.unmount();
  expect(navigationRef.isReady()).toBe(true);
  await second.unmount();
  // The ref still holds the second navigator, which is no longer ready once unmounted.
  expect(navigationRef.isReady()).toBe(false);
});
