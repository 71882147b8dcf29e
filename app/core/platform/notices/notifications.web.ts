/*
 * Keeps the app's own notifications on the simulated phone, with channels, permission and launch
 * data all held in phone. A channel must be created before anything is shown in it, or show fails.
 */
import { phone, signals } from '../phone.web';
import type { Notifications } from './notifications';

export const notifications: Notifications = {
  async createChannel(channel) {
    phone.channels[channel.id] = channel;
  },
  async show({ id = globalThis.crypto.randomUUID(), title, body, data, channelId }) {
    if (!phone.channels[channelId]) throw new Error(`There is no channel "${channelId}".`);
    phone.show({ by: 'app', id, title, body, data, channelId });
  },
  async clear() {
    phone.notifications = [];
    phone.reminders = [];
  },
  async requestPermission() {
    const { permissions } = phone;
    // Only an undecided permission changes; a denied one stays denied, and a provisional one
    // counts as granted.
    if (permissions.notifications === 'undetermined') permissions.notifications = 'authorized';
    return permissions.notifications !== 'denied';
  },
  async isAllowed() {
    const { notifications: permission } = phone.permissions;
    return permission === 'authorized' || permission === 'provisional';
  },
  async openedBy() {
    const { notification } = phone.launch;
    if (notification?.by !== 'app') return null;
    // Emptying the launch makes a second call give null.
    phone.launch = {};
    return notification.data;
  },
  onPress: (listener) =>
    signals.pressed.on(({ by, data }) => {
      // Presses on pushes come through the same signal and are passed over here.
      if (by === 'app') listener(data);
    }),
};
