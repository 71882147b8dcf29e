import { toDate } from '../core/dates/dates';
import {
  flag,
  id,
  instant,
  kind,
  list,
  maybe,
  number,
  oneOf,
  type Read,
  record,
  text,
} from '../core/kinds';

/** A day, or a moment on it. */
const dated = kind<string>(
  (value) =>
    typeof value === 'string' && !Number.isNaN(toDate(value).getTime()) ? value : undefined,
  () => '',
);

/** A day's sum. Sleep is counted in minutes. */
const dayTotal = record({ date: dated, total: maybe(number) });
export type DayTotal = Read<typeof dayTotal>;

export const trackerAggregate = record({
  /** In date order, the newest last; here and below. */
  records: list(dayTotal, 'date'),
  last_updated: maybe(dated),
});
export type TrackerAggregate = Read<typeof trackerAggregate>;

export const weightData = record({
  records: list(record({ date: dated, value: number }), 'date'),
  last_updated: maybe(dated),
});
export type WeightData = Read<typeof weightData>;

/** One sleep of a day. */
const sleepPeriod = record({ id: number, start: instant, end: instant });
export type SleepPeriod = Read<typeof sleepPeriod>;
export const sleepPeriods = record({ records: list(sleepPeriod, 'id') });

const lastCheck = maybe(record({ date: maybe(dated) }));

const pressure = { systolic: number, diastolic: number };
export const bloodPressureData = record({
  records: list(record({ date: dated, ...pressure }), 'date'),
  last_updated: lastCheck,
});
export type BloodPressureData = Read<typeof bloodPressureData>;
export type BloodPressureReadings = Omit<BloodPressureData['records'][number], 'date'>;

/** In mmol/L; what was not measured is missing. */
const glucose = { before_meal: maybe(number), after_meal: maybe(number), fasting: maybe(number) };
export const glucoseData = record({
  records: list(record({ date: dated, ...glucose }), 'date'),
  last_updated: lastCheck,
});
export type GlucoseData = Read<typeof glucoseData>;
export type GlucoseReadings = Omit<GlucoseData['records'][number], 'date'>;

/** 0 where the user has set none. */
export const trackerTarget = record({ target: number });

export const trackerReminder = record({
  is_enabled: maybe(flag),
  type: maybe(oneOf('hourly', 'times', 'daily', 'weekly')),
  /** A number of hours or of times a day, an instant, or the name of a weekday. */
  value: maybe(id),
});
export type TrackerReminder = Read<typeof trackerReminder>;
export type ReminderType = NonNullable<TrackerReminder['type']>;

/** An entry of the period or the pregnancy tracker. */
const spanRecord = record({
  id: number,
  /** The first day of the period, of a pregnancy that of the last one. */
  start_date: text,
  /** A period's last day, or the moment at which somebody began or stopped following a pregnancy. */
  end_date: text,
  /** Stands in for what a server leaves out: the end of a period, the beginning of a pregnancy. */
  date: text,
  /** Of a pregnancy 0 once it is no longer followed. */
  total: maybe(number),
});
export type SpanRecord = Read<typeof spanRecord>;
export const spanRecords = record({ records: list(spanRecord, 'id') });

const periodNote = record({ id: number, note: text, created_at: instant });
export type PeriodNote = Read<typeof periodNote>;
export const periodNotes = record({ notes: list(periodNote, 'note') });
