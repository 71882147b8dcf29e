/*
 * Answers health reads in the browser from the records of a simulated phone, in the manner of
 * HealthKit or Health Connect, whichever the system calls for at load. Both take a sorted range
 * from within, whose end is exclusive. The HealthKit side drops what was typed in and gives the
 * newest first; the other keeps it, oldest first, and cuts at the page size. Permissions are
 * shared through phone.health: ask adds them, allows and read look them up.
 */
import { device } from './device';
import type { HealthKind, HealthSample, HealthStore } from './healthStore';
import { phone } from './phone.web';

const MINUTE = 60_000;

/** The records in the range, oldest first. */
const within = (kind: HealthKind, from: Date, to: Date) =>
  phone.health.records
    .filter((one) => one.kind === kind && one.start >= +from && one.start < +to)
    .sort((a, b) => a.start - b.start);

/** As HealthKit's statistics: what several apps have counted in the same minute counts once. */
function minutesOf(kind: HealthKind, from: Date, to: Date): HealthSample[] {
  const byMinute = new Map<number, Map<string, number>>();
  const start = new Date(Math.floor(+from / MINUTE) * MINUTE);
  // Health Connect's side hands the same values out as kilocalories, so HealthKit's calories need
  // the factor: 2 becomes 2000.
  const unit = kind.endsWith('Energy') ? 1000 : 1;
  for (const one of within(kind, start, to)) {
    if (one.manual) continue;
    const minute = Math.floor(one.start / MINUTE) * MINUTE;
    const counts = byMinute.get(minute) ?? new Map<string, number>();
    // Sums are kept apart by origin: 30 and 20 from a phone and 45 from a watch give 50 and 45,
    // and the larger, 50, becomes the minute's value.
    counts.set(one.origin, (counts.get(one.origin) ?? 0) + (one.value ?? 0) * unit);
    byMinute.set(minute, counts);
  }
  // A Map keeps the order of insertion, here oldest first, so reversing it puts the newest first.
  return [...byMinute]
    .map(([at, counts]) => ({ start: at, end: at + MINUTE, value: Math.max(...counts.values()) }))
    .reverse();
}

const ASLEEP = 3;
const IN_BED = 0;

const healthKit: HealthStore = {
  pageSize: Number.POSITIVE_INFINITY,
  async ask(kinds) {
    if (!phone.health.refuses) phone.health.allowed.push(...kinds);
  },
  allows: async (kind) => phone.health.allowed.includes(kind),
  async read(kind, from, to) {
    // Without permission it gives nothing, and no reason.
    if (from >= to || !phone.health.allowed.includes(kind)) return [];
    if (kind !== 'heartRate' && kind !== 'sleep') return minutesOf(kind, from, to);
    const records = within(kind, from, to).filter(({ manual }) => !manual);
    if (kind === 'heartRate') return records.reverse();
    // Each record yields two samples over the same span, one for each value.
    return records
      .reverse()
      .flatMap(({ start, end }) => [IN_BED, ASLEEP].map((value) => ({ start, end, value })));
  },
};

/** What Health Connect says where it is missing. */
function meetService() {
  if (!phone.health.isInstalled) throw new Error('Service not available');
}

const healthConnect: HealthStore = {
  get pageSize() {
    // Looked up on each access, so a page size changed later holds at once.
    return phone.health.pageSize;
  },
  async ask(kinds) {
    meetService();
    if (!phone.health.refuses) phone.health.allowed.push(...kinds);
  },
  allows: async (kind) => phone.health.isInstalled && phone.health.allowed.includes(kind),
  async read(kind, from, to, source) {
    if (from >= to) return [];
    meetService();
    if (!phone.health.allowed.includes(kind)) {
      throw new Error(`The app has no permission to read ${kind}`);
    }
    return within(kind, from, to)
      .filter(({ origin }) => !source || origin === source)
      .slice(0, phone.health.pageSize);
  },
};

export const healthStore = device.system === 'ios' ? healthKit : healthConnect;
