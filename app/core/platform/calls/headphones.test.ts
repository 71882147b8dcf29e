// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android alone
import { PermissionsAndroid, Platform } from 'react-native';
import { phone } from '../phone.web';
import { askForHeadphones } from './headphones';

/**
 * Jest lifts the mock above the imports and lets it use outer variables only if their names begin
 * with "mock". It is read at each call, so the test can change the routes midway.
 */
let mockRoutes: { type: string }[] = [];
jest.mock('react-native-callkeep', () => ({ getAudioRoutes: async () => mockRoutes }));

test('only who wears wireless headphones is asked for "nearby devices", and told why the first time', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // From 31 on the permission is needed; below, nothing would be asked.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(34);
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');

  mockRoutes = [{ type: 'Phone' }, { type: 'Speaker' }, { type: 'Headset' }];
  await askForHeadphones();
  expect(request).not.toHaveBeenCalled();

  mockRoutes.push({ type: 'Bluetooth' });
  const asking = askForHeadphones();
  // The alert comes up only after several awaited steps, so `asking` cannot be awaited yet: it
  // hangs until OK is pressed.
  while (phone.alerts.length === 0) await new Promise(setImmediate);
  expect(request).not.toHaveBeenCalled();
  phone.alerts.pop()?.buttons[0]?.onPress?.();
  await asking;
  // The explanation is stored by now, so this round goes straight to the second request.
  await askForHeadphones();
  expect(phone.alerts).toEqual([]);
  expect(request).toHaveBeenCalledTimes(2);
});
