import { useState } from 'react';
import type { Day } from '../../core/dates/day';
import { rounded } from '../../core/numbers';
import { showSnackbar } from '../../ui/snackbar';
import { useLeave } from '../../ui/useGoBack';
import { type Tracker, trackerKeys } from '../api';
import { bookedAt } from '../days';
import { useEntryChange } from '../useEntryChange';
import { useShownDay } from '../useShownDay';

interface Ways<Readings> {
  tracker: Tracker;
  /** The day of the tracker that opened the form. */
  opened: Day;
  add: (readings: Readings, day: Day) => Promise<unknown>;
  /** What the tracker's chart of a day holds. */
  get: (day: Day) => Promise<{ records: { date: string }[] }>;
  failure: string;
}

/** Books the readings of a form and closes it; a refused one stays open. */
export function useAddReadings<Readings extends object>({
  tracker,
  opened,
  add,
  get,
  failure,
}: Ways<Readings>) {
  const leave = useLeave();
  const { day, dayNow } = useShownDay(opened);
  /** What was booked later with the same figures comes from this form. */
  const [since] = useState(() => bookedAt(opened));
  return useEntryChange({
    query: { queryKey: trackerKeys.data(tracker, day), queryFn: () => get(day) },
    send: (readings: Readings) => add(readings, dayNow()),
    holds: ({ records }, readings) =>
      records.some(
        (record) => Date.parse(record.date) >= Date.parse(since) && hasFigures(record, readings),
      ),
    onSuccess: () => leave(),
    onError: () => showSnackbar(failure),
    lost: 'Your readings were not saved',
  });
}

/** A server may keep fewer decimals than it was sent. */
const hasFigures = (record: object, readings: object) =>
  Object.entries(readings).every(
    ([key, value]) =>
      rounded(Number((record as Record<string, unknown>)[key]), 1) === rounded(Number(value), 1),
  );
