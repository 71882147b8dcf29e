import { Linking } from 'react-native';
import { isSessionReturn } from './authBrowser';

/** Addresses that open the app, and addresses that the app opens elsewhere. */
export interface Links {
  /** The address that launched the app. */
  initial(): Promise<string | null>;
  onLink(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Opens the address in the system's browser or the app that takes it; may fail. */
  open(url: string): Promise<void>;
}
export const links: Links = {
  initial: async () => (await Linking.getInitialURL()) ?? null,
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!isSessionReturn(url)) listener(url);
    });
    return () => subscription.remove();
  },
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url);
  },
};
