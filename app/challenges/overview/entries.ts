import { DAY, MINUTE } from '../../core/dates/dates';
import { sendOnce } from '../../core/http/sendOnce';
import { addEntry } from '../../trackers';
import { getTrackerTotals } from '../api';

export type Entry = Parameters<typeof addEntry>[1];

interface Wish {
  tracker: number;
  entry: Entry;
  /** Of the form. Opened anew it stands for another entry, since none has a date. */
  opened: number;
}

const amountOf = ({ value, start, end }: Entry): number =>
  value ?? (Number(end) - Number(start)) / MINUTE;

/** The server lists no entries by hand, but tells their sum. */
async function sumFor({ tracker, opened }: Wish): Promise<number> {
  // The same days each time: an older entry that drops out in between would hide the new one.
  const [start, end] = [-3, 1].map((days) => new Date(opened + days * DAY).toISOString());
  const { records } = await getTrackerTotals(tracker, 'day', start ?? '', end ?? '');
  return records.reduce((sum, { manual_total }) => sum + manual_total, 0);
}

/** Adds an entry by hand. */
export const sendEntry = sendOnce({
  send: ({ tracker, entry }: Wish) => addEntry(tracker, entry),
  before: sumFor,
  async find(wish, before) {
    const more = (await sumFor(wish)) - before;
    // The server may round what is measured in minutes.
    return Math.abs(more - amountOf(wish.entry)) < 1 || undefined;
  },
});
