import { useState } from 'react';
import type { Day } from '../../core/dates/day';
import { lookIfAllowed } from '../../core/http/look';
import { tellRefusal } from '../../core/http/queryClient';
import { useEachOnce } from '../../ui/useEachOnce';
import { refreshMeals } from '../api';
import { allMeals, type PlanDays, readDay } from '../diary';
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

  async function book(meal: PlannedMeal, plan: FoodTimeline<PlannedMeal>) {
    const on = mealDay();
    try {
      // The client, their dietitian, or a press whose answer got lost may have booked it meanwhile.
      const known = await lookIfAllowed(readDay(days, on));
      const marked = known ? allMeals(markPlan(plan, known.foodTimeline)) : [];
      const isEaten = marked.some(({ id, present }) => id === meal.id && present);
      if (!isEaten) await days.track(meal, on);
      setAdded((all) => [...all, { meal: meal.id, day: on, at: Date.now() }]);
    } catch (error) {
      tellRefusal(days.failure)(error);
    }
    void refreshMeals();
  }
  const add = (meal: PlannedMeal, plan: FoodTimeline<PlannedMeal>) =>
    run(meal.id, () => book(meal, plan));

  const isFresh = (one: Addition) => one.day === day && one.at >= readAt;
  return { add, loading, added: added.filter(isFresh).map(({ meal }) => meal) };
}
