/*
 * Drives `ring` and `follow` against the fake phone and compares what `phone.reminders` and
 * `phone.alerts` hold afterwards. Before each test the clock and the phone are set back, but the
 * maps inside ringing.ts are not, so what a tracker was last told, or is still waiting for,
 * carries over into the tests below. Timers are faked, so anything that waits goes on only when a
 * test advances the clock.
 */
import { type Reminder, reminders } from '../../core/platform/notices/reminders';
import { phone } from '../../core/platform/phone.web';
import { endSession } from '../../core/session/endSession';
import type { TrackerReminder } from '../records';
import type { Choice } from './choice';
import { follow, ring } from './ringing';

// A Friday.
const now = new Date(2027, 0, 1, 14, 30, 20);
// The faked clock also drives `performance.now()`, which ringing.ts compares to tell whether a
// choice or the server's answer is newer.
beforeEach(() => {
  jest.useFakeTimers({ now });
  phone.reminders = [];
  phone.alerts = [];
  phone.exactAlarms = true;
  phone.permissions.notifications = 'authorized';
});

/**
 * Month 0 is January, so `at(2, 10)` is Saturday, 2 January 2027, 10:00.
 */
const at = (date: number, hours: number, minutes = 0) => new Date(2027, 0, date, hours, minutes);
/**
 * The odd date and the 45 seconds must leave no trace: `daily(14, 31)` is expected to ring first
 * on 1 January at 14:31:00, so only hours and minutes count.
 */
const daily = (hours: number, minutes: number): Choice => ({
  type: 'daily',
  value: new Date(2026, 6, 1, hours, minutes, 45),
});
/**
 * Reads the phone anew at each call, so it shows the state at that moment, in the phone's own
 * order.
 */
const set = () => phone.reminders.map(({ id, when }) => [id, when]);

/**
 * The expected times follow from now, Friday 14:30:20. Of 10:00, 14:00 and 18:00 only the last is
 * still to come, so the first two start on the 2nd. A daily 14:30 is 20 seconds past and moves to
 * tomorrow, while 14:31 still rings today. Weekly reminders ring at 10:00, which is over this
 * Friday, so the next is the 8th. Several times a day get the index appended to the id:
 * `water_001` becomes `water_0010`, `water_0011` and so on.
 */
const kinds: [string, Choice, [string, Reminder['when']][]][] = [
  ['every 3 hours', { type: 'hourly', value: 3 }, [['water_001', { everyHours: 3 }]]],
  [
    'three times a day, those past from tomorrow on',
    { type: 'times', value: 3 },
    [
      ['water_0010', { first: at(2, 10), every: 'day' }],
      ['water_0011', { first: at(2, 14), every: 'day' }],
      ['water_0012', { first: at(1, 18), every: 'day' }],
    ],
  ],
  [
    'at a time still to come',
    daily(14, 31),
    [['water_001', { first: at(1, 14, 31), every: 'day' }]],
  ],
  ['at a time just past', daily(14, 30), [['water_001', { first: at(2, 14, 30), every: 'day' }]]],
  [
    'on the weekday of today, in a week',
    { type: 'weekly', value: 'Friday' },
    [['water_001', { first: at(8, 10), every: 'week' }]],
  ],
  [
    'on another weekday',
    { type: 'weekly', value: 'Sunday' },
    [['water_001', { first: at(3, 10), every: 'week' }]],
  ],
];
test.each(kinds)('%s', async (_, choice, expected) => {
  await ring('water', choice);
  expect(set()).toEqual(expected);
});

// Five-hourly sleep is one reminder and water seven times a day is seven, hence 8. The seven ids
// all begin with `water_001`, and by that prefix the next choice finds and cancels them without
// touching `sleep_004`.
test('a new kind silences the old one, off silences all, and other trackers go on', async () => {
  await ring('sleep', { type: 'hourly', value: 5 });
  await ring('water', { type: 'times', value: 7 });
  expect(set()).toHaveLength(8);
  await ring('water', daily(9, 0));
  expect(set().map(([id]) => id)).toEqual(['sleep_004', 'water_001']);
  await ring('water', null);
  expect(set().map(([id]) => id)).toEqual(['sleep_004']);
});

test('of quick changes only the last one stays', async () => {
  const { schedule } = reminders;
  // The phone is slow to set the first.
  jest.spyOn(reminders, 'schedule').mockImplementationOnce(async (reminder) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await schedule(reminder);
  });
  const runs = [ring('water', { type: 'times', value: 2 })];
  // Lets the first run get under way before the later choices arrive.
  await jest.advanceTimersByTimeAsync(0);
  // `ring` notes the choice before it returns, so by the time the slow run ends, null has already
  // replaced Monday, and the run that follows turns everything off.
  runs.push(ring('water', { type: 'weekly', value: 'Monday' }), ring('water', null));
  // The clock has to move before the runs are awaited: the 500 ms pass only when advanced, and
  // awaiting first would hang.
  await jest.advanceTimersByTimeAsync(1000);
  await Promise.all(runs);
  expect(set()).toEqual([]);
});

// The number is how many alerts show right after `ring`. Denied notifications are explained at
// once; for exact alarms the settings are opened first, and the alert comes only if the user
// returns without having allowed them.
test.each([
  ['notifications', () => (phone.permissions.notifications = 'denied'), 1],
  ['exact alarms', () => (phone.exactAlarms = false), 0],
])('without %s the choice is kept until they are allowed', async (_, forbid, alerts) => {
  forbid();
  await ring('weight', { type: 'hourly', value: 8 });
  expect(phone.reminders).toEqual([]);
  expect(phone.alerts).toHaveLength(alerts);
  // Back without having allowed it: told once what to do.
  for (const _time of [1, 2]) {
    phone.background();
    phone.foreground();
    await jest.advanceTimersByTimeAsync(0);
  }
  // Arrays must match in length here, so this also proves that the second return brought no second
  // alert.
  expect(phone.alerts).toMatchObject([{ title: 'Permission Denied' }]);
  expect(phone.reminders).toEqual([]);

  phone.background();
  phone.permissions.notifications = 'authorized';
  phone.allowExactAlarms();
  await jest.advanceTimersByTimeAsync(0);
  expect(set()).toEqual([['weight_005', { everyHours: 8 }]]);
});

test('who has allowed notifications hears that alarms are missing, too', async () => {
  phone.permissions.notifications = 'denied';
  phone.exactAlarms = false;
  await ring('water', { type: 'hourly', value: 2 });
  phone.background();
  phone.permissions.notifications = 'authorized';
  phone.foreground();
  await jest.advanceTimersByTimeAsync(0);
  // Takes the word after "Allow" from each alert, which also checks their order.
  expect(phone.alerts.map(({ text }) => text?.match(/^Allow (\w+)/)?.[1])).toEqual([
    'notifications',
    'alarms',
  ]);
  // Takes water off the waiting list. Otherwise the next return to the app with everything
  // allowed, in a later test, would set `water_001` there.
  await ring('water', null);
});

test('the phone takes over what the server holds, but for what was chosen here since', async () => {
  const stored = { is_enabled: true, type: 'times', value: '1' } as const;
  const ringing = [['blood_pressure_0020', { first: at(2, 10), every: 'day' }]];
  await follow('bloodPressure', stored, performance.now());
  expect(set()).toEqual(ringing);

  let save = () => {};
  const saved = new Promise<void>((resolve) => {
    save = resolve;
  });
  // While `saved` is pending, the choice counts as newer than any answer of the server, so the
  // stored reminder is passed over.
  await ring('bloodPressure', null, saved);
  await follow('bloodPressure', stored, performance.now());
  expect(set()).toEqual([]);
  const asked = performance.now();
  // This one millisecond puts the saving after `asked`. With equal times the answer would count as
  // new enough and the reminder would ring again.
  jest.advanceTimersByTime(1);
  save();
  await saved;
  await follow('bloodPressure', stored, asked);
  expect(set()).toEqual([]);

  // Turned on again on another phone, and off.
  await follow('bloodPressure', stored, performance.now());
  expect(set()).toEqual(ringing);
  await follow('bloodPressure', { is_enabled: false }, performance.now());
  expect(set()).toEqual([]);
});

test('what was changed on another phone takes the place of what rings here', async () => {
  const hours = (value: number) => ({ is_enabled: true, type: 'hourly', value }) as const;
  /** The app starts anew, and the user comes to the tracker. */
  const startAnew = async (stored: TrackerReminder) => {
    // Ending the session clears the remembered choices. The reminders are put back afterwards, as
    // they outlive a restart of the app.
    const kept = phone.reminders;
    const ended = endSession();
    await jest.advanceTimersByTimeAsync(10_000);
    await ended;
    phone.reminders = kept;
    await follow('diabetes', stored, performance.now());
    return phone.reminders;
  };
  await ring('diabetes', { type: 'times', value: 3 });
  phone.exactAlarms = false;
  await startAnew(hours(2));
  // Without exact alarms the new choice waits, and the old three are cancelled only once it can be
  // set.
  expect(set()).toHaveLength(3);
  phone.background();
  phone.allowExactAlarms();
  await jest.advanceTimersByTimeAsync(0);
  // Kept to compare by identity: the same object later shows that the reminder was left alone, not
  // cancelled and set again with equal values.
  const [first] = phone.reminders;
  expect(set()).toEqual([['diabetes_003', { everyHours: 2 }]]);
  // Unchanged, the two hours go on as they are.
  expect((await startAnew(hours(2)))[0]).toBe(first);
  await startAnew(hours(4));
  expect(set()).toEqual([['diabetes_003', { everyHours: 4 }]]);
  expect(await startAnew({ is_enabled: false })).toEqual([]);
});
