import { HealthDataServices } from './api';
import { get_device_data } from './deviceData';
import type { HealthDataType } from './records';

/** Sleep's days turn at noon: midnight would tear a night in two. */
function dayBegin(type: HealthDataType, time: string): Date {
  const begin = new Date(time);
  begin.setHours(type === 'sleep' ? 12 : 0, 0, 0, 0);
  if (begin > new Date(time)) begin.setDate(begin.getDate() - 1);
  return begin;
}

interface Range {
  start: string;
  end: string;
  /** The Android app whose records count. */
  source?: string;
}

/**
 * Brings what the phone knows of a time to the server, by whole days: some apps keep a single record a
 * day and raise its count, and the phone's store finds it by its start alone. What is sent again changes
 * nothing there. Each day has a request of its own, so that what got through stays when the connection
 * breaks, or the store has been asked too often for now.
 */
export async function send_device_data(
  type: HealthDataType,
  { start, end, source }: Range,
  goesOn: () => boolean,
): Promise<void> {
  const begin = dayBegin(type, start);
  for (let from = begin.toISOString(); from < end; ) {
    begin.setDate(begin.getDate() + 1);
    const next = begin.toISOString();
    const to = next < end ? next : end;
    const samples = await get_device_data(type, from, to, source);
    // Whoever has signed in meanwhile must not get the steps of somebody else.
    if (!goesOn()) return;
    if (samples.length > 0) await HealthDataServices.push_data(type, samples, from, to);
    from = to;
  }
}
