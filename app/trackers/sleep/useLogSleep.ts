import { timeout } from '../../core/flow/timeout';
import { LOOK_MS } from '../../core/http/arrive';
import { isAfterSession, mayHaveArrived } from '../../core/http/errors';
import { readAgain } from '../../core/http/readAgain';
import { TRACKER_IDS } from '../../core/store/records';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { addTrackerData, getTrackerPeriodData, trackerKeys } from '../api';
import { dayOf, daysAround, type Interval, overlapping, overlapText } from './sleep';

const { SLEEP } = TRACKER_IDS;

/** The press that changed the sleeps waits for it. */
export const showSleeps = () => readAgain(trackerKeys.allData(SLEEP), trackerKeys.allSleeps);

/**
 * Stores a sleep unless there is another at that time, for which the sleeps are asked each time. They
 * also tell whether one arrived whose answer got lost.
 */
export function useLogSleep() {
  const { mutate, isPending } = useChange({
    about: ['logSleep'],
    async mutationFn(interval: Interval) {
      const findOther = async () => {
        const days = daysAround(interval).map((day) => getTrackerPeriodData(SLEEP, day));
        return overlapping((await Promise.all(days)).flat(), interval);
      };
      const other = await findOther().catch((error) => {
        if (isAfterSession(error)) throw error;
        return null;
      });
      if (other === null) {
        return showSnackbar('Unable to validate overlap right now. Please try again.');
      }
      if (other) {
        showSnackbar(overlapText(other), { long: true });
        // It may be this very one, whose answer got lost, and is not on show then.
        return showSleeps();
      }
      const [start, end] = [interval.start.toISOString(), interval.end.toISOString()];
      try {
        await addTrackerData({ trackerId: SLEEP, start, end, day: dayOf(interval) });
      } catch (error) {
        const hasArrived = mayHaveArrived(error) && (await timeout(LOOK_MS, findOther()));
        if (!hasArrived) throw error;
      }
      showSnackbar('Sleep logged successfully!');
      await showSleeps();
    },
    onError: () => showSnackbar('Failed to add sleep data. Please try again.'),
  });
  return { mutate, isLogging: isPending };
}
