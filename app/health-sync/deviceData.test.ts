/*
 * Checks get_device_data from end to end against the fake phone of phone.web, once as Android and
 * once as an iPhone. phoneOn loads the app's modules afresh, fills the fake store and gives back a
 * reader for the first hour after NOON, so that no state passes from one case to the next. The
 * Android cases cover paging and filtering, the iPhone cases the summing of two kinds of energy
 * and the slicing of sleep.
 */
import type { StoredRecord } from '../core/platform/healthRecords.web';
import type { HealthKind } from '../core/platform/healthStore';
import type { HealthDataType } from './records';

const NOON = Date.parse('2024-03-10T12:00:00.000Z');
/**
 * Milliseconds, as the samples carry them: at(2) is 12:02 UTC.
 */
const at = (minute: number) => NOON + minute * 60_000;

/** A fresh app on a phone of this system that may read everything. */
function phoneOn(system: 'android' | 'ios', records: Partial<StoredRecord>[], pageSize = 1000) {
  // This must come before the requires below. They then share one new registry, so the device and
  // phone changed here are the very objects that deviceData works with.
  jest.resetModules();
  const { device }: typeof import('../core/platform/device') = require('../core/platform/device');
  device.system = system;
  const {
    phone,
  }: typeof import('../core/platform/phone.web') = require('../core/platform/phone.web');
  const { get_device_data }: typeof import('./deviceData') = require('./deviceData');
  const kinds: HealthKind[] = ['steps', 'activeEnergy', 'basalEnergy', 'heartRate', 'sleep'];
  phone.health.allowed = kinds;
  phone.health.pageSize = pageSize;
  // A record gets its index as id, minute and value unless it says otherwise, and ends where it
  // starts. The spread comes after the defaults, so an explicit `value: undefined` stays undefined
  // and can stand for a record without a reading.
  phone.health.records = records.map((record, i) => {
    const { start = at(i) } = record;
    return { id: `${i}`, kind: 'steps', end: start, value: i, origin: 'watch', ...record, start };
  });
  return (type: HealthDataType, source?: string) =>
    get_device_data(type, new Date(at(0)).toISOString(), new Date(at(60)).toISOString(), source);
}

/**
 * A sample without a value, such as a period of sleep, stays whole, so a comparison with numbers
 * fails and shows it.
 */
const valuesOf = (samples: object[]) => samples.map((one) => ('value' in one ? one.value : one));

// With pages of four, minutes 0, 1, 2, 2 come first. The next page starts at minute 2 again and
// brings 2, 2, 2, 3, of which two are new; the last starts at 3, is short and ends the loop with
// seven. In the third case the second page adds one record and the third adds none, which ends the
// loop at four.
test.each([
  ['records of one minute lie on both sides of a border', [0, 1, 2, 2, 2, 3, 4], 4, 7],
  ['the last page is full', [0, 1, 2, 3, 4], 3, 5],
  ['a page holds a single minute', [0, 1, 1, 1, 1], 3, 4],
])('Android’s records are read once each: %s', async (_, minutes, pageSize, count) => {
  const records = minutes.map((minute) => ({ start: at(minute) }));
  const read = phoneOn('android', records, pageSize);
  // Values are indexes here, so this proves the order and the absence of doubles as well as the
  // count.
  expect(valuesOf(await read('steps'))).toEqual(minutes.map((_, i) => i).slice(0, count));
});

test('Android gives one app’s records, without counts that were typed in', async () => {
  const read = phoneOn('android', [
    { value: 40 },
    { value: 50, origin: 'phone' },
    { value: 60, manual: true },
    { kind: 'activeEnergy', value: 7, manual: true },
    { kind: 'heartRate', value: undefined },
    { kind: 'heartRate', value: 71 },
    { kind: 'sleep', end: at(50), value: undefined },
  ]);
  expect(await read('steps', 'watch')).toEqual([{ timestamp: at(0), value: 40, source: 'watch' }]);
  // The typed-in energy stays: only steps and distance drop manual records.
  expect(valuesOf(await read('active_calories', 'watch'))).toEqual([7]);
  expect(valuesOf(await read('heart_rate', 'watch'))).toEqual([71]);
  expect(await read('sleep', 'watch')).toEqual([{ source: 'watch', start: at(6), end: at(50) }]);
});

// Minutes are matched by their start: minute 1 has both kinds, 0.04 + 0.005, and comes out as 45,
// while minutes 0, 2 and 3 have one kind and keep its value.
test('an iPhone adds up rest and movement, newest first', async () => {
  const read = phoneOn('ios', [
    { kind: 'basalEnergy', start: at(0), value: 0.03 },
    { kind: 'basalEnergy', start: at(1), value: 0.04 },
    { kind: 'basalEnergy', start: at(3), value: 0.05 },
    { kind: 'activeEnergy', start: at(1), value: 0.005 },
    { kind: 'activeEnergy', start: at(2), value: 0.002 },
  ]);
  const source = 'AppleHealth';
  expect(await read('total_calories')).toEqual([
    { timestamp: at(3), value: 50, source },
    { timestamp: at(2), value: 2, source },
    { timestamp: at(1), value: 45, source },
    { timestamp: at(0), value: 30, source },
  ]);
});

test('a nap of which the watch tells more, and later than the phone, counts once', async () => {
  const asleep = (from: number, to: number) =>
    ({ kind: 'sleep', start: at(from), end: at(to) }) as const;
  const byPhone = asleep(12, 43);
  // Keyed by start, so a later reading replaces an earlier one of the same start instead of adding
  // to it.
  const arrived = new Map<number, number>();
  for (const told of [[byPhone], [byPhone, asleep(4, 30), asleep(30, 46)]]) {
    for (const one of await phoneOn('ios', told)('sleep')) {
      if ('start' in one) arrived.set(one.start, one.end - one.start);
    }
  }
  // The second reading covers minutes 4 to 46 without a gap. Slice 0 holds one minute, the eight
  // slices from 5 to 40 hold five each and slice 45 holds one: 42 minutes, although the two
  // sources overlap.
  expect([...arrived.values()].reduce((sum, time) => sum + time, 0)).toBe(at(46) - at(4));
});
