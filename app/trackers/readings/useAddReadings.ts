import { useRef } from 'react';
import type { Day } from '../../core/dates/day';
import { ConnectivityError } from '../../core/http/errors';
import { rounded } from '../../core/numbers';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { type Tracker, trackerKeys } from '../api';
import { bookedAt, type Instant } from '../days';
import { readAgain } from '../readAgain';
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

interface Attempt<Readings> {
  readings: Readings;
  day: Day;
  since: Instant;
}

/**
 * Books the readings of a form and closes it; a refused one stays open. When an answer gets lost, the
 * readings may have arrived all the same, so the tracker is read before they would be stored twice.
 */
export function useAddReadings<Readings extends object>({
  tracker,
  opened,
  add,
  get,
  failure,
}: Ways<Readings>) {
  const leave = useLeave();
  const { dayNow } = useShownDay(opened);
  const unanswered = useRef<Attempt<Readings>>(undefined);

  async function hasArrived({ readings, day, since }: Attempt<Readings>): Promise<boolean> {
    const { records } = await get(day);
    return records.some(
      (record) => Date.parse(record.date) >= Date.parse(since) && holds(record, readings),
    );
  }

  return useChange<void, Readings>({
    mutationFn: async (readings) => {
      const before = unanswered.current;
      if (before && (await hasArrived(before))) {
        unanswered.current = undefined;
        if (holds(before.readings, readings)) return;
      }
      const day = dayNow();
      const attempt = { readings, day, since: bookedAt(day) };
      try {
        await add(readings, day);
      } catch (error) {
        const isUnknown = error instanceof ConnectivityError;
        unanswered.current = isUnknown ? attempt : undefined;
        if (!isUnknown || !(await hasArrived(attempt).catch(() => false))) throw error;
      }
    },
    onSuccess: () => {
      void readAgain(trackerKeys.allData(tracker));
      leave();
    },
    onError: () => showSnackbar(failure),
  });
}

/** Whether a record has these figures; a server may keep fewer decimals. */
const holds = (record: object, readings: object) =>
  Object.entries(readings).every(
    ([key, value]) =>
      rounded(Number((record as Record<string, unknown>)[key]), 1) === rounded(Number(value), 1),
  );
