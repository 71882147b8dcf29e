import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';
import { noAlerts } from './alert';
import { screenCover } from './screenCover';

/** Hides the app's content from screenshots, recordings and the app switcher. */
export interface ScreenCapture {
  /** Covers the app when it leaves the foreground, and for `keepMs` after it returns. */
  configure(options: { keepMs: number }): Promise<void>;
  block(coverColor: string): Promise<void>;
  allow(): Promise<void>;
}
export const screenCapture: ScreenCapture = {
  configure: async (options) => screenCover.configure(options),
  async block(coverColor) {
    screenCover.use(coverColor);
    // An iPhone guards the window in front. An alert has one of its own, and takes the guard along as it goes.
    if (Platform.OS === 'ios') await noAlerts();
    // The library does nothing twice, though the phone may have renewed the app's window by now.
    allowScreenCaptureAsync().catch(() => {});
    await preventScreenCaptureAsync();
    // On Android the call above blanks the app switcher, too.
    if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(1);
  },
  async allow() {
    screenCover.use(null);
    await allowScreenCaptureAsync();
    if (Platform.OS === 'ios') await disableAppSwitcherProtectionAsync();
  },
};
