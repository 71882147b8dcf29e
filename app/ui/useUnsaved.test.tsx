/*
 * Types into a form on a real stack and reads the gestureEnabled option that useUnsaved sets on
 * its screen. Diary counts as unsaved while its text is not empty, so filling and clearing the
 * field drives the hook both ways.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InputText } from './inputs/InputText';
import { useUnsaved } from './useUnsaved';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();

function Diary() {
  const [text, setText] = useState('');
  useUnsaved(text !== '');
  return <InputText label="Today" value={text} onChangeText={setText} />;
}

test('the swipe back is off while a text is unsaved', async () => {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Diary" component={Diary} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const swipe = () => navigation.getCurrentOptions() as { gestureEnabled?: boolean };
  // With nothing unsaved the hook leaves the option undefined, not true, so the test accepts
  // anything but false.
  expect(swipe().gestureEnabled).not.toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Today'), 'A good day');
  expect(swipe().gestureEnabled).toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Today'), '');
  expect(swipe().gestureEnabled).not.toBe(false);
});
