import { requireNativeModule } from 'expo';
import { addUpdateListener, checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { device } from './device';

export interface StoreRelease {
  applicationId: string;
  /** Android: the release's version code. iOS: its version name. */
  version: string;
  /** Whether Android has fetched it already. */
  isReady?: boolean;
}
export interface AppUpdates {
  /** The newer release that the app store has, if any. */
  check(): Promise<StoreRelease | null>;
  /**
   * Android's own way to an update. A strict one fills the screen until it is installed; another one
   * is fetched in the background, if the user agrees. On iPhones the app store has to do.
   */
  start(options: { strict: boolean }): Promise<void>;
  /** Told when an update that was fetched in the background can be installed. */
  onReady(listener: () => void): () => void;
  /** Installs it, which restarts the app. */
  install(): Promise<void>;
}

export const appUpdates: AppUpdates = {
  async check() {
    const release: Awaited<ReturnType<typeof checkForUpdate>> & { readyToInstall?: boolean } =
      await checkForUpdate();
    if (!release.updateAvailable) return null;
    const { storeVersion: version, readyToInstall: isReady } = release;
    return { applicationId: device.applicationId(), version, isReady };
  },
  async start({ strict }) {
    // Google may offer a release in one of the two ways only.
    if (!(await startUpdate(strict))) throw new Error('The app store has to do this update.');
  },
  onReady: (listener) => addUpdateListener('updateDownloaded', listener),
  // Our patch keeps the library from installing by itself, and adds this.
  install: () => requireNativeModule('ExpoInAppUpdates').installUpdate(),
};
