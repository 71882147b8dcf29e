import { useRef, useState } from 'react';
import type { Day } from '../../core/dates/day';
import { isAfterSession } from '../../core/http/errors';
import { lookFor } from '../../core/http/sendOnce';
import { showFailure } from '../../ui/snackbar';
import { useEachOnce } from '../../ui/useEachOnce';
import { refreshMeals } from '../api';
import { allMeals, knownDay, type PlanDays } from '../diary';
import { mealDay } from '../frame/mealDay';
import type { FoodTimeline, PlannedMeal } from '../records';
import { markPlan } from './markPlan';

interface Addition {
  meal: number;
  day: Day;
  at: number;
}

/**
 * Books planned meals on the shown day, several at a time and each once. `readAt` is when that day was
 * last read: an addition counts until then, and from there on what the day says.
 */
export function usePlanTracking(days: PlanDays, day: Day, readAt: number) {
  const { running: loading, run } = useEachOnce();
  const [added, setAdded] = useState<Addition[]>([]);
  /** Then something may have arrived after the day was read again. */
  const hasFailed = useRef(false);

  async function book(meal: PlannedMeal, plan: FoodTimeline<PlannedMeal>) {
    const on = mealDay();
    try {
      // The day may not have arrived when its plan shows: what was eaten is not booked again.
      const known = await lookFor(knownDay(days, on, hasFailed.current));
      const marked = known ? allMeals(markPlan(plan, known.foodTimeline)) : [];
      const isEaten = marked.some(({ id, present }) => id === meal.id && present);
      if (!isEaten) await days.track(meal, on);
      setAdded((all) => [...all, { meal: meal.id, day: on, at: Date.now() }]);
    } catch (error) {
      hasFailed.current = true;
      if (!isAfterSession(error)) showFailure(days.failure);
    }
    void refreshMeals();
  }
  const add = (meal: PlannedMeal, plan: FoodTimeline<PlannedMeal>) =>
    run(meal.id, () => book(meal, plan));

  const isFresh = (one: Addition) => one.day === day && one.at >= readAt;
  return { add, loading, added: added.filter(isFresh).map(({ meal }) => meal) };
}
