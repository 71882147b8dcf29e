import { DAY } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { addEntry } from '../../trackers';
import { getTrackerTotals } from '../api';

export type Entry = Parameters<typeof addEntry>[1];

/** The user has corrected an entry that could not be sent, and that has arrived after all. */
export class EarlierEntry extends Error {
  constructor() {
    super('Your first entry has arrived after all. Do you need this one, too?');
  }
}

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
  let sent: string | undefined;
  return async (entry) => {
    const before = await known.catch(() => {
      known = entered();
      return known;
    });
    const hasArrived = async () => (await entered()) > before;
    const wish = JSON.stringify(entry);
    if (sent && (await hasArrived())) {
      if (sent === wish) return;
      // Who wants both presses once more.
      sent = undefined;
      known = entered();
      known.catch(() => {});
      throw new EarlierEntry();
    }
    sent = wish;
    await arrive(() => addEntry(trackerId, entry), hasArrived);
  };
}
