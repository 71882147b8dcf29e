/*
 * Runs both halves of the health store over mocked native libraries that answer from whole
 * minutes. Each test loads the store afresh for one system, reads a range and compares the
 * samples. The minutes and the spoilt one in mockConnect must be set before the read, since its
 * mock looks at them on each call.
 */
import type { device } from './device';

const NOON = Date.parse('2024-03-10T12:00:00.000Z');
const mockAt = (minute: number) => new Date(NOON + minute * 60_000);

// The phones' own halves, over what their libraries answer.
const mockConnect = {
  minutes: [] as number[],
  /** Ends when it starts, which fails every read over it. */
  spoilt: 0,
};
jest.mock('react-native-health-connect', () => ({
  RecordingMethod: { RECORDING_METHOD_MANUAL_ENTRY: 3 },
  initialize: async () => true,
  async readRecords(
    _: string,
    options: { timeRangeFilter: Record<string, string>; pageSize: number },
  ) {
    // ISO strings of one format sort as their times do, so comparing text is enough. The end is
    // exclusive, so two halves that meet share no record.
    const { startTime = '', endTime = '' } = options.timeRangeFilter;
    const within = (minute: number) => {
      const time = mockAt(minute).toISOString();
      return time >= startTime && time < endTime;
    };
    const page = mockConnect.minutes.filter(within).slice(0, options.pageSize);
    if (within(mockConnect.spoilt)) throw new Error('startTime must be before endTime.');
    const records = page.map((minute) => ({
      startTime: mockAt(minute).toISOString(),
      endTime: mockAt(minute + 1).toISOString(),
      count: minute,
      metadata: { id: `${minute}`, dataOrigin: 'watch', recordingMethod: 2 },
    }));
    return { records };
  },
}));

const mockBuckets = [mockAt(-1), mockAt(0), mockAt(1), mockAt(2)];
jest.mock('@kingstinct/react-native-healthkit', () => ({
  ComparisonPredicateOperator: { notEqualTo: 5 },
  queryStatisticsCollectionForQuantity: async () =>
    mockBuckets.map((startDate, i) => ({
      startDate,
      endDate: new Date(+startDate + 60_000),
      sumQuantity: i === 2 ? undefined : { unit: 'count', quantity: i * 10 },
    })),
}));

/**
 * The store is chosen when its module loads, so the system is set on the fresh device before
 * healthStore is required.
 */
function storeOn(system: 'android' | 'ios') {
  jest.resetModules();
  const { device: fresh }: { device: typeof device } = require('./device');
  fresh.system = system;
  const { healthStore }: typeof import('./healthStore') = require('./healthStore.ts');
  return healthStore;
}

test('one spoilt record in Health Connect costs its own minute, and nothing round it', async () => {
  mockConnect.minutes = Array.from({ length: 90 }, (_, i) => i);
  mockConnect.spoilt = 41;
  // The halving ends at about minutes 40.78 to 41.48, a range shorter than a minute that holds
  // only the start of 41. Records 40 and 42 come from the ranges beside it.
  const records = await storeOn('android').read('steps', mockAt(0), mockAt(90), 'watch');
  const missing = mockConnect.minutes.filter((m) => !records.some(({ id }) => id === `${m}`));
  expect(missing).toContain(41);
  expect(missing.length).toBeLessThanOrEqual(2);
  expect(records[0]).toEqual({
    start: +mockAt(0),
    end: +mockAt(1),
    value: 0,
    id: '0',
    origin: 'watch',
    manual: false,
  });
});

test('HealthKit’s minutes come newest first, without those outside the range or empty', async () => {
  // The start, 12:00:20, is rounded down to 12:00, which keeps minute 0. The bucket before it has
  // a sum of 0 and is dropped by the range; the one at minute 1 is dropped for its missing sum.
  const minutes = await storeOn('ios').read('steps', new Date(+mockAt(0) + 20_000), mockAt(3));
  expect(minutes).toEqual([
    { start: +mockAt(2), end: +mockAt(3), value: 30 },
    { start: +mockAt(0), end: +mockAt(1), value: 10 },
  ]);
});
