import { MINUTE } from '../core/dates/dates';
import { openAddress } from '../core/links/openAddress';
import { device } from '../core/platform/device';
import { type HealthKind, type HealthSample, healthStore } from '../core/platform/healthStore';
import { itemOf } from './healthItems';
import type { DeviceSample, HealthDataType } from './records';

const CONNECT_STORE_PAGE =
  'market://details?id=com.google.android.apps.healthdata&url=healthconnect%3A%2F%2Fonboarding';

const isIos = () => device.system === 'ios';

/** Whether the app may read this now. */
export async function has_health_access(type: HealthDataType): Promise<boolean> {
  const { ios, android } = itemOf(type);
  if (!isIos()) return healthStore.allows(android);
  const answers = await Promise.all(ios.map((kind) => healthStore.allows(kind)));
  return answers.includes(true);
}

/**
 * Asks the user for access. Whether it was given, `has_health_access` tells: true only says that an
 * iPhone has asked.
 */
export async function show_health_permission_prompt(type: HealthDataType): Promise<boolean> {
  const { ios, android } = itemOf(type);
  if (isIos()) {
    await healthStore.ask(ios);
    return true;
  }
  try {
    await healthStore.ask([android]);
  } catch (error) {
    // The code that comes with it stands for other failures, too, where the store is no help.
    if (!(error instanceof Error && error.message === 'Service not available')) throw error;
    await openAddress(CONNECT_STORE_PAGE);
  }
  return false;
}

/** The sums of both lists by their start, newest first. */
function addUp(basal: HealthSample[], active: HealthSample[]): HealthSample[] {
  const sums = new Map(basal.map((sample) => [sample.start, sample]));
  for (const sample of active) {
    const value = (sums.get(sample.start)?.value ?? 0) + (sample.value ?? 0);
    sums.set(sample.start, { ...sample, value });
  }
  return [...sums.values()].sort((a, b) => b.start - a.start);
}

/** HealthKit's stages of sleep. The others are time in bed and awake. */
const ASLEEP = [1, 3, 4, 5];

const SLICE = 5 * MINUTE;

/**
 * How much of each five minutes somebody slept, newest first. Phone, watch and apps may all tell of the same
 * night, and some of them later: sent as it was slept, it would begin at another time then, and count twice.
 */
function sleepOf(samples: HealthSample[], from: Date, to: Date) {
  const slept = new Map<number, number>();
  let counted = 0;
  const pieces = samples.filter(({ value = 0 }) => ASLEEP.includes(value));
  for (const { start, end } of pieces.sort((a, b) => a.start - b.start)) {
    for (let time = Math.max(start, counted); time < end; time = counted) {
      const slice = Math.floor(time / SLICE) * SLICE;
      counted = Math.min(end, slice + SLICE);
      slept.set(slice, (slept.get(slice) ?? 0) + counted - time);
    }
  }
  return [...slept]
    .filter(([start]) => start >= +from && start < +to)
    .map(([start, time]) => ({ start, end: start + time }))
    .reverse();
}

async function readApple(type: HealthDataType, from: Date, to: Date): Promise<DeviceSample[]> {
  const source = 'AppleHealth';
  const reads = itemOf(type).ios.map((kind) => healthStore.read(kind, from, to));
  const [samples = [], more] = await Promise.all(reads);
  if (type === 'sleep') return sleepOf(samples, from, to).map((period) => ({ source, ...period }));
  return (more ? addUp(samples, more) : samples).map(({ start, value = 0 }) => ({
    timestamp: start,
    value,
    source,
  }));
}

/**
 * Health Connect gives a page at a time. The next begins with the last record's time, where others may
 * have begun as well, so some come twice; a page of nothing else is the end.
 */
async function readConnect(kind: HealthKind, from: Date, to: Date, source?: string) {
  const records = new Map<string | undefined, HealthSample>();
  for (let start = from; ; ) {
    const page = await healthStore.read(kind, start, to, source);
    const known = records.size;
    for (const record of page) records.set(record.id, record);
    const last = page.at(-1);
    if (!last || page.length < healthStore.pageSize || records.size === known) {
      return [...records.values()];
    }
    start = new Date(last.start);
  }
}

async function readAndroid(
  type: HealthDataType,
  from: Date,
  to: Date,
  app?: string,
): Promise<DeviceSample[]> {
  const records = await readConnect(itemOf(type).android, from, to, app);
  const isCounted = type === 'steps' || type === 'distance';
  return records.flatMap(({ start, end, value, origin: source = '', manual }): DeviceSample[] => {
    if (type === 'sleep') return [{ source, start, end }];
    // A heart rate may come without a single beat.
    if (value === undefined || (isCounted && manual)) return [];
    return [{ timestamp: start, value, source }];
  });
}

/**
 * What the phone knows of this between two times, as the server takes it. Android reads the records of
 * one app: several count the same steps.
 */
export async function get_device_data(
  type: HealthDataType,
  start: string,
  end: string,
  source?: string,
): Promise<DeviceSample[]> {
  if (isIos()) return readApple(type, new Date(start), new Date(end));
  if (!start || !end) throw new Error('Invalid date range');
  return readAndroid(type, new Date(start), new Date(end), source);
}
