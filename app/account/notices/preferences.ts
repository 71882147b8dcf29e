/*
 * Lists the notices a user can switch, with their wording and the value each takes before any
 * choice, and turns a partial record into a full set of booleans. The list drives the conversion,
 * so each notice appears in the result under its own key. Nothing here reads or writes the server.
 */
import type { NotificationPreference } from './api';

interface Item {
  key: keyof NotificationPreference;
  title: string;
  subtitle: string;
  /** For those who have never chosen. */
  isOn: boolean;
}

export const NOTIFICATION_PREF_ITEMS: readonly Item[] = [
  {
    key: 'appointment_reminder',
    title: 'Appointment Reminders',
    subtitle: 'Get notified before your sessions',
    isOn: true,
  },
  {
    key: 'session_summary',
    title: 'Session Summaries',
    subtitle: 'Receive summaries after each session',
    isOn: true,
  },
  {
    key: 'plan_expiry_alert',
    title: 'Plan Expiry Alerts',
    subtitle: 'Alerts when your subscription is expiring',
    isOn: true,
  },
  {
    key: 'new_resources',
    title: 'New Resources',
    subtitle: 'Updates on new self-care content',
    isOn: false,
  },
  {
    key: 'promotional_offers',
    title: 'Promotional Offers',
    subtitle: 'Deals and discount notifications',
    isOn: false,
  },
  {
    key: 'weekly_progress_report',
    title: 'Weekly Progress Reports',
    subtitle: 'Your weekly wellness summary',
    isOn: true,
  },
];

/** All six, as the server's record has them. What such a record leaves out is off. */
export function preferencesOf(
  record: Partial<NotificationPreference> = {},
): NotificationPreference {
  // One known key marks the whole record as chosen: { new_resources: true } turns the other five
  // off, even appointment_reminder, while {} gives each notice its isOn.
  const has = NOTIFICATION_PREF_ITEMS.some(({ key }) => record[key] !== undefined);
  const values = NOTIFICATION_PREF_ITEMS.map(({ key, isOn }) => [
    key,
    has ? Boolean(record[key]) : isOn,
  ]);
  // Object.fromEntries yields any here, so the compiler would not notice a key that the list
  // lacks.
  return Object.fromEntries(values);
}
