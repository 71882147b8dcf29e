/*
 * Reads, creates and corrects periods, and reads and saves notes, through the server's API. The
 * periods come by two queries: one reaches back three months from now, the other loads a single
 * older month. Both go through `getPeriods`, which turns the server's records into spans of whole
 * days.
 */
import { queryOptions } from '@tanstack/react-query';
import { toDate } from '../../core/dates/dates';
import { type Day, today } from '../../core/dates/day';
import { call, post } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import { query } from '../../core/http/path';
import { sendOnce } from '../../core/http/sendOnce';
import { device } from '../../core/platform/device';
import { momentOf } from '../days';
import { addEntry, getSpans, PERIOD, recordedDay } from '../entryApi';
import { type PeriodNote, periodNotes } from '../records';
import { firstDay, type Month, monthOf, turnMonth } from './monthGrid';
import { laterOf, type PeriodSpan } from './periods';

/** In the server's order, whose last one is what the user enters or corrects. */
async function getPeriods(from: Date, until: Date): Promise<PeriodSpan[]> {
  return (await getSpans(PERIOD, from, until)).flatMap(({ id, start_date, end_date, date }) => {
    // A record without a usable start is dropped. The end is taken from `end_date`, else from
    // `date`, else from the start, so a record with neither becomes a period of one day.
    const start = recordedDay(start_date);
    const end = recordedDay(end_date) ?? recordedDay(date);
    return start ? [{ id, start, end: laterOf(start, end ?? start) }] : [];
  });
}

const MONTHS_BACK = 3;

export const periodsQuery = {
  queryKey: ['periodEntries'],
  // On 31 May 2024, three months back would be 31 February, which `Date` turns into 2 March;
  // `setDate(0)` then goes back to 29 February.
  queryFn: () => {
    const now = new Date();
    const from = new Date(now);
    from.setMonth(now.getMonth() - MONTHS_BACK);
    // A day that the month lacks has run over into the next one.
    if (from.getDate() !== now.getDate()) from.setDate(0);
    return getPeriods(from, now);
  },
};

/**
 * The common beginning of the keys of these months, by which React Query can match them all at
 * once.
 */
export const olderPeriodsKey = ['olderPeriodEntries'];

/** The periods of a month that the other query does not reach. */
export const olderPeriodsQuery = (month: Month) =>
  queryOptions({
    queryKey: [...olderPeriodsKey, month],
    // Months compare as strings in the order of time. In May 2024 the newest month allowed is
    // "2024-02", which is included because the recent query may begin in the middle of it.
    queryFn: () => getPeriods(toDate(firstDay(month)), toDate(firstDay(turnMonth(month, 1)))),
    enabled: month <= turnMonth(monthOf(today()), -MONTHS_BACK),
  });

interface PeriodDates {
  start: Day;
  end: Day;
}

/**
 * `find` looks for an entry with the same start and the same end, by which one that is already
 * stored can be told from a new one.
 */
export const createPeriodEntry = sendOnce({
  send: ({ start, end }: PeriodDates) =>
    addEntry(PERIOD, { start: momentOf(start), end: momentOf(end) }),
  find: async ({ start, end }) =>
    (await getPeriods(toDate(start), new Date())).find(
      (one) => one.start === start && one.end === end,
    ),
});

/**
 * The id names the entry, so both of its days may change.
 */
export const updatePeriodEntry = ({ entryId, start, end }: PeriodDates & { entryId: number }) =>
  call('/user/period-tracker/entry', {
    method: 'PUT',
    body: {
      entryId,
      start: momentOf(start),
      end: momentOf(end),
      device: device.makerAndModel(),
    },
  });

export const notesKey = ['periodNotes'];
export const notesQuery = (day: Day) =>
  queryOptions({ queryKey: [...notesKey, day], queryFn: () => fetchPeriodNotes(day) });

/** A note belongs to the moment at which it is saved. */
export const savePeriodNote = (note: string) =>
  post('/user/period-tracker/note', { note }, 'Failed to save note');

export async function fetchPeriodNotes(date: Day): Promise<PeriodNote[]> {
  const failure = 'Failed to fetch notes';
  const asked = call(`/user/period-tracker/note${query({ date })}`, { failure });
  return (await orNone(periodNotes, asked)).notes;
}
