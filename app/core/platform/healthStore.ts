import { device } from './device';

/** `basalEnergy` is HealthKit's alone, `totalEnergy` Health Connect's. */
export type HealthKind =
  'steps' | 'distance' | 'activeEnergy' | 'basalEnergy' | 'totalEnergy' | 'heartRate' | 'sleep';

export interface HealthSample {
  /** Milliseconds since the epoch. */
  start: number;
  end: number;
  /** Steps, metres, beats a minute, calories (iOS) or kilocalories (Android), stage of sleep (iOS). */
  value?: number;
  /** Android: the record's id, the package that wrote it, and whether the user typed it in. */
  id?: string;
  origin?: string;
  manual?: boolean;
}

/** The data that apps and watches have left on the phone: HealthKit, or Health Connect. */
export interface HealthStore {
  /** Asks the user. Fails with "Service not available" where Health Connect is missing. */
  ask(kinds: HealthKind[]): Promise<void>;
  /** Android: whether the app may read. iOS tells only whether it may write. */
  allows(kind: HealthKind): Promise<boolean>;
  /**
   * iOS: the whole range, newest first, without what the user typed in. Android: the first `pageSize`
   * records of an app, or of all, oldest first.
   */
  read(kind: HealthKind, from: Date, to: Date, source?: string): Promise<HealthSample[]>;
  readonly pageSize: number;
}

/**
 * Each system's library runs only where it belongs: what HealthKit's is built on is no part of the
 * Android app.
 */
const apple = (): typeof import('@kingstinct/react-native-healthkit') =>
  require('@kingstinct/react-native-healthkit');
const connect = (): typeof import('react-native-health-connect') =>
  require('react-native-health-connect');

const MINUTE = 60_000;

// Without a unit the user's own setting would decide. "Cal" would be kilocalories.
const sums = {
  steps: ['HKQuantityTypeIdentifierStepCount', 'count'],
  distance: ['HKQuantityTypeIdentifierDistanceWalkingRunning', 'm'],
  activeEnergy: ['HKQuantityTypeIdentifierActiveEnergyBurned', 'cal'],
  basalEnergy: ['HKQuantityTypeIdentifierBasalEnergyBurned', 'cal'],
} as const;
const heartRate = 'HKQuantityTypeIdentifierHeartRate';
const sleep = 'HKCategoryTypeIdentifierSleepAnalysis';

function appleType(kind: HealthKind) {
  if (kind === 'totalEnergy') throw new Error('Invalid data type');
  if (kind === 'heartRate') return heartRate;
  return kind === 'sleep' ? sleep : sums[kind][0];
}

const healthKit: HealthStore = {
  pageSize: Number.POSITIVE_INFINITY,
  async ask(kinds) {
    const types = kinds.map(appleType);
    // Whether the app may read is never told, so `allows` goes by the right to write.
    await apple().requestAuthorization({ toRead: types, toShare: types });
  },
  async allows(kind) {
    const { authorizationStatusFor, AuthorizationStatus } = apple();
    return authorizationStatusFor(appleType(kind)) === AuthorizationStatus.sharingAuthorized;
  },
  async read(kind, from, to) {
    if (from >= to || kind === 'totalEnergy') return [];
    const {
      ComparisonPredicateOperator,
      queryCategorySamples,
      queryQuantitySamples,
      queryStatisticsCollectionForQuantity,
    } = apple();
    const filter = (startDate: Date) => ({
      // Not `strictStartDate`: a walk that began before the last read would be in neither.
      date: { startDate, endDate: to },
      metadata: {
        withMetadataKey: 'HKWasUserEntered',
        operatorType: ComparisonPredicateOperator.notEqualTo,
        value: true,
      },
    });
    const all = { filter: filter(from), limit: 0, ascending: false };
    if (kind === 'heartRate') {
      const samples = await queryQuantitySamples(heartRate, { ...all, unit: 'count/min' });
      return samples.map((one) => ({
        start: +one.startDate,
        end: +one.endDate,
        value: one.quantity,
      }));
    }
    if (kind === 'sleep') {
      const samples = await queryCategorySamples(sleep, all);
      return samples.map((one) => ({ start: +one.startDate, end: +one.endDate, value: one.value }));
    }
    // Phone and watch both count a step; only the statistics take it once. Their minutes are whole
    // ones, so that a minute that is read again replaces what the server has of it.
    const [type, unit] = sums[kind];
    const start = new Date(Math.floor(+from / MINUTE) * MINUTE);
    const minutes = await queryStatisticsCollectionForQuantity(
      type,
      ['cumulativeSum'],
      start,
      { minute: 1 },
      { filter: filter(start), unit },
    );
    return minutes
      .flatMap(({ startDate, endDate, sumQuantity }): HealthSample[] =>
        startDate && endDate && sumQuantity
          ? [{ start: +startDate, end: +endDate, value: sumQuantity.quantity }]
          : [],
      )
      .filter((minute) => minute.start >= +start && minute.start < +to)
      .sort((a, b) => b.start - a.start);
  },
};

const recordTypes = {
  steps: 'Steps',
  distance: 'Distance',
  activeEnergy: 'ActiveCaloriesBurned',
  totalEnergy: 'TotalCaloriesBurned',
  heartRate: 'HeartRate',
  sleep: 'SleepSession',
} as const;

function recordType(kind: HealthKind) {
  if (kind === 'basalEnergy') throw new Error('Invalid data type');
  return recordTypes[kind];
}

/** The library's own type loses these fields when the record type is not known beforehand. */
interface Row {
  startTime: string;
  endTime: string;
  metadata?: import('react-native-health-connect').Metadata;
  count?: number;
  distance?: { inMeters: number };
  energy?: { inKilocalories: number };
  samples?: { beatsPerMinute: number }[];
}

const healthConnect: HealthStore = {
  /** The most that it gives at a time. */
  pageSize: 1000,
  async ask(kinds) {
    const { initialize, requestPermission } = connect();
    await initialize();
    await requestPermission(
      kinds.map((kind) => ({ accessType: 'read', recordType: recordType(kind) })),
    );
  },
  async allows(kind) {
    const { initialize, getGrantedPermissions } = connect();
    if (!(await initialize().catch(() => false))) return false;
    const granted = await getGrantedPermissions();
    return granted.some((permission) => permission.recordType === recordType(kind));
  },
  async read(kind, from, to, source) {
    // It refuses a range without length.
    if (from >= to) return [];
    const { initialize, readRecords, RecordingMethod } = connect();
    await initialize();
    try {
      const { records } = await readRecords(recordType(kind), {
        timeRangeFilter: {
          operator: 'between',
          startTime: from.toISOString(),
          endTime: to.toISOString(),
        },
        dataOriginFilter: source ? [source] : [],
        ascendingOrder: true,
        pageSize: this.pageSize,
      });
      return (records as Row[]).map(({ metadata, ...row }) => ({
        start: Date.parse(row.startTime),
        end: Date.parse(row.endTime),
        value:
          row.count ??
          row.distance?.inMeters ??
          row.energy?.inKilocalories ??
          row.samples?.[0]?.beatsPerMinute,
        id: metadata?.id,
        origin: metadata?.dataOrigin,
        manual: metadata?.recordingMethod === RecordingMethod.RECORDING_METHOD_MANUAL_ENTRY,
      }));
    } catch (error) {
      // Some watches write steps that end when they start. One such record fails the whole read, so
      // what lies round it is read in halves, and the minute that holds it is left out.
      if (!String(error).includes('startTime must be before endTime')) throw error;
      if (+to - +from <= MINUTE) return [];
      const middle = new Date((+from + +to) / 2);
      const first = await this.read(kind, from, middle, source);
      if (first.length >= this.pageSize) return first;
      const second = await this.read(kind, middle, to, source);
      return [...first, ...second].slice(0, this.pageSize);
    }
  },
};

export const healthStore = device.system === 'ios' ? healthKit : healthConnect;
