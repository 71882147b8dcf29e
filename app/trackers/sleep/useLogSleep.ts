/*
 * Checks a new sleep against those the server lists and stores it only if none overlaps. The order
 * matters: the list is fetched first, a failure to get it ends the attempt, and only then does
 * `storeSleep` run. Whatever the outcome, `showSleeps` follows.
 */
import { localDay } from '../../core/dates/day';
import { isAfterSession } from '../../core/http/errors';
import { lookInTime } from '../../core/http/look';
import { tellRefusal } from '../../core/http/queryClient';
import { sendOnce } from '../../core/http/sendOnce';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { addTrackerData } from '../api';
import { dayOf, type Interval, overlapping, overlapText } from './sleep';
import { showSleeps, sleepsAround } from './sleeps';

const { SLEEP } = TRACKER_IDS;

const storeSleep = sendOnce({
  send: ({ start, end }: Interval) =>
    addTrackerData({
      trackerId: SLEEP,
      start: start.toISOString(),
      end: end.toISOString(),
      day: dayOf({ start, end }),
    }),
  // A stored sleep is recognised by the exact text of its start and end, so both sides need the
  // form that `toISOString` writes.
  find: async (interval) =>
    (await sleepsAround(dayOf(interval))).find(
      ({ start, end }) =>
        start === interval.start.toISOString() && end === interval.end.toISOString(),
    ),
});

/** Stores a sleep unless there is another at that time, for which the sleeps are asked each time. */
export function useLogSleep() {
  const { mutate, isPending } = useChange({
    about: ['logSleep'],
    async mutationFn(interval: Interval) {
      // For a night from the 8th to the 9th this asks for the 7th to the 10th.
      const near = sleepsAround(localDay(interval.start), dayOf(interval));
      const sleeps = await lookInTime(near).catch((error) => {
        // The end of a session goes on to `onError`. Other failures become `undefined`, which is
        // not the same as an empty list: that one means nothing is in the way.
        if (isAfterSession(error)) throw error;
        return undefined;
      });
      if (!sleeps) {
        return showFailure('Unable to validate overlap right now. Please try again.');
      }
      const other = overlapping(sleeps, interval);
      if (other) return showSnackbar(overlapText(other), { long: true });
      await storeSleep(interval);
      showSnackbar('Sleep logged successfully!');
    },
    onError: tellRefusal('Failed to add sleep data. Please try again.'),
    onSettled: showSleeps,
  });
  return { mutate, isLogging: isPending };
}
