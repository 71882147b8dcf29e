import type { Day } from '../../core/dates/day';
import { takeAway } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import type { UntrackedMeal } from '../../core/store';
import { mealKeys, readDay, readFood, readPlan } from '../api';
import { allMeals, enter, type PlanDays, storeOnce } from '../diary';
import type {
  FoodDetails,
  FoodHit,
  FoodTimeline,
  MealsByDate,
  PlannedMeal,
  Vitals,
} from '../records';

// What a dietitian sees and does for one client. Each key names the client, so that nobody is shown as
// another one.

export const clientKeys = {
  day: (day: Day, client: number) => [...mealKeys.day(day), client],
  plan: (client: number) => [...mealKeys.plans, client],
  vitals: (client: number) => ['PROVIDER_VITALS', client],
  frequent: (client: number) => [...mealKeys.frequent, client],
  search: (text: string, client: number) => [...mealKeys.search(text), client],
  food: (id: number, client: number) => [...mealKeys.food(id), client],
};

export const getMeals = async (day: Day, client: number): Promise<MealsByDate> =>
  readDay(await call(path`/meal-tracker/food/Providertrackedmeals/${day}/${client}`));

export const getPlannedMeals = async (client: number): Promise<FoodTimeline<PlannedMeal>> =>
  readPlan(await call(path`/meal-tracker/food/providerplannedMeals/${client}`));

export const getVitals = async (client: number): Promise<Vitals[]> =>
  listOf(await call<Vitals[]>(path`/meal-tracker/food/get-vitals-provider/${client}`));

export const getFrequentFoods = async (client: number): Promise<FoodHit[]> =>
  listOf(await call<FoodHit[]>(path`/meal-tracker/food/providerfrequentMeals/${client}`), 'id');

export const getFood = async (id: number, client: number): Promise<FoodDetails> =>
  readFood(await call(path`/meal-tracker/food/providerfooddetails/${id}/${client}`));

/** Adds the meals to the client's plan. */
export function planMeals(meals: UntrackedMeal[], client: number): Promise<void> {
  return storeOnce(
    clientKeys.plan(client),
    meals,
    (missing) => post(path`/meal-tracker/food/ProviderInsertDietPlanMeals/${client}`, missing),
    async () => allMeals(await getPlannedMeals(client)),
  );
}

/** The client's days, and how the dietitian books planned meals on them. */
export function daysOf(client: number): PlanDays {
  const days = {
    key: (day: Day) => clientKeys.day(day, client),
    read: (day: Day) => getMeals(day, client),
  };
  return {
    ...days,
    failure: 'Failed to add meal. Please try again.',
    track: ({ food_id, name, serving_id, quantity, mealType }, date) => {
      const meal = { food_id, name, serving_id, quantity, type_id: mealType, date, dietician: 1 };
      return enter(days, [meal], async () => {
        const answer = await post<{ status?: unknown }>(
          path`/meal-tracker/food/provider/trackedmeals/insert/${client}`,
          meal,
        );
        if (!answer?.status) throw new Error('The server has not added the meal');
      });
    },
  };
}

export const deleteTrackedMeal = (id: number, client: number) =>
  takeAway(() =>
    call(path`/meal-tracker/food/provider/deleteMeal/${id}/${client}`, { method: 'DELETE' }),
  );

export const deletePlannedMeal = (id: number, client: number) =>
  takeAway(() =>
    call(path`/meal-tracker/food/provider/deleteDietMeal/${id}/${client}`, { method: 'DELETE' }),
  );
