import { device } from '../../core/platform/device';
import {
  HealthDataServices,
  type HealthDataType,
  has_health_access,
  newestOf,
  send_device_data,
} from '../../health-sync';

/** What the user has to decide before their data can be synced. */
export type Need =
  | { screen: 'HealthAccess'; status: 'syncing' | 'not-syncing' }
  | { screen: 'UpdateTrackerApp' }
  /** Another phone syncs it so far. */
  | { screen: 'NewDevice' };

type Plan = ReturnType<typeof newestOf>;

/** What is to be done with this kind of data; nothing once the session is over. */
async function look(type: HealthDataType, goesOn: () => boolean): Promise<Need | Plan | undefined> {
  const info = await HealthDataServices.get_info(type);
  if (!goesOn()) return undefined;
  const { status, is_current_device, tracker_app } = info;
  if (status === 'not-syncing') return { screen: 'HealthAccess', status };
  if (status === 'syncing' && !is_current_device) return { screen: 'NewDevice' };
  const isAllowed = await has_health_access(type);
  if (!goesOn()) return undefined;
  if (!isAllowed) return { screen: 'HealthAccess', status };
  // An iPhone's store needs no source app.
  const isReady = device.system === 'ios' || tracker_app;
  return isReady ? newestOf(info) : { screen: 'UpdateTrackerApp' };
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
    // Send what has come since, too: the app may have been put away for hours meanwhile.
    await before.sending.catch(() => {});
    return handle_sync_data(type, goesOn);
  }
  await (before?.sending ?? sync(type, step, goesOn));
  return 'synced';
}
