import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { addEntry, PREGNANCY } from '../entries';

/** Follows a pregnancy from the first day of the last period on. */
export const createPregnancyEntry = (startDate: Date) =>
  addEntry(PREGNANCY, { start: startDate, end: new Date(), value: 1 });

interface PregnancyChange {
  id: number;
  /** 0 ends the tracking. */
  value?: number;
  startDate?: Date;
  endDate?: Date;
}
export const updatePregnancyEntry = ({ id, value, startDate, endDate }: PregnancyChange) =>
  call<{ message?: string } | null>(path`/user/pregnancy-tracker/entry/${id}`, {
    method: 'PUT',
    body: { start: startDate, value, end: endDate },
  });
