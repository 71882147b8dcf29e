import { appUpdates } from '../platform/appUpdates';
import { device } from '../platform/device';
import { get_app_version } from '../session/bootstrap';

/** Offers the newer version that the app store has; the server says whether it must be taken. */
export async function check_app_update(): Promise<void> {
  const release = await appUpdates.check();
  if (!release) return;
  const version =
    device.system === 'android'
      ? { version_code: release.version }
      : { version_name: release.version };
  const answer = await get_app_version({ package_id: release.applicationId, ...version });
  if (answer) await appUpdates.start({ strict: answer.is_strict === true });
}
