import { HealthDataServices } from '../api';
import { reloadInfo } from '../queries';
import type { HealthDataType, TrackerAppInfo } from '../records';

/** Starts the sync from this phone, and ends when the screen knows of it. */
export async function startSync(
  type: HealthDataType,
  app?: TrackerAppInfo['id'],
  force?: boolean,
): Promise<void> {
  try {
    await HealthDataServices.enable_sync(type, app, force);
  } catch (error) {
    // Without an answer it may have started all the same.
    void reloadInfo(type);
    throw error;
  }
  await reloadInfo(type);
}
