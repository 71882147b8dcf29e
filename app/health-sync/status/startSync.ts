import { readSoon } from '../../core/http/readAgain';
import { HealthDataServices } from '../api';
import { healthKeys, reloadInfo } from '../queries';
import type { HealthDataType, TrackerAppInfo } from '../records';

/** Starts the sync from this phone. The promise waits until the screen knows of it, but not for long. */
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
  await readSoon(healthKeys.info(type));
}
