import { MINUTE } from '../../core/dates/dates';
import { device } from '../../core/platform/device';
import {
  HealthDataServices,
  type HealthDataType,
  has_health_access,
  send_device_data,
} from '../../health-sync';

/** What the user has to decide before their data can be synced. */
export type Need =
  | { screen: 'HealthAccess'; status: 'syncing' | 'not-syncing' }
  | { screen: 'UpdateTrackerApp' }
  /** Another phone syncs it so far. */
  | { screen: 'NewDevice' };

interface Plan {
  start: string;
  end: string;
  source?: string;
}

const FIRST_DAYS = 30;

/** From what the server has, else from some weeks ago, up to now: both to the minute. */
function planOf(last_updated: string | undefined, source: string | undefined): Plan {
  const toMinute = (time: number) => new Date(Math.floor(time / MINUTE) * MINUTE);
  const end = toMinute(Date.now());
  const first = new Date(end);
  first.setDate(first.getDate() - FIRST_DAYS);
  const start = last_updated ? toMinute(Date.parse(last_updated)) : first;
  return { start: start.toISOString(), end: end.toISOString(), source };
}

/** What is to be done with this kind of data; nothing once the session is over. */
async function look(type: HealthDataType, goesOn: () => boolean): Promise<Need | Plan | undefined> {
  const info = await HealthDataServices.get_info(type);
  if (!goesOn()) return undefined;
  const { status, is_current_device, tracker_app, last_updated } = info;
  if (status === 'not-syncing') return { screen: 'HealthAccess', status };
  if (status === 'syncing' && !is_current_device) return { screen: 'NewDevice' };
  const isAllowed = await has_health_access(type);
  if (!goesOn()) return undefined;
  if (!isAllowed) return { screen: 'HealthAccess', status };
  if (device.system === 'ios') return planOf(last_updated, undefined);
  return tracker_app ? planOf(last_updated, tracker_app.bundle_id) : { screen: 'UpdateTrackerApp' };
}

/** What is being read and sent, by its kind. Two at once would send the same steps twice. */
const running = new Map<HealthDataType, { end: string; sending: Promise<void> }>();

function sync(type: HealthDataType, plan: Plan, goesOn: () => boolean): Promise<void> {
  const sending = send_device_data(type, plan, goesOn).finally(() => running.delete(type));
  running.set(type, { end: plan.end, sending });
  return sending;
}

/**
 * Brings the phone's newest data to the server, or tells what is needed for that, as long as the session
 * `goesOn`: whether its user still looks at the figures makes no difference to them. Fails only when the
 * sync itself does: what cannot be found out now is looked up again the next time.
 */
export async function handle_sync_data(
  type: HealthDataType,
  goesOn: () => boolean,
): Promise<Need | 'synced' | undefined> {
  const step = await look(type, goesOn).catch(() => undefined);
  if (!step || 'screen' in step) return step;
  const before = running.get(type);
  if (before && before.end < step.end) {
    // The app may have been put away with it, and its user has walked since.
    await before.sending.catch(() => {});
    return handle_sync_data(type, goesOn);
  }
  await (before?.sending ?? sync(type, step, goesOn));
  return 'synced';
}
