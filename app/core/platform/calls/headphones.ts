// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android alone
import { PermissionsAndroid, Platform } from 'react-native';
import CallKeep from 'react-native-callkeep';
import { STORAGE } from '../../config/constants/storage';
import { alert } from '../alert';
import { storage } from '../storage';

type RouteType = 'Bluetooth' | 'Headset' | 'Phone' | 'Speaker';

/** Where the phone's sound can go. "Phone" is the earpiece. The library's types promise nothing. */
export async function getAudioRoutes(): Promise<{ type: RouteType; selected?: boolean }[]> {
  const routes: unknown = await CallKeep.getAudioRoutes();
  return routes as { type: RouteType; selected?: boolean }[];
}

/**
 * Android 12 keeps a call from wireless headphones until the user allows "nearby devices", which sounds
 * like something else. Only who has some on is asked, and told why.
 */
export async function askForHeadphones(): Promise<void> {
  if (Platform.OS !== 'android' || Platform.Version < 31) return;
  const { BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
  if (await PermissionsAndroid.check(BLUETOOTH_CONNECT)) return;
  const routes = await getAudioRoutes();
  if (!routes.some(({ type }) => type === 'Bluetooth')) return;
  // The phone may never ask again, and does not say so beforehand.
  if (!(await storage.get(STORAGE.headphonesExplained))) {
    await explain();
    await storage.set(STORAGE.headphonesExplained, true);
  }
  await PermissionsAndroid.request(BLUETOOTH_CONNECT);
}

const explain = () =>
  new Promise<void>((resolve) => {
    const text = 'To hear the session in them, please allow "nearby devices" next.';
    alert('Your headphones', text, [{ text: 'OK', onPress: resolve }]);
  });
