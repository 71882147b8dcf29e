import { MINUTE, paddedNum, toDate } from '../core/dates/dates';
import { type Day, localDay } from '../core/dates/day';
import { post } from '../core/http/call';
import { listOf } from '../core/http/listOf';
import { path } from '../core/http/path';
import { device } from '../core/platform/device';

// What features beyond the dashboards' trackers share: entries that a phone makes under its own name,
// and what the server adds up of them.

/** Numbers of trackers that are not among `TRACKER_IDS`. */
export const LISTENING = 9;
export const PERIOD = 13;
export const PREGNANCY = 14;

/** An entry of the period or the pregnancy tracker. */
export interface SpanRecord {
  id: number;
  start_date: string;
  end_date: string;
  /** A period's last day; of a pregnancy the first day of the last period. */
  date: string;
  /** Of a pregnancy 0 once it is no longer followed. */
  total: number;
}

interface Entry {
  start?: Date;
  end?: Date;
  value?: number;
}
export const addEntry = (trackerId: number, { start, end, value }: Entry) =>
  post<{ message?: string }>(path`/user/tracker/${trackerId}/entry`, {
    start,
    end,
    value,
    device: device.makerAndModel(),
  });

interface Aggregate<Item> {
  /** The oldest first. */
  records: Item[];
  last_updated?: string | null;
  /** Over all that was asked for. */
  total_value?: number;
  today_value?: number | null;
}

/** Sums by day or month; of the period and the pregnancy tracker single entries. */
export async function getTrackerAggregateData<Item = SpanRecord>(
  trackerID: number,
  aggregate_by: 'day' | 'month',
  start: string,
  end: string,
): Promise<Aggregate<Item>> {
  const answer = await post<Partial<Aggregate<Item>>>('/user/tracker/aggregate-data', {
    start,
    end,
    aggregate_by,
    trackerID,
  });
  return { ...answer, records: listOf(answer?.records) };
}

/** The day here on which a record lies; none when it cannot be read. */
export const recordedDay = (text: string | null | undefined): Day | undefined =>
  (text && localDay(toDate(text))) || undefined;

/** For example "2024-03-05T09:30:00.000+01:00": a moment with the phone's distance from UTC. */
export function localIso(moment: Date): string {
  const east = -moment.getTimezoneOffset();
  const clock = new Date(moment.getTime() + east * MINUTE).toISOString().slice(0, -1);
  const hours = paddedNum(Math.floor(Math.abs(east) / 60), 2);
  return `${clock}${east < 0 ? '-' : '+'}${hours}:${paddedNum(Math.abs(east) % 60, 2)}`;
}
