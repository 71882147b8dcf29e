import {
  filled,
  flag,
  id,
  instant,
  type Kind,
  list,
  maybe,
  needed,
  type Read,
  record,
  text,
} from '../core/kinds';

/** A kind of data that can be read from the phone's health store, as the server names it. */
export type HealthDataType =
  'steps' | 'heart_rate' | 'distance' | 'total_calories' | 'active_calories' | 'sleep';

const sourceApp = {
  id,
  /** The app's Android package, by which the store tells whose records are whose. */
  bundle_id: text,
  name: text,
};

/** An app or a wearable whose records in Android's health store the server knows how to count. */
const trackerApp = record({
  ...sourceApp,
  icon: text,
  is_recommended: flag,
  setup_guide_link: text,
});
export type TrackerAppInfo = Read<typeof trackerApp>;
export const trackerApps = list(trackerApp, 'id');

/** How the server stands with one kind of data of the user's. */
export const syncStatus = record({
  /** Anything new that the server says is shown as it is. */
  status: needed(filled) as Kind<'syncing' | 'not-syncing'>,
  /** The phone that syncs it. */
  device_id: text,
  device: text,
  /** When data last arrived there, whatever days they are of. */
  last_updated: maybe(instant),
  /** When the sync was set up. */
  created_at: maybe(instant),
  /** The source app that the user chose on Android. The server may hold an empty one. */
  tracker_app: maybe(record(sourceApp)),
});

export interface HealthSyncInfo extends Read<typeof syncStatus> {
  /** Whether it is this very phone that syncs it. */
  is_current_device: boolean;
}

interface Reading {
  /** Milliseconds since the epoch. */
  timestamp: number;
  value: number;
  source: string;
}
interface Period {
  source: string;
  start: number;
  end: number;
}
/** What the server is sent of the phone's data; sleep comes as periods. */
export type DeviceSample = Reading | Period;
