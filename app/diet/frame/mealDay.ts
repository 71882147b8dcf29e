import { type Day, today } from '../../core/dates/day';
import { type DayRecord, recordDay } from '../../core/dates/monthStrip';
import { mealTrackerActions, store, typedUseSelector } from '../../core/store';
import { useClock } from '../../ui/useClock';
import { refreshMeals } from '../api';

// The day whose meals all of these screens show. It outlives the tracker, until the user signs out.

const dayOf = (chosen: ReturnType<typeof store.getState>['mealTracker']['selectedDate']): Day =>
  chosen && !chosen.isToday ? recordDay(chosen) : today();

/** For what is stored now: the screen may not have noticed midnight yet. */
export const mealDay = () => dayOf(store.getState().mealTracker.selectedDate);

export function useMealDay(): { day: Day; isChosen: boolean } {
  const chosen = typedUseSelector((state) => state.mealTracker.selectedDate);
  const day = useClock(() => dayOf(chosen));
  return { day, isChosen: chosen !== null };
}

export function chooseMealDay(day: Day, record: DayRecord): void {
  store.dispatch(mealTrackerActions.updateSelectedDate({ ...record, isToday: day === today() }));
  void refreshMeals();
}

export const showToday = (): void =>
  void store.dispatch(mealTrackerActions.updateSelectedDate(null));
