import { Day } from '../../jest/badNetwork';
import { DAY, HOUR } from '../core/dates/dates';
import { phone } from '../core/platform/phone.web';
import { HealthDataServices } from './api';
import * as deviceData from './deviceData';
import type { DeviceSample, HealthDataType, HealthSyncInfo } from './records';
import { newestOf, resend_device_data, send_device_data } from './sendDeviceData';

const read = jest.spyOn(deviceData, 'get_device_data');
const push = jest.spyOn(HealthDataServices, 'push_data');
beforeEach(() => {
  jest.clearAllMocks();
  push.mockResolvedValue();
});
afterEach(() => jest.useRealTimers());

const always = () => true;
const sample = { timestamp: 1, value: 20, source: 'watch' };
/** In August 2024, here. */
const at = (day: number, hour = 0, minute = 0) => new Date(2024, 7, day, hour, minute);

test.each<[HealthDataType, Date, Date, Date]>([
  // One record a day begins at midnight, and its count goes up.
  ['steps', at(6, 9, 30), at(8, 7), at(6)],
  // Somebody has looked at the app before they fell asleep.
  ['sleep', at(7, 0, 30), at(7, 8), at(6, 12)],
])('%s from %s to %s go in one request, from %s on', async (type, start, end, from) => {
  read.mockResolvedValueOnce([sample]);
  const range = { start: start.toISOString(), end: end.toISOString() };
  await send_device_data(type, range, always);
  expect(push.mock.calls).toEqual([[type, [sample], from.toISOString(), range.end]]);
});

test('what was read of one user is not sent for the next', async () => {
  let isSignedIn = true;
  read.mockImplementationOnce(async () => {
    isSignedIn = false;
    return [sample];
  });
  const range = { start: at(6).toISOString(), end: at(8).toISOString() };
  await send_device_data('steps', range, () => isSignedIn);
  expect(push).not.toHaveBeenCalled();
});

// Some weeks with a watch that hands over its steps hours later, and connections that break. The server
// knows when it was updated last, and what is sent again by its start.
test.each([1, 2, 3, 4])('in the end all steps have arrived (%i)', async (seed) => {
  const { dice } = new Day(seed);
  jest.useFakeTimers({ now: at(1, 8) });
  phone.health.allowed = ['steps'];
  phone.health.records = [];
  const info: HealthSyncInfo = {
    status: 'syncing',
    is_current_device: true,
    device_id: '',
    device: '',
    tracker_app: { id: 1, name: 'Watch', bundle_id: 'watch' },
  };
  jest.spyOn(HealthDataServices, 'get_info').mockImplementation(async () => ({ ...info }));
  const arrived = new Map<number, DeviceSample>();
  let isCalm = false;
  push.mockImplementation(async (_, samples) => {
    const fate = isCalm ? 'answered' : dice.of(['answered', 'lost', 'broken', 'broken']);
    if (fate !== 'broken') {
      for (const one of samples) arrived.set('start' in one ? one.start : one.timestamp, one);
      info.last_updated = new Date().toISOString();
    }
    if (fate !== 'answered') throw new Error('Unable to reach services');
  });

  const onWatch: typeof phone.health.records = [];
  const walk = (start: number) => {
    const end = start + HOUR / 2;
    onWatch.push({ id: `${start}`, kind: 'steps', start, end, value: 100, origin: 'watch' });
  };
  for (let hour = 20 * 24; hour > 0; hour -= 1) walk(Date.now() - hour * HOUR);
  for (let hour = 0; hour < 40 * 24; hour += 1) {
    jest.setSystemTime(Date.now() + HOUR);
    walk(Date.now() - HOUR);
    // Sometimes it is not near the phone for a weekend.
    const isNear = dice.chance(0.03) || onWatch.length > 60;
    if (isNear) phone.health.records.push(...onWatch.splice(0));
    // Its user looks now and then, and not at all for a week.
    const isAway = hour > 15 * 24 && hour < 22 * 24;
    if (isAway || !dice.chance(0.1)) continue;
    const old = Date.now() - dice.below(20) * DAY;
    const days = { start: new Date(old - DAY).toISOString(), end: new Date(old).toISOString() };
    const sending = dice.chance(0.2)
      ? resend_device_data('steps', days, always)
      : send_device_data('steps', newestOf(info), always);
    await sending.catch(() => {});
  }
  isCalm = true;
  await send_device_data('steps', newestOf(info), always);
  expect(arrived.size).toBe(phone.health.records.length);
});
