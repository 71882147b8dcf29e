/*
 * Keeps reminders as plain entries in `phone.reminders`, where they ring only when the phone is
 * told to.
 */
import { showDialog } from '../dialog.web';
import { phone } from '../phone.web';
import type { Reminders } from './reminders';

export const reminders: Reminders = {
  isExact: async () => phone.exactAlarms,
  openExactSettings() {
    // The settings page lies outside the app, so the app leaves the front first; either button
    // brings it back.
    phone.background();
    // Tests of plain modules have no document; they steer the phone.
    if (!globalThis.document) return;
    const buttons = [
      { text: 'Back', style: 'cancel' as const, onPress: () => phone.foreground() },
      { text: 'Allow', onPress: () => phone.allowExactAlarms() },
    ];
    const title = 'Allow the app to set alarms and reminders?';
    showDialog({ title, buttons, page: true }, () => {});
  },
  async schedule(reminder) {
    // Without this, scheduling an id twice would list it twice. Unknown ids pass through `cancel`
    // unnoticed.
    await reminders.cancel([reminder.id]);
    phone.reminders.push(reminder);
  },
  scheduled: async () =>
    phone.reminders.map(({ id, when }) => ('everyHours' in when ? { id, ...when } : { id })),
  async cancel(ids) {
    phone.reminders = phone.reminders.filter(({ id }) => !ids.includes(id));
  },
};
