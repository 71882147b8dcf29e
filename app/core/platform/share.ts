import { Share } from 'react-native';

/**
 * Offers a text, with the address that it is about, to the other apps of the phone. The title says what
 * is shared, where the phone has room for it.
 */
export const share: (message: string, url?: string, title?: string) => Promise<void> = async (
  message,
  url,
  title,
) => {
  await Share.share({ message, url, title }, { dialogTitle: title, subject: title });
};
