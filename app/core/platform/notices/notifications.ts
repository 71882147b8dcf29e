import * as Expo from 'expo-notifications';
import { isPush, pressesOn } from './presses';

export interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  importance?: 'default' | 'high';
  /** A sound file of the app, without its ending. */
  sound?: string;
  vibration?: boolean;
  bypassDnd?: boolean;
}
export interface LocalNotification {
  /** A notification with the same id replaces the one on show. */
  id?: string;
  title: string;
  body: string;
  data: Record<string, string>;
  channelId: string;
  /** iOS groups notifications of one thread. */
  threadId?: string;
}

/** Notifications that the app shows itself. Pushes shown by the system belong to `push`. */
export interface Notifications {
  /** Creating a channel that exists updates it. Only Android has channels. */
  createChannel(channel: NotificationChannel): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Takes all of the app's notifications off the phone: on show or still to come, pushes too. */
  clear(): Promise<void>;
  /** Asks for the permission, where the user has not decided yet. */
  requestPermission(): Promise<boolean>;
  /** Whether the phone shows the app's notifications. Asks nobody. */
  isAllowed(): Promise<boolean>;
  /** The data of the local notification that opened the app from closed, given once. */
  openedBy(): Promise<Record<string, string> | null>;
  /** A press on a local notification while the app runs, in front or in the background, told once. */
  onPress(listener: (data: Record<string, string>) => void): () => void;
}

// Expo's module sees pushes too, which `push` answers for.
Expo.setNotificationHandler({
  async handleNotification(notification) {
    const show = !isPush(notification);
    return {
      shouldShowBanner: show,
      shouldShowList: show,
      shouldPlaySound: show,
      shouldSetBadge: false,
    };
  },
});

const presses = pressesOn((notification) => !isPush(notification));

export const notifications: Notifications = {
  async createChannel({ id, importance, vibration, ...channel }) {
    await Expo.setNotificationChannelAsync(id, {
      ...channel,
      importance: Expo.AndroidImportance[importance === 'high' ? 'HIGH' : 'DEFAULT'],
      enableVibrate: vibration,
    });
  },
  async show({ id, title, body, data, channelId, threadId }) {
    await Expo.scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data, threadIdentifier: threadId, sound: 'default' },
      trigger: { channelId },
    });
  },
  async clear() {
    await Expo.dismissAllNotificationsAsync();
    await Expo.cancelAllScheduledNotificationsAsync();
  },
  requestPermission: async () => (await Expo.requestPermissionsAsync()).granted,
  isAllowed: async () => (await Expo.getPermissionsAsync()).granted,
  openedBy: async () => presses.opening(),
  onPress: presses.listen,
};
