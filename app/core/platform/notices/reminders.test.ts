// The phone's half, which tests otherwise leave to the browser's.
const { reminders }: typeof import('./reminders') = require('./reminders.ts');

/**
 * The `require` above runs the mock's factory before this constant is set, so the factory may
 * touch it only inside a function that is called later.
 */
const mockSchedule = jest.fn();
jest.mock('expo-notifications', () => ({
  SchedulableTriggerInputTypes: { DAILY: 'daily', TIME_INTERVAL: 'timeInterval', WEEKLY: 'weekly' },
  scheduleNotificationAsync: (request: object) => mockSchedule(request),
}));

/**
 * January 3, 2027 is a Sunday: `getDay()` gives 0, and the weekly trigger must say 1. Three hours
 * become 3 * 3600 = 10,800 seconds.
 */
const sundayAtTen = new Date(2027, 0, 3, 10, 30);

test.each([
  [{ everyHours: 3 }, { type: 'timeInterval', seconds: 10_800, repeats: true }],
  [
    { first: sundayAtTen, every: 'day' },
    { type: 'daily', hour: 10, minute: 30 },
  ],
  [
    { first: sundayAtTen, every: 'week' },
    { type: 'weekly', weekday: 1, hour: 10, minute: 30 },
  ],
] as const)('the phone is told to repeat %j', async (when, trigger) => {
  await reminders.schedule({ id: 'a', title: 'Water', body: '', channelId: 'default', when });
  expect(mockSchedule.mock.lastCall?.[0].trigger).toEqual({ ...trigger, channelId: 'default' });
});
