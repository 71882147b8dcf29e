/*
 * Checks, against a mocked server, that a daily reminder keeps its local time across time zones
 * and that reminders return after signing out.
 */
import { moveTo } from '../../../jest/timeZone';
import { phone } from '../../core/platform/phone.web';
import { endSession } from '../../core/session/endSession';
import { getTrackerReminder } from '../api';
import type { TrackerReminder } from '../records';
import { storedChoice } from './choice';
import { followAll, readReminder } from './readReminder';

jest.mock('../api');

const get = jest.mocked(getTrackerReminder);
const daily = (value: string): TrackerReminder => ({ is_enabled: true, type: 'daily', value });
/**
 * Reads the water reminder as the screen would, giving hours and minutes on the current clock.
 */
const shown = async () => {
  const choice = storedChoice(await readReminder('water'));
  return choice?.type === 'daily' && [choice.value.getHours(), choice.value.getMinutes()];
};

test('a reminder keeps its time of day when its user travels, until it is set anew', async () => {
  moveTo('Europe/Berlin');
  get.mockResolvedValue(daily('2027-01-01T20:30:00.000Z'));
  // In January Berlin is an hour ahead of UTC, so 20:30 becomes 21:30.
  expect(await shown()).toEqual([21, 30]);
  moveTo('America/New_York');
  expect(await shown()).toEqual([21, 30]);
  // A new instant no longer matches the remembered one, so it is read afresh: 13:15 UTC is 8:15 in
  // New York.
  get.mockResolvedValue(daily('2027-01-02T13:15:00.000Z'));
  expect(await shown()).toEqual([8, 15]);
});

test('who signs in again is reminded again, and only what failed is asked for again', async () => {
  const [water, sleep] = [1, 4];
  get.mockImplementation(async (tracker) => {
    if (tracker === water) throw new Error('Something went wrong');
    return tracker === sleep
      ? { is_enabled: true, type: 'hourly', value: 5 }
      : { is_enabled: false };
  });
  phone.permissions.notifications = 'authorized';
  await endSession();
  await followAll();
  // Reading does not wait for the phone to take the reminder over, so that gets a turn to finish.
  await new Promise((resolve) => setTimeout(resolve));
  expect(phone.reminders.map(({ id }) => id)).toEqual(['sleep_004']);
  get.mockClear();
  await followAll();
  // Answered trackers left an entry in storage, even those turned off; water threw before it
  // could.
  expect(get.mock.calls).toEqual([[water]]);
});
