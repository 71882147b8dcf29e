/*
 * Answers the push calls from the simulated `phone`: its state is read afresh at each call, and
 * listeners subscribe to `signals`.
 */
import { phone, signals } from '../phone.web';
import { notifications } from './notifications';
import type { Push } from './push';

export const push: Push = {
  register: async () => {},
  permission: async () => phone.permissions.notifications,
  async requestPermission() {
    await notifications.requestPermission();
    return phone.permissions.notifications;
  },
  token: async () => phone.pushToken,
  async deleteToken() {
    phone.pushToken = `deleted, then ${crypto.randomUUID()}`;
  },
  async openedBy() {
    const { notification } = phone.launch;
    // An own notification stays in `phone.launch` for its facility; a system one is cleared below,
    // so a second call gives null.
    if (notification?.by !== 'system') return null;
    phone.launch = {};
    return notification;
  },
  onToken: signals.pushToken.on,
  onMessage: signals.message.on,
  onBackgroundMessage: (listener) => void signals.backgroundMessage.on(listener),
  onOpened: (listener) =>
    signals.pressed.on((notification) => {
      if (notification.by === 'system') listener(notification);
    }),
};
