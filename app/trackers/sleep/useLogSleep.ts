import type { Day } from '../../core/dates/day';
import { TRACKER_IDS } from '../../core/store/records';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { addTrackerData, getTrackerPeriodData, trackerKeys } from '../api';
import { readAgain } from '../readAgain';
import { daysAround, type Interval, overlapping, overlapText } from './sleep';

const { SLEEP } = TRACKER_IDS;

/** The press that changed the sleeps waits for it. */
export const showSleeps = () => readAgain(trackerKeys.allData(SLEEP), trackerKeys.allSleeps);

interface NewSleep {
  day: Day;
  interval: Interval;
}

/**
 * Stores a sleep unless there is another at that time. The sleeps are asked for each time: one whose
 * answer got lost is among them.
 */
export function useLogSleep() {
  return useChange({
    async mutationFn({ day, interval }: NewSleep) {
      const days = daysAround(interval, day);
      const logged = await Promise.all(days.map((one) => getTrackerPeriodData(SLEEP, one))).catch(
        () => undefined,
      );
      if (!logged) {
        return showSnackbar('Unable to validate overlap right now. Please try again.');
      }
      const other = overlapping(logged.flat(), interval);
      if (other) return showSnackbar(overlapText(other), { long: true });
      const [start, end] = [interval.start.toISOString(), interval.end.toISOString()];
      await addTrackerData({ trackerId: SLEEP, start, end, day });
      showSnackbar('Sleep logged successfully!');
      await showSleeps();
    },
    onError() {
      showSnackbar('Failed to add sleep data. Please try again.');
      return showSleeps();
    },
  });
}
