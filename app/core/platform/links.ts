import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { linkedServers } from '../config/servers';
import { takeSessionReturn } from './web/authBrowser';
import { isOn } from './web/webBridge';

/** Addresses that open the app, and addresses that the app opens elsewhere. */
export interface Links {
  /** The address that launched the app. */
  initial(): Promise<string | null>;
  onLink(listener: (url: string) => void): () => void;
  /** Opens the address in the system's browser or the app that takes it; may fail. */
  open(url: string): Promise<void>;
}
let isFollowed = false;

export const links: Links = {
  async initial() {
    // An iPhone that renews the app's window tells of the same link again.
    if (isFollowed && Platform.OS === 'ios') return null;
    isFollowed = true;
    return (await Linking.getInitialURL()) ?? null;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!takeSessionReturn(url)) listener(url);
    });
    return () => subscription.remove();
  },
  async open(url) {
    // Android would hand an address that the app claims for itself back to it.
    if (Platform.OS === 'android' && isOn(linkedServers, url)) await openInBrowser(url);
    else await Linking.openURL(url).catch((error) => refusedCall(url, error));
  },
};

/** An iPhone asks before it calls, and who then decides against it has not failed to call. */
async function refusedCall(url: string, error: unknown): Promise<void> {
  if (!url.startsWith('telprompt:') || !(await Linking.canOpenURL(url))) throw error;
}

async function openInBrowser(url: string): Promise<void> {
  const { preferredBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = preferredBrowserPackage || browserPackages[0];
  if (!browserPackage) throw new Error('There is no browser on this phone.');
  await openBrowserAsync(url, { browserPackage });
}
