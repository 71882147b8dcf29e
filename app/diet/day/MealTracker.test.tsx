/*
 * Plays out a start with OPEN_CAMERA in which the app ends while the camera is open, and checks
 * which route and params are left for the next start.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render, waitFor } from '@testing-library/react-native';
import { PlainStack } from '../../../jest/plainStack';
import { today } from '../../core/dates/day';
import { returnFromCamera } from '../../core/files/cameraPlace';
import { queryClient } from '../../core/http/queryClient';
import { navigationRef } from '../../core/navigation/navigationRef';
import { filePicker } from '../../core/platform/filePicker';
import { mealTrackerActions, store } from '../../core/store';
import { AppFrame } from '../../ui/AppFrame';
import { MealTracker } from './MealTracker';

test('who took a photo while Android ended the app is not led to the camera again, and means today', async () => {
  // Tuesday, 5 March 2024, the month counted from 0. With a past day selected, the test can tell
  // today from the day last looked at.
  const lookedAt = { id: 4, day: 'TUE', year: 2024, month: 2, date: 5, isToday: false };
  store.dispatch(mealTrackerActions.updateSelectedDate(lookedAt));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('', { status: 404 }));
  // This promise never settles, as when the app ends before the camera answers.
  const camera = jest.spyOn(filePicker, 'takePicture').mockReturnValue(new Promise(() => {}));
  const { unmount } = await render(
    <AppFrame>
      <NavigationContainer ref={navigationRef}>
        <PlainStack.Navigator>
          <PlainStack.Screen
            name="MealTracker"
            component={MealTracker}
            initialParams={{ action: 'OPEN_CAMERA' }}
          />
        </PlainStack.Navigator>
      </NavigationContainer>
    </AppFrame>,
  );
  await waitFor(() => expect(camera).toHaveBeenCalledTimes(1));
  await unmount();
  queryClient.clear();
  // toEqual ignores properties that are undefined, so the action may be absent or undefined here,
  // but not OPEN_CAMERA.
  expect(await returnFromCamera()).toEqual({ route: 'MealTracker', params: { day: today() } });
});
