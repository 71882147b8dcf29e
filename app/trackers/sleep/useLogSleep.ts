import { isAfterSession } from '../../core/http/errors';
import { lookInTime } from '../../core/http/look';
import { readSoon } from '../../core/http/readAgain';
import { sendOnce } from '../../core/http/sendOnce';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { addTrackerData, getTrackerPeriodData, trackerKeys } from '../api';
import { dayOf, daysAround, type Interval, overlapping, overlapText } from './sleep';

const { SLEEP } = TRACKER_IDS;

/** The press that changed the sleeps waits for it. */
export const showSleeps = () => readSoon(trackerKeys.allData(SLEEP), trackerKeys.allSleeps);

const storeSleep = sendOnce({
  send: ({ start, end }: Interval) =>
    addTrackerData({
      trackerId: SLEEP,
      start: start.toISOString(),
      end: end.toISOString(),
      day: dayOf({ start, end }),
    }),
  find: async (interval) =>
    (await getTrackerPeriodData(SLEEP, dayOf(interval))).find(
      ({ start, end }) =>
        start === interval.start.toISOString() && end === interval.end.toISOString(),
    ),
});

/** Stores a sleep unless there is another at that time, for which the sleeps are asked each time. */
export function useLogSleep() {
  const { mutate, isPending } = useChange({
    about: ['logSleep'],
    async mutationFn(interval: Interval) {
      const days = daysAround(interval).map((day) => getTrackerPeriodData(SLEEP, day));
      const sleeps = await lookInTime(Promise.all(days)).catch((error) => {
        if (isAfterSession(error)) throw error;
        return undefined;
      });
      if (!sleeps) {
        return showFailure('Unable to validate overlap right now. Please try again.');
      }
      const other = overlapping(sleeps.flat(), interval);
      if (other) return showSnackbar(overlapText(other), { long: true });
      await storeSleep(interval);
      showSnackbar('Sleep logged successfully!');
    },
    onError: () => showFailure('Failed to add sleep data. Please try again.'),
    onSettled: showSleeps,
  });
  return { mutate, isLogging: isPending };
}
