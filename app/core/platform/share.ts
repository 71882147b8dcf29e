import { Share } from 'react-native';

/** Offers a text, with the address that it is about, to the other apps of the phone. */
export const share: (message: string, url: string) => Promise<void> = async (message, url) => {
  await Share.share({ message, url });
};
