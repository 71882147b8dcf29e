import { toDate } from '../../core/dates/dates';
import { addDays, type Day, today } from '../../core/dates/day';
import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { momentOf } from '../days';
import { addEntry, getSpans, PREGNANCY, recordedDay } from '../entryApi';
import type { SpanRecord } from '../records';
import { isOver, LONGEST, type TrackedPregnancy } from './progress';

const endOf = ({ end_date }: SpanRecord) => Date.parse(end_date) || 0;

/** What ended last holds: a start ends at once, and so does a stop. Null when nothing is tracked. */
export const pregnancyQuery = {
  queryKey: ['pregnancyData'],
  queryFn: async (): Promise<TrackedPregnancy | null> => {
    const from = toDate(addDays(today(), -LONGEST));
    const records = await getSpans(PREGNANCY, from, new Date());
    const last = records.sort((a, b) => endOf(a) - endOf(b)).at(-1);
    const lmpDate = recordedDay(last?.start_date) ?? recordedDay(last?.date);
    if (!last || !lmpDate || isOver(lmpDate) || last.total === 0) return null;
    return { id: last.id, lmpDate };
  },
};

/** Follows a pregnancy from the first day of the last period on. */
export const createPregnancyEntry = (lmp: Day) =>
  addEntry(PREGNANCY, { start: momentOf(lmp), end: new Date(), value: 1 });

/** 0 ends the tracking, and 1 takes it up again. */
export const updatePregnancyEntry = (id: number, value: 0 | 1) =>
  call(path`/user/pregnancy-tracker/entry/${id}`, {
    method: 'PUT',
    body: { value, end: new Date() },
  });
