import type { Day } from '../core/dates/day';
import { ask, call, post } from '../core/http/call';
import { orNone } from '../core/http/orNone';
import { path } from '../core/http/path';
import type { TRACKER_IDS } from '../core/store/records';
import { bookedAt, chartSpan, type Instant, momentOf } from './days';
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
export const getTrackerTotals = (tracker: Tracker, day: Day): Promise<TrackerAggregate> =>
  orNone(trackerAggregate, ask('/user/tracker/aggregate-data', ofChart(tracker, day), failure));

/** The entries themselves: weight. One without its value is none. */
export async function getTrackerData(tracker: Tracker, day: Day): Promise<WeightData> {
  const data = await orNone(weightData, ask('/user/tracker/data', ofChart(tracker, day), failure));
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

/**
 * The sleeps of one day; one that lacks its begin or its end says nothing. Asked by the day's noon: in the
 * evening, the server's day may be the next one.
 */
export async function getTrackerPeriodData(trackerID: Tracker, day: Day): Promise<SleepPeriod[]> {
  const asked = { trackerID, createdAt: momentOf(day), device };
  const { records } = await orNone(sleepPeriods, ask('/user/tracker/period-data', asked));
  return records.filter(({ start, end }) => start && end);
}

export const deleteTrackerEntry = (trackerId: Tracker, entryId: number) =>
  call(path`/user/tracker/${trackerId}/delete-entry/${entryId}`, { method: 'DELETE' });

export const addDiabetesReadings = (readings: GlucoseReadings, day: Day) =>
  post('/user/tracker/diabetes-entry', { ...readings, createdAt: bookedAt(day) });

export const getDiabetesData = (day: Day): Promise<GlucoseData> =>
  orNone(glucoseData, ask('/user/tracker/diabetes-data', chartSpan(day)));

export const addBloodPressureData = (readings: BloodPressureReadings, day: Day) =>
  post('/user/tracker/blood-pressure-entry', { ...readings, createdAt: bookedAt(day) });

export const getBloodPressureData = (day: Day): Promise<BloodPressureData> =>
  orNone(bloodPressureData, ask('/user/tracker/blood-pressure-data', chartSpan(day)));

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
export async function getTrackerTarget(trackerID: Tracker, day: Day): Promise<number> {
  const asked = { trackerID, createdAt: bookedAt(day) };
  return (await orNone(trackerTarget, ask('/user/tracker/target/data', asked))).target;
}

export const getTrackerReminder = (trackerId: Tracker): Promise<TrackerReminder> =>
  orNone(trackerReminder, call(path`/user/reminder/tracker/${trackerId}`));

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
