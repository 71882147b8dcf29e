import type { Day } from '../../core/dates/day';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { query } from '../../core/http/path';
import { device } from '../../core/platform/device';
import { addEntry, PERIOD } from '../entries';

export interface PeriodDates {
  startDate: Date;
  endDate: Date;
}

export const createPeriodEntry = ({ startDate, endDate }: PeriodDates) =>
  addEntry(PERIOD, { start: startDate, end: endDate });

export const updatePeriodEntry = ({
  entryId,
  startDate,
  endDate,
}: PeriodDates & { entryId: number }) =>
  call<{ message?: string } | null>('/user/period-tracker/entry', {
    method: 'PUT',
    body: { entryId, start: startDate, end: endDate, device: device.makerAndModel() },
  });

export interface PeriodNote {
  id: number;
  note: string;
  created_at: string;
}

/** A note belongs to the moment at which it is saved. */
export const savePeriodNote = (note: string) =>
  post<{ message?: string } | null>('/user/period-tracker/note', { note }, 'Failed to save note');

export const fetchPeriodNotes = async (date: Day): Promise<PeriodNote[]> =>
  listOf(
    (
      await call<{ notes?: PeriodNote[] } | null>(`/user/period-tracker/note${query({ date })}`, {
        failure: 'Failed to fetch notes',
      })
    )?.notes,
    'note',
  );
