/*
 * Plays through the loss of the app while the camera is open, and checks which screen gets the
 * photo afterwards. The app's end is imitated by unmounting everything while the camera has not
 * answered, then leaving a picture with the phone. `returnFromCamera` tells the room to open, and
 * the hook in that room's screen takes the photo and shows its type.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { returnFromCamera } from '../core/files/cameraPlace';
import { openCamera } from '../core/files/filePickers';
import { navigationRef } from '../core/navigation/navigationRef';
import { filePicker } from '../core/platform/filePicker';
import { phone } from '../core/platform/phone.web';
import { endSession } from '../core/session/endSession';
import { useLeftPhoto } from './useLeftPhoto';

const Stack = createStackNavigator<{ ChatBox: { room_id: number } }>();
function Room() {
  const [file, setFile] = useState('');
  useLeftPhoto(({ type }) => setFile(type));
  return <Text>Attached: {file}</Text>;
}
const open = (room_id: number) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="ChatBox" component={Room} initialParams={{ room_id }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/** The user opens the camera in room 5, and Android ends the app under it. */
async function leaveUnderCamera() {
  const room = await open(5);
  // Never settles, since an app that has ended gets no answer from its camera.
  jest.spyOn(filePicker, 'takePicture').mockReturnValue(new Promise(() => {}));
  void openCamera();
  // Lets the steps that `openCamera` has begun run on before the screen goes.
  await new Promise((resolve) => setTimeout(resolve));
  await room.unmount();
  phone.leftPicture = { type: 'image/jpeg', uri: 'file:///photo', blob: new Blob(['x']) };
}

test('a photo comes back to its room though Android ended the app under the camera', async () => {
  await leaveUnderCamera();
  expect(await returnFromCamera()).toEqual({ route: 'ChatBox', params: { room_id: 5 } });
  // The same route with another `room_id`: the name alone must not be enough, and the photo has to
  // remain for room 5.
  const other = await open(7);
  expect(screen.getByText('Attached: ')).toBeTruthy();
  await other.unmount();
  await open(5);
  expect(await screen.findByText('Attached: image/jpeg')).toBeTruthy();
  expect(await returnFromCamera()).toBeNull();
});

test('it is handed to nobody else', async () => {
  await leaveUnderCamera();
  await returnFromCamera();
  await endSession();
  await open(5);
  // A photo would arrive only after some promises, so checking at once would pass even if it were
  // handed over.
  await new Promise((resolve) => setTimeout(resolve));
  expect(screen.getByText('Attached: ')).toBeTruthy();
});
