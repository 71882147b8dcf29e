import {
  applicationId,
  applicationName,
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
} from 'expo-application';
import { randomUUID } from 'expo-crypto';
import { manufacturer, modelName } from 'expo-device';
import { Platform } from 'react-native';

/** What the app knows of itself and of the phone it runs on. */
export interface Device {
  applicationId(): string;
  /** The app's name as the phone shows it. */
  displayName(): string;
  versionName(): string;
  model(): string;
  /** For example "Google Pixel 9": what entries of the trackers come from. */
  makerAndModel(): string;
  system: 'android' | 'ios';
  /** Stays the same as long as the app is installed. */
  uniqueId(): Promise<string>;
}

// iOS tells its identifier only once the phone was unlocked after a restart, and some Android phones
// have none; one for this run helps then.
const passingId = randomUUID();

export const device: Device = {
  applicationId: () => applicationId ?? '',
  displayName: () => applicationName ?? '',
  versionName: () => nativeApplicationVersion ?? '',
  // It travels in a header, where a letter of another script would stop every request.
  model: () => (modelName ?? 'unknown').replace(/[^ -~]/g, '?'),
  makerAndModel: () => [manufacturer, modelName].filter(Boolean).join(' ') || 'unknown',
  system: Platform.OS === 'ios' ? 'ios' : 'android',
  uniqueId: async () =>
    (Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId()) ?? passingId,
};
