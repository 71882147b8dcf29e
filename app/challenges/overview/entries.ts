import { DAY } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { addEntry } from '../../trackers';
import { getTrackerTotals } from '../api';

export type Entry = Parameters<typeof addEntry>[1];

/** What was entered by hand lately. */
async function enteredOf(trackerId: number): Promise<number> {
  const day = (from: number) => new Date(Date.now() + from * DAY).toISOString();
  const { records } = await getTrackerTotals(trackerId, 'day', day(-3), day(1));
  return records.reduce((sum, { manual_total }) => sum + manual_total, 0);
}

/**
 * Sends an entry, and once alone. The server has no name for one whose answer got lost, but its sum of
 * what was entered has grown since the form was opened. Until that is known, nothing is sent.
 */
export function entrySender(trackerId: number): (entry: Entry) => Promise<void> {
  let known = enteredOf(trackerId);
  known.catch(() => {});
  let isRepeated = false;
  return async (entry) => {
    const before = await known.catch(() => {
      known = enteredOf(trackerId);
      return known;
    });
    const hasArrived = async () => (await enteredOf(trackerId)) > before;
    if (isRepeated && (await hasArrived())) return;
    isRepeated = true;
    await arrive(() => addEntry(trackerId, entry), hasArrived);
  };
}
