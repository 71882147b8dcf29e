import { DAY } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { addEntry } from '../../trackers';
import { getTrackerTotals } from '../api';

export type Entry = Parameters<typeof addEntry>[1];

/**
 * Sends an entry, and once alone. The server has no name for one whose answer got lost, but its sum of
 * what was entered has grown since the form was opened. Until that is known, nothing is sent.
 */
export function entrySender(trackerId: number): (entry: Entry) => Promise<void> {
  const day = (from: number) => new Date(Date.now() + from * DAY).toISOString();
  // The same days each time: an older entry that drops out in between would hide the new one.
  const [start, end] = [day(-3), day(1)];
  const entered = async () => {
    const { records } = await getTrackerTotals(trackerId, 'day', start, end);
    return records.reduce((sum, { manual_total }) => sum + manual_total, 0);
  };
  let known = entered();
  known.catch(() => {});
  let isRepeated = false;
  return async (entry) => {
    const before = await known.catch(() => {
      known = entered();
      return known;
    });
    const hasArrived = async () => (await entered()) > before;
    if (isRepeated && (await hasArrived())) return;
    isRepeated = true;
    await arrive(() => addEntry(trackerId, entry), hasArrived);
  };
}
