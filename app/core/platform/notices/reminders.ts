import {
  cancelScheduledNotificationAsync,
  getAllScheduledNotificationsAsync,
  getExactAlarmPermissionsAsync,
  requestExactAlarmPermissionsAsync,
  type SchedulableNotificationTriggerInput,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
} from 'expo-notifications';

/** A notification that the phone shows again and again, whether the app runs or not. */
export interface Reminder {
  id: string;
  title: string;
  body: string;
  /** A channel that exists: see `notifications.createChannel`. */
  channelId: string;
  /**
   * Phones repeat by the clock from the next match on: one that is first due next Monday also rings
   * today, if today is a Monday and the time is still to come.
   */
  when: { everyHours: number } | { first: Date; every: 'day' | 'week' };
}

export interface Reminders {
  /** Whether Android lets the app ring at the very minute. Others always do. */
  isExact(): Promise<boolean>;
  /** Opens the page of that setting, and does not wait for the user: `appState` tells of the return. */
  openExactSettings(): void;
  /** Replaces the reminder with the same id. */
  schedule(reminder: Reminder): Promise<void>;
  /** Those that were scheduled. Android may have dropped their alarms all the same. */
  scheduled(): Promise<{ id: string; everyHours?: number }[]>;
  /** Wait for it before scheduling anew: Android could otherwise cancel the new one. */
  cancel(ids: string[]): Promise<void>;
}

const { DAILY, TIME_INTERVAL, WEEKLY } = SchedulableTriggerInputTypes;

function triggerOf({ when, channelId }: Reminder): SchedulableNotificationTriggerInput {
  if ('everyHours' in when) {
    return { type: TIME_INTERVAL, seconds: when.everyHours * 3600, repeats: true, channelId };
  }
  const time = { hour: when.first.getHours(), minute: when.first.getMinutes(), channelId };
  return when.every === 'day'
    ? { type: DAILY, ...time }
    : // Sunday is the first day.
      { type: WEEKLY, weekday: when.first.getDay() + 1, ...time };
}

export const reminders: Reminders = {
  isExact: async () => (await getExactAlarmPermissionsAsync()).granted,
  openExactSettings: () => void requestExactAlarmPermissionsAsync().catch(() => {}),
  async schedule(reminder) {
    const { id, title, body } = reminder;
    await scheduleNotificationAsync({
      identifier: id,
      // A press leads nowhere but into the app.
      content: { title, body, data: {}, sound: 'default' },
      trigger: triggerOf(reminder),
    });
  },
  scheduled: async () =>
    (await getAllScheduledNotificationsAsync()).map(({ identifier: id, trigger }) =>
      trigger && 'type' in trigger && trigger.type === TIME_INTERVAL
        ? { id, everyHours: trigger.seconds / 3600 }
        : { id },
    ),
  async cancel(ids) {
    await Promise.all(ids.map(cancelScheduledNotificationAsync));
  },
};
