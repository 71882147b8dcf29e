import type { Sent } from '../../app/core/kinds';
import type {
  BloodPressureReadings,
  GlucoseReadings,
  PeriodNote,
} from '../../app/trackers/records';

export const WATER = 1;
export const STEPS = 2;
export const DISTANCE = 3;
export const SLEEP = 4;
export const LISTENING = 9;
export const WEIGHT = 10;
export const PRESSURE = 11;
export const GLUCOSE = 12;
export const PERIOD = 13;
export const PREGNANCY = 14;

export interface Entry {
  id: number;
  tracker: number;
  /** The instant it is booked on. */
  at: number;
  value?: number;
  /** Of an entry that spans time. */
  start?: number;
  end?: number;
  reading?: Sent<BloodPressureReadings | GlucoseReadings>;
  /** Read from the phone's health data, not entered by hand. */
  isAuto?: boolean;
}

export interface Reminder {
  is_enabled: boolean;
  type: 'hourly' | 'times' | 'daily' | 'weekly' | null;
  value: string | null;
}

export interface Diary {
  /** In the order in which they came. */
  entries: Entry[];
  /** Goals, each from its day on. */
  targets: Entry[];
  reminders: Map<number, Reminder>;
  notes: PeriodNote[];
}
