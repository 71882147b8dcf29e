import {
  dismissAuthSession,
  getCustomTabsSupportingBrowsersAsync,
  openAuthSessionAsync,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import { linkedServers } from '../../config/servers';
import { device } from '../device';
import { isOn } from './webBridge';

export type AuthBrowserResult =
  | { type: 'success'; url: string }
  /** Closed; `isUnsure` where it may have come to its end without the phone's notice. */
  | { type: 'cancelled'; isUnsure?: boolean };

/** The in-app browser's authentication session; it shares the system browser's cookies. */
export interface AuthBrowser {
  isAvailable(): Promise<boolean>;
  /** Opens the address and waits until the session returns on `returnUrl` or is closed. */
  open(url: string, returnUrl: string): Promise<AuthBrowserResult>;
}

let awaited: { returnUrl: string; tell: (url: string) => void } | undefined;

/** A session may return as a link to the app, which is then no link to follow. */
export function takeSessionReturn(url: string): boolean {
  if (!awaited || !url.startsWith(awaited.returnUrl)) return false;
  awaited.tell(url);
  return true;
}

/**
 * Whether the session itself notices that it has come to the address. On iPhones web pages can be its end
 * from iOS 17.4 on, and only those that the app may open: for others they show no page at all.
 */
const isNoticed = (returnUrl: string): boolean =>
  Platform.OS !== 'ios' ||
  !returnUrl.startsWith('https:') ||
  (Number.parseFloat(Platform.Version) >= 17.4 && isOn(linkedServers, returnUrl));

export const authBrowser: AuthBrowser = {
  async isAvailable() {
    if (Platform.OS === 'ios') return true;
    return (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0;
  },
  async open(url, returnUrl) {
    const isUnsure = !isNoticed(returnUrl);
    const link = new Promise<AuthBrowserResult>((resolve) => {
      awaited = { returnUrl, tell: (address) => resolve({ type: 'success', url: address }) };
    });
    // An end that is not noticed may lead on to the app's own scheme, or open the app as a link.
    const end = isUnsure ? `${device.applicationId()}://` : returnUrl;
    try {
      const session = openAuthSessionAsync(url, end, { preferUniversalLinks: true });
      const result = await Promise.race([session, link]);
      // A link that has opened the app leaves the page over it.
      if (Platform.OS === 'ios') dismissAuthSession();
      return result.type === 'success' ? result : { type: 'cancelled', isUnsure };
    } finally {
      awaited = undefined;
    }
  },
};
