import { arrive } from '../../core/http/arrive';
import { sameId } from '../../core/store';
import { HealthDataServices } from '../api';
import { reloadInfo } from '../queries';
import type { HealthDataType, TrackerAppInfo } from '../records';

/** Starts the sync from this phone, and ends when the screen knows of it. */
export async function startSync(
  type: HealthDataType,
  app?: TrackerAppInfo['id'],
  force?: boolean,
): Promise<void> {
  await arrive(
    () => HealthDataServices.enable_sync(type, app, force),
    async () => {
      const { is_current_device, tracker_app } = await HealthDataServices.get_info(type);
      return is_current_device && (app === undefined || sameId(app, tracker_app?.id));
    },
  );
  await reloadInfo(type);
}
