import {
  AuthorizationStatus,
  deleteToken,
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { Platform } from 'react-native';
import { onceEach } from './onceEach';
import { isPush, pressesOn } from './presses';

export interface PushMessage {
  data?: Record<string, string>;
  notification?: { title?: string; body?: string };
}
export type PushPermission = 'authorized' | 'provisional' | 'denied' | 'undetermined';

/** Push messaging. The server takes Firebase tokens on both systems. */
export interface Push {
  /** Registers the device for remote messages. */
  register(): Promise<void>;
  permission(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  /** The registration token (on iOS fetched after the APNs token, which it depends on). */
  token(): Promise<string>;
  deleteToken(): Promise<void>;
  /** The message whose notification opened the app from closed, each one given once. */
  openedBy(): Promise<PushMessage | null>;
  onToken(listener: (token: string) => void): () => void;
  /** A message while the app is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** A message while the app is in the background or closed; set once, when the code is loaded. */
  onBackgroundMessage(listener: (message: PushMessage) => void): void;
  /** A press on a push notification that brought the running app back to the front. */
  onOpened(listener: (message: PushMessage) => void): () => void;
}

const messaging = getMessaging();
const plain = (message: RemoteMessage) => message as PushMessage;

const permissions: Record<number, PushPermission> = {
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.EPHEMERAL]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
};
const permissionOf = (status: number) => permissions[status] ?? 'undetermined';

/**
 * Android hands a push's data over when it is pressed, and Expo's module reads them. Firebase's would
 * have to keep every push on the phone, in the clear, to find them again.
 */
const presses = Platform.OS === 'android' ? pressesOn(isPush) : null;
const isNewPress = onceEach();
const isNew = ({ messageId }: RemoteMessage) => !messageId || isNewPress(messageId);

export const push: Push = {
  async register() {
    if (!isDeviceRegisteredForRemoteMessages(messaging)) {
      await registerDeviceForRemoteMessages(messaging);
    }
  },
  permission: async () => permissionOf(await hasPermission(messaging)),
  requestPermission: async () => permissionOf(await requestPermission(messaging)),
  async token() {
    await getAPNSToken(messaging);
    return getToken(messaging);
  },
  deleteToken: () => deleteToken(messaging),
  async openedBy() {
    if (presses) {
      const data = presses.opening();
      return data && { data };
    }
    const message = await getInitialNotification(messaging);
    return message && isNew(message) ? plain(message) : null;
  },
  onToken: (listener) => onTokenRefresh(messaging, listener),
  onMessage: (listener) => onMessage(messaging, (message) => listener(plain(message))),
  onBackgroundMessage: (listener) =>
    setBackgroundMessageHandler(messaging, async (message) => listener(plain(message))),
  onOpened: (listener) =>
    presses?.listen((data) => listener({ data })) ??
    onNotificationOpenedApp(messaging, (message) => {
      if (isNew(message)) listener(plain(message));
    }),
};
