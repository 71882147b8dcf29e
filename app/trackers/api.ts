import type { Day } from '../core/dates/day';
import { ask, call, post } from '../core/http/call';
import { path } from '../core/http/path';
import type { TRACKER_IDS } from '../core/store/records';
import { bookedAt, chartSpan, type Instant } from './days';
import {
  type BloodPressureData,
  type BloodPressureReadings,
  bloodPressureData,
  type GlucoseData,
  type GlucoseReadings,
  glucoseData,
  type ReminderType,
  type SleepPeriod,
  sleepPeriods,
  type TrackerAggregate,
  type TrackerReminder,
  trackerAggregate,
  trackerReminder,
  trackerTarget,
  type WeightData,
  weightData,
} from './records';

export type Tracker = (typeof TRACKER_IDS)[keyof typeof TRACKER_IDS];

export const trackerKeys = {
  /** What a tracker's chart and its figure of the day show. */
  data: (tracker: Tracker, day: Day) => ['trackerData', tracker, day],
  /** Everything of one tracker's data. */
  allData: (tracker: Tracker) => ['trackerData', tracker],
  sleeps: (day: Day) => [...trackerKeys.allSleeps, day],
  allSleeps: ['trackerPeriodData'],
  allTargets: ['trackerTargetData'],
  target: (tracker: Tracker, day: Day) => [...trackerKeys.allTargets, day, tracker],
  reminder: (tracker: Tracker) => ['trackerReminder', tracker],
};

// The server knows these trackers by this name, whatever the phone.
const device = 'abc';

const failure = 'Something Went wrong';

const ofChart = (trackerID: Tracker, day: Day) => ({
  trackerID,
  ...chartSpan(day),
  aggregate_by: 'day',
  device,
});

/** The sums of the days that a chart shows: water and sleep. */
export const getTrackerTotals = async (tracker: Tracker, day: Day): Promise<TrackerAggregate> =>
  trackerAggregate(await ask('/user/tracker/aggregate-data', ofChart(tracker, day), failure));

/** The entries themselves: weight. One without its value is none. */
export async function getTrackerData(tracker: Tracker, day: Day): Promise<WeightData> {
  const data = weightData(await ask('/user/tracker/data', ofChart(tracker, day), failure));
  return { ...data, records: data.records.filter(({ value }) => value > 0) };
}

export interface NewEntry {
  trackerId: Tracker;
  /** Glasses added (or taken away) since the last entry, or kilograms. */
  newValue?: number;
  /** Of an entry that spans time. */
  start?: Instant;
  end?: Instant;
  /** The day it is booked on. */
  day: Day;
  /** The moment on it, where somebody has to know it. */
  at?: Instant;
}
export const addTrackerData = ({
  trackerId,
  newValue,
  start,
  end,
  day,
  at = bookedAt(day),
}: NewEntry) =>
  post(path`/user/tracker/${trackerId}/entry`, {
    value: newValue,
    start,
    end,
    createdAt: at,
    device,
  });

/** The sleeps of one day; one that lacks its begin or its end says nothing. */
export const getTrackerPeriodData = async (trackerID: Tracker, day: Day): Promise<SleepPeriod[]> =>
  sleepPeriods(
    await ask('/user/tracker/period-data', { trackerID, createdAt: bookedAt(day), device }),
  ).records.filter(({ start, end }) => start && end);

export const deleteTrackerEntry = (trackerId: Tracker, entryId: number) =>
  call(path`/user/tracker/${trackerId}/delete-entry/${entryId}`, { method: 'DELETE' });

export const addDiabetesReadings = (readings: GlucoseReadings, day: Day) =>
  post('/user/tracker/diabetes-entry', { ...readings, createdAt: bookedAt(day) });

export const getDiabetesData = async (day: Day): Promise<GlucoseData> =>
  glucoseData(await ask('/user/tracker/diabetes-data', chartSpan(day)));

export const addBloodPressureData = (readings: BloodPressureReadings, day: Day) =>
  post('/user/tracker/blood-pressure-entry', { ...readings, createdAt: bookedAt(day) });

export const getBloodPressureData = async (day: Day): Promise<BloodPressureData> =>
  bloodPressureData(await ask('/user/tracker/blood-pressure-data', chartSpan(day)));

export interface NewTarget {
  trackerId: Tracker;
  newTarget?: number;
  /** Sleep has a time to go to bed and one to get up. */
  targetStart?: Instant;
  targetEnd?: Instant;
  /** From this day on. */
  day: Day;
}
export const addTrackerTarget = (target: NewTarget) =>
  post(path`/user/tracker/target/${target.trackerId}/entry`, {
    start: target.targetStart,
    end: target.targetEnd,
    value: target.newTarget,
    createdAt: bookedAt(target.day),
    device,
  });

/** Glasses, kilograms or minutes; 0 when the user has set none. */
export const getTrackerTarget = async (trackerID: Tracker, day: Day): Promise<number> =>
  // An empty answer means that none was set.
  trackerTarget(
    (await ask('/user/tracker/target/data', { trackerID, createdAt: bookedAt(day) })) ?? {},
  ).target;

export const getTrackerReminder = async (trackerId: Tracker): Promise<TrackerReminder> =>
  trackerReminder((await call(path`/user/reminder/tracker/${trackerId}`)) ?? {});

export interface ReminderChoice {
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
