import {
  addNotificationResponseReceivedListener,
  getLastNotificationResponse,
  type Notification,
  type NotificationResponse,
} from 'expo-notifications';
import { onceEach } from './onceEach';

type Data = Record<string, string>;

/** Whether the system shows it for a push message, rather than for the app itself. */
export const isPush = ({ request: { trigger } }: Notification) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

/** Presses on the notifications of one kind. Each one's data are given once. */
export function pressesOn(isWanted: (notification: Notification) => boolean) {
  const isNew = onceEach();
  function dataOf({ notification }: NotificationResponse): Data | null {
    const { identifier, content } = notification.request;
    if (!isWanted(notification) || !isNew(`${identifier} ${notification.date}`)) return null;
    return content.data as Data;
  }
  return {
    /** The press that opened the app from closed. */
    opening(): Data | null {
      const response = getLastNotificationResponse();
      return response && dataOf(response);
    },
    listen(listener: (data: Data) => void) {
      const subscription = addNotificationResponseReceivedListener((response) => {
        const data = dataOf(response);
        if (data) listener(data);
      });
      return () => subscription.remove();
    },
  };
}
