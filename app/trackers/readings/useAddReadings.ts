import type { Day } from '../../core/dates/day';
import { tellRefusal } from '../../core/http/queryClient';
import { readAgain } from '../../core/http/readAgain';
import { sendOnce } from '../../core/http/sendOnce';
import { rounded } from '../../core/numbers';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { type Tracker, trackerKeys } from '../api';
import { bookedAt } from '../days';
import { useShownDay } from '../useShownDay';

interface Booking<Readings> {
  readings: Readings;
  day: Day;
}

/** Books readings once. People do measure the same twice, so only what was booked since counts as theirs. */
export const bookOnce = <Readings extends object>(
  add: (readings: Readings, day: Day) => Promise<unknown>,
  get: (day: Day) => Promise<{ records: { date: string }[] }>,
) =>
  sendOnce({
    send: ({ readings, day }: Booking<Readings>) => add(readings, day),
    before: async ({ day }) => Date.parse(bookedAt(day)),
    find: async ({ readings, day }, since) =>
      (await get(day)).records.find(
        (record) => Date.parse(record.date) >= since && hasFigures(record, readings),
      ),
  });

/** A server may keep fewer decimals than it was sent. */
const hasFigures = (record: object, readings: object) =>
  Object.entries(readings).every(
    ([key, value]) =>
      rounded(Number((record as Record<string, unknown>)[key]), 1) === rounded(Number(value), 1),
  );

interface Options {
  tracker: Tracker;
  /** The day of the tracker that opened the form. */
  opened: Day;
  /** Books what stands in the form. */
  book: (day: Day) => Promise<unknown>;
  failure: string;
}

/** Books the readings of a form and closes it; a refused one stays open. */
export function useAddReadings({ tracker, opened, book, failure }: Options) {
  const leave = useLeave();
  const { dayNow } = useShownDay(opened);
  return useChange({
    lost: 'Your readings were not saved',
    mutationFn: () => book(dayNow()),
    onSuccess() {
      void readAgain(trackerKeys.allData(tracker));
      leave();
    },
    onError: tellRefusal(failure),
  });
}
