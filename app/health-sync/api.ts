import { api } from '../core/config/servers';
import { call, post, readJson, refusal, tell } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { FetchError, isAfterSession, ServerError } from '../core/http/errors';
import { path, query } from '../core/http/path';
import { device } from '../core/platform/device';
import {
  type DeviceSample,
  type HealthDataType,
  type HealthSyncInfo,
  syncStatus,
  type TrackerAppInfo,
  trackerApps,
} from './records';

/**
 * Hands the server what an OAuth provider answered, as it is, so that it can act for the user there.
 * What it says of a failure is not meant for users.
 */
export async function sendOAuthData(result: object): Promise<void> {
  await post('/oauth/google', result).catch((error) => {
    if (!(error instanceof ServerError)) throw error;
    throw new ServerError('', error.statusCode, error.code);
  });
}

const get_current_device = () => device.makerAndModel();

async function get_info(type: HealthDataType): Promise<HealthSyncInfo> {
  const { tracker_app, ...answer } = syncStatus(await call(path`/health-data/status/${type}`));
  return {
    ...answer,
    status: answer.status,
    tracker_app: tracker_app?.id ? tracker_app : undefined,
    is_current_device:
      answer.status === 'syncing' && answer.device_id === (await device.uniqueId()),
  };
}

/** A refusal may ask whether stored data should give way, so it carries the server's whole answer. */
async function change(path: string, method?: string, body?: object): Promise<void> {
  const response = await makeRequest(api + path, method, body, false, false);
  const answer = await readJson(response);
  if (response.ok) return;
  const refused = refusal(response, answer, 'Something went wrong');
  // Keeps its kind, by which nobody is told of it: the phone may have another user by now.
  if (isAfterSession(refused)) throw refused;
  const { message, statusCode } = refused;
  throw new FetchError({ body: answer, message, statusCode });
}

/** `tracker_app_id` is Android's alone. */
async function enable_sync(
  type: HealthDataType,
  tracker_app_id?: TrackerAppInfo['id'],
  force_sync = false,
): Promise<void> {
  const source = tracker_app_id !== undefined && { tracker_app_id, force_sync };
  const phone = {
    device: get_current_device(),
    device_id: await device.uniqueId(),
    platform: device.system,
  };
  await change(path`/health-data/start-sync/${type}` + query({ ...phone, ...source }));
}

/** What the server has stored stays there, unless it is asked to delete it. */
async function disable_sync(type: HealthDataType, delete_tracker_data?: boolean): Promise<void> {
  const deletion = { delete_tracker_data: delete_tracker_data || undefined };
  await tell(path`/health-data/stop-sync/${type}` + query(deletion));
}

/** `start` and `end` are the bounds of what was read. */
async function push_data(
  type: HealthDataType,
  data: DeviceSample[],
  start?: string,
  end?: string,
): Promise<void> {
  const device_id = await device.uniqueId();
  await post(path`/health-data/${type}`, {
    data,
    device: get_current_device(),
    device_id,
    start,
    end,
  });
}

const set_tracker_app = (
  type: HealthDataType,
  tracker_app_id: TrackerAppInfo['id'],
  force_sync: boolean,
) => change(path`/health-data/source/${type}`, 'PATCH', { tracker_app_id, force_sync });

const get_tracker_apps = async (type: HealthDataType): Promise<TrackerAppInfo[]> =>
  trackerApps(await call(path`/health-data/tracker-apps/${type}`));

/** What the server keeps of the phone's health data: which kinds, from which phone and app, up to when. */
export const HealthDataServices = {
  get_current_device,
  get_info,
  enable_sync,
  disable_sync,
  push_data,
  set_tracker_app,
  get_tracker_apps,
};
