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

/** When somebody slept, newest first. Phone, watch and apps may each tell of the same hours. */
function sleepOf(samples: HealthSample[]): { start: number; end: number }[] {
  const periods: { start: number; end: number }[] = [];
  const pieces = samples.filter(({ value = 0 }) => ASLEEP.includes(value));
  for (const { start, end } of pieces.sort((a, b) => a.start - b.start)) {
    const last = periods.at(-1);
    if (last && start < last.end) last.end = Math.max(last.end, end);
    else periods.push({ start, end });
  }
  return periods.reverse();
}

async function readApple(type: HealthDataType, from: Date, to: Date): Promise<DeviceSample[]> {
  const source = 'AppleHealth';
  const reads = itemOf(type).ios.map((kind) => healthStore.read(kind, from, to));
  const [samples = [], more] = await Promise.all(reads);
  if (type === 'sleep') return sleepOf(samples).map((period) => ({ source, ...period }));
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
