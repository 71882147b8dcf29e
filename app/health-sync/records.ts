/** A kind of data that can be read from the phone's health store, as the server names it. */
export type HealthDataType =
  'steps' | 'heart_rate' | 'distance' | 'total_calories' | 'active_calories' | 'sleep';

/** An app or a wearable whose records in Android's health store the server knows how to count. */
export interface TrackerAppInfo {
  id: number | string;
  /** The app's Android package, by which the store tells whose records are whose. */
  bundle_id: string;
  name: string;
  icon?: string;
  is_recommended?: boolean;
  setup_guide_link?: string | null;
}

/** How the server stands with one kind of data of the user's. */
export interface HealthSyncInfo {
  /** Anything new that the server says is shown as it is. */
  status: 'syncing' | 'not-syncing';
  /** The phone that syncs it. */
  device_id?: string | null;
  device?: string | null;
  /** Up to when the server has the data. */
  last_updated?: string | null;
  /** When the sync was set up. */
  created_at?: string | null;
  /** The source app that the user chose on Android. */
  tracker_app?: Pick<TrackerAppInfo, 'id' | 'name' | 'bundle_id'>;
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
