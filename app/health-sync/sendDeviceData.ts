import { HealthDataServices } from './api';
import { get_device_data } from './deviceData';
import type { HealthDataType, HealthSyncInfo } from './records';

interface Range {
  start: string;
  end: string;
  /** The Android app whose records count. */
  source?: string;
}

const FIRST_DAYS = 30;
const LATE_DAYS = 3;

/**
 * What the server lacks, up to the last full minute: the first time some weeks. It begins some days before
 * the last update, since a watch may hand over its steps late.
 */
export function newestOf({ last_updated, tracker_app }: HealthSyncInfo): Range {
  const end = new Date();
  end.setSeconds(0, 0);
  // The update has the server's time. A phone whose clock is behind has counted nothing so late.
  const updated = last_updated ? Date.parse(last_updated) : Number.POSITIVE_INFINITY;
  const start = new Date(Math.min(updated, end.getTime()));
  start.setDate(start.getDate() - (last_updated ? LATE_DAYS : FIRST_DAYS));
  return { start: start.toISOString(), end: end.toISOString(), source: tracker_app?.bundle_id };
}

/** Sleep's days turn at noon: midnight would tear a night in two. */
function dayBegin(type: HealthDataType, time: string): Date {
  const begin = new Date(time);
  begin.setHours(type === 'sleep' ? 12 : 0, 0, 0, 0);
  if (begin > new Date(time)) begin.setDate(begin.getDate() - 1);
  return begin;
}

/**
 * Brings what the phone knows of a time to the server, from the beginning of its first day on: some apps
 * keep a single record a day and raise its count, and the phone's store finds it by its start alone. What
 * is sent again changes nothing there. All goes in one request: the server remembers when it was updated
 * last, not up to where, so what is missing of a part would never be sent.
 */
export async function send_device_data(
  type: HealthDataType,
  { start, end, source }: Range,
  goesOn: () => boolean,
): Promise<void> {
  const from = dayBegin(type, start).toISOString();
  const samples = await get_device_data(type, from, end, source);
  // These steps must not go to another user, who has signed in meanwhile.
  if (samples.length === 0 || !goesOn()) return;
  await HealthDataServices.push_data(type, samples, from, end);
}

/**
 * Sends some days again. The newest go first: after any update the server no longer knows since when it
 * lacks them. So it is asked for that now: with another source app, all its data may just have been deleted.
 */
export async function resend_device_data(
  type: HealthDataType,
  days: Pick<Range, 'start' | 'end'>,
  goesOn: () => boolean,
): Promise<void> {
  const newest = newestOf(await HealthDataServices.get_info(type));
  await send_device_data(type, newest, goesOn);
  await send_device_data(type, { ...newest, ...days }, goesOn);
}
