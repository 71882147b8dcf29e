import { MINUTE, paddedNum, toDate } from '../core/dates/dates';
import { type Day, localDay } from '../core/dates/day';
import { ask, post } from '../core/http/call';
import { orNone } from '../core/http/orNone';
import { path } from '../core/http/path';
import { device } from '../core/platform/device';
import { type SpanRecord, spanRecords } from './records';

// What features beyond the dashboards' trackers share: entries that a phone makes under its own name,
// and what the server adds up of them.

/** Numbers of trackers that are not among `TRACKER_IDS`. */
export const LISTENING = 9;
export const PERIOD = 13;
export const PREGNANCY = 14;

interface Entry {
  start?: Date;
  end?: Date;
  value?: number;
}
export const addEntry = (trackerId: number, { start, end, value }: Entry) =>
  post(path`/user/tracker/${trackerId}/entry`, {
    start,
    end,
    value,
    device: device.makerAndModel(),
  });

/** Sums by day or month; of the period and the pregnancy tracker single entries. */
export const getTrackerAggregateData = (
  trackerID: number,
  aggregate_by: 'day' | 'month',
  start: string,
  end: string,
) => ask('/user/tracker/aggregate-data', { start, end, aggregate_by, trackerID });

/** Single entries, in the server's order. */
export async function getSpans(trackerID: number, from: Date, until: Date): Promise<SpanRecord[]> {
  const span = [localIso(from), localIso(until)] as const;
  return (await orNone(spanRecords, getTrackerAggregateData(trackerID, 'day', ...span))).records;
}

/** The day here on which a record lies; none when it cannot be read. */
export const recordedDay = (text = ''): Day | undefined => localDay(toDate(text)) || undefined;

/** For example "2024-03-05T09:30:00.000+01:00": a moment with the phone's distance from UTC. */
function localIso(moment: Date): string {
  const east = -moment.getTimezoneOffset();
  const clock = new Date(moment.getTime() + east * MINUTE).toISOString().slice(0, -1);
  const hours = paddedNum(Math.floor(Math.abs(east) / 60), 2);
  return `${clock}${east < 0 ? '-' : '+'}${hours}:${paddedNum(Math.abs(east) % 60, 2)}`;
}
