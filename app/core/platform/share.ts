import { Share } from 'react-native';

/**
 * Offers a text, with the address that it is about, to the other apps of the phone. The title says what
 * is shared, where the phone has room for it. Android leaves the address out, so the text should hold
 * it; iPhones would then send it twice.
 */
export const share: (message: string, url?: string, title?: string) => Promise<void> = async (
  message,
  url,
  title,
) => {
  const more = url && !message.includes(url) ? url : undefined;
  await Share.share({ message, url: more, title }, { dialogTitle: title, subject: title });
};
