import { checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { device } from './device';

export interface StoreRelease {
  applicationId: string;
  /** Android: the release's version code. iOS: its version name. */
  version: string;
}
export interface AppUpdates {
  /** The newer release that the app store has, if any. */
  check(): Promise<StoreRelease | null>;
  /** A strict update must be taken before the app goes on. */
  start(options: { strict: boolean }): Promise<void>;
}
export const appUpdates: AppUpdates = {
  async check() {
    const { updateAvailable, storeVersion } = await checkForUpdate();
    return updateAvailable
      ? { applicationId: device.applicationId(), version: storeVersion }
      : null;
  },
  async start({ strict }) {
    await startUpdate(strict);
  },
};
