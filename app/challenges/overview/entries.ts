import { DAY, MINUTE } from '../../core/dates/dates';
import { EarlierWish, once } from '../../core/http/once';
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

/** Adds an entry by hand. The server lists none, but tells their sum. */
export const sendEntry = once({
  send: ({ tracker, entry }: Wish) => addEntry(tracker, entry),
  async alike({ tracker, entry, opened }, before) {
    // The same days each time: an older entry that drops out in between would hide the new one.
    const [start, end] = [-3, 1].map((days) => new Date(opened + days * DAY).toISOString());
    const { records } = await getTrackerTotals(tracker, 'day', start ?? '', end ?? '');
    const sum = records.reduce((all, { manual_total }) => all + manual_total, 0);
    const more = sum - Number(before?.[0] ?? sum);
    // The server may round what is measured in minutes.
    if (more !== 0 && Math.abs(more - amountOf(entry)) >= 1) {
      throw new EarlierWish('Something else was entered, too. Please look whether this is there.');
    }
    return [sum];
  },
  about: ({ opened }) => String(opened),
  changed: () => 'Your first entry has arrived after all. Do you need this one, too?',
});
