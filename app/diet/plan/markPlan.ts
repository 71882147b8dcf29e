import { MEAL_TYPES } from '../mealTypes';
import type { FoodTimeline, PlannedMeal } from '../records';

interface MarkedMeal extends PlannedMeal {
  /** Whether it has been eaten on the shown day. */
  present: boolean;
  /** The entry of that day; none while the day has not been read again since it was added. */
  trackMealID?: number;
}

const KEPT = ['food_id', 'serving_id', 'quantity'] as const;

/**
 * The plan beside what has been eaten on a day. A planned breakfast that was eaten for lunch is still
 * to come, and of two equal entries the last one stands for the plan's.
 */
export const markPlan = (
  plan: FoodTimeline<PlannedMeal>,
  eaten: FoodTimeline<PlannedMeal> | undefined,
  added: readonly number[] = [],
): FoodTimeline<MarkedMeal> =>
  Object.fromEntries(
    MEAL_TYPES.map(({ key }) => [
      key,
      plan[key].map((meal) => {
        const entry = eaten?.[key].findLast((one) =>
          KEPT.every((name) => one[name] === meal[name]),
        );
        return {
          ...meal,
          present: Boolean(entry) || added.includes(meal.id),
          trackMealID: entry?.id,
        };
      }),
    ]),
  ) as FoodTimeline<MarkedMeal>;
