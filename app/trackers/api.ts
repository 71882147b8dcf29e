import { call, post } from '../core/http/call';
import { path } from '../core/http/path';
import type { TRACKER_IDS } from '../core/store/records';

/** A day's sum. Sleep is counted in minutes. */
export interface DayTotal {
  /** An ISO text that names the day. */
  date: string;
  total: number;
  value?: number;
}

export interface TrackerAggregate {
  /** In date order, the newest last. */
  records: DayTotal[];
  last_updated?: string | null;
}

export interface WeightData {
  records: { date: string; value: number }[];
  last_updated?: string | null;
}

/** One sleep of a day, in UTC. */
export interface SleepPeriod {
  id: number;
  start: string;
  end: string;
}

export interface BloodPressureReadings {
  systolic: number;
  diastolic: number;
}
export interface BloodPressureData {
  records: (BloodPressureReadings & { date: string })[];
  last_updated?: { date: string } | null;
}

/** In mmol/L; what was not measured is missing. */
export interface GlucoseReadings {
  before_meal?: number | null;
  after_meal?: number | null;
  fasting?: number | null;
}
export interface GlucoseData {
  records: (GlucoseReadings & { date: string })[];
  last_updated?: { date: string } | null;
}

export type ReminderType = 'hourly' | 'times' | 'daily' | 'weekly';
export interface TrackerReminder {
  is_enabled?: boolean;
  type?: ReminderType | null;
  /** A number of hours or of times a day, an instant, or the name of a weekday. */
  value?: number | string | null;
}

type Tracker = (typeof TRACKER_IDS)[keyof typeof TRACKER_IDS];

/**
 * An instant as the server wants it: in UTC with milliseconds. Each entry carries the day that the
 * user had chosen.
 */
type Instant = string;

export const trackerKeys = {
  /** What a tracker's chart and its figure of the day show. */
  data: (tracker: Tracker, day: string) => ['trackerData', tracker, day],
  /** Everything of one tracker's data. */
  allData: (tracker: Tracker) => ['trackerData', tracker],
  sleeps: (day: string) => ['trackerPeriodData', day],
  target: (tracker: Tracker, day: string) => ['trackerTargetData', day, tracker],
  reminder: (tracker: Tracker) => ['trackerReminder', tracker],
};

// The server knows these trackers by this name, whatever the phone.
const device = 'abc';

const failure = 'Something Went wrong';
const filled = <Data extends { records: unknown[] }>(answer: Partial<Data> | null): Data =>
  ({ ...answer, records: answer?.records ?? [] }) as Data;

/** The sums of the days between two instants: water and sleep. */
export const getTrackerTotals = async (trackerID: Tracker, start: Instant, end: Instant) =>
  filled<TrackerAggregate>(
    await post(
      '/user/tracker/aggregate-data',
      { trackerID, start, end, aggregate_by: 'day', device },
      failure,
    ),
  );

/** The entries themselves: weight. */
export const getTrackerData = async (trackerID: Tracker, start: Instant, end: Instant) =>
  filled<WeightData>(
    await post(
      '/user/tracker/data',
      { trackerID, start, end, aggregate_by: 'day', device },
      failure,
    ),
  );

export interface NewEntry {
  trackerId: Tracker;
  /** Glasses added (or taken away) since the last entry, or kilograms. */
  newValue?: number;
  /** Of an entry that spans time. */
  start?: Instant;
  end?: Instant;
  /** The day it is booked on. */
  createdAt: Instant;
}
export const addTrackerData = ({ trackerId, newValue, start, end, createdAt }: NewEntry) =>
  post(path`/user/tracker/${trackerId}/entry`, { value: newValue, start, end, createdAt, device });

export const getTrackerPeriodData = async (
  trackerID: Tracker,
  createdAt: Instant,
): Promise<SleepPeriod[]> =>
  filled<{ records: SleepPeriod[] }>(
    await post('/user/tracker/period-data', { trackerID, createdAt, device }),
  ).records;

export const deleteTrackerEntry = (trackerId: Tracker, entryId: number) =>
  call(path`/user/tracker/${trackerId}/delete-entry/${entryId}`, { method: 'DELETE' });

export const addDiabetesReadings = (readings: GlucoseReadings, createdAt: Instant) =>
  post('/user/tracker/diabetes-entry', { ...readings, createdAt });

export const getDiabetesData = async (start: Instant, end: Instant) =>
  filled<GlucoseData>(await post('/user/tracker/diabetes-data', { start, end }));

export const addBloodPressureData = (readings: BloodPressureReadings, createdAt: Instant) =>
  post('/user/tracker/blood-pressure-entry', { ...readings, createdAt });

export const getBloodPressureData = async (start: Instant, end: Instant) =>
  filled<BloodPressureData>(await post('/user/tracker/blood-pressure-data', { start, end }));

export interface NewTarget {
  trackerId: Tracker;
  newTarget?: number;
  /** Sleep has a time to go to bed and one to get up. */
  targetStart?: Instant;
  targetEnd?: Instant;
  createdAt?: Instant;
}
export const addTrackerTarget = (target: NewTarget) =>
  post(path`/user/tracker/target/${target.trackerId}/entry`, {
    start: target.targetStart,
    end: target.targetEnd,
    value: target.newTarget,
    createdAt: target.createdAt,
    device,
  });

/** Glasses, kilograms or minutes; nothing when the user has set none. */
export const getTrackerTarget = async (trackerID: Tracker, createdAt: Instant) =>
  (
    await post<{ target?: number | null } | null>('/user/tracker/target/data', {
      trackerID,
      createdAt,
    })
  )?.target || undefined;

export const getTrackerReminder = async (trackerId: Tracker): Promise<TrackerReminder> =>
  (await call<TrackerReminder | null>(path`/user/reminder/tracker/${trackerId}`)) ?? {};

interface ReminderChoice {
  tracker_id: Tracker;
  /** Without a kind the reminder is turned off. */
  type?: ReminderType;
  value?: number | string;
}
/** The first choice of a reminder. */
export const setTrackerReminder = (choice: ReminderChoice) =>
  post('/user/reminder/tracker', choice);
/** Each choice after it. */
export const updateTrackerReminder = (choice: ReminderChoice) =>
  call('/user/reminder/tracker', { method: 'PUT', body: choice });
