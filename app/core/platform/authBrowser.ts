import { getCustomTabsSupportingBrowsersAsync, openAuthSessionAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

export type AuthBrowserResult = { type: 'success'; url: string } | { type: 'cancelled' };

/** The in-app browser's authentication session; it shares the system browser's cookies. */
export interface AuthBrowser {
  isAvailable(): Promise<boolean>;
  /** Opens the address and waits until the session returns on `returnUrl` or is closed. */
  open(url: string, returnUrl: string): Promise<AuthBrowserResult>;
}

let awaited: string | undefined;
/** On Android a session returns as a link to the app, which is then no link to follow. */
export const isSessionReturn = (url: string) => awaited !== undefined && url.startsWith(awaited);

export const authBrowser: AuthBrowser = {
  async isAvailable() {
    if (Platform.OS === 'ios') return true;
    return (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0;
  },
  async open(url, returnUrl) {
    awaited = returnUrl;
    try {
      const result = await openAuthSessionAsync(url, returnUrl, {
        // iOS hands https addresses back to the app only when asked to.
        preferUniversalLinks: true,
      });
      return result.type === 'success' ? result : { type: 'cancelled' };
    } finally {
      awaited = undefined;
    }
  },
};
