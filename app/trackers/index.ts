export { addEntry, getTrackerAggregateData, LISTENING } from './entryApi';

/** Sets the reminders that the server holds, where this phone has not yet. Loads only once the app runs. */
export function followReminders(): Promise<void> {
  const { followAll } =
    require('./reminder/readReminder') as typeof import('./reminder/readReminder');
  return followAll();
}
