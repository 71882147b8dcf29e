/*
 * Holds the requests a dietitian makes for one client, with the cache keys they are stored under.
 * Answers pass through the readers of the records before a screen sees them. daysOf bundles key,
 * reading and booking of a day into the form that usePlanTracking works with, and planMeals
 * compares with the stored plan through getPlannedMeals.
 */
import type { Day } from '../../core/dates/day';
import { call, post } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import { path } from '../../core/http/path';
import { takeAway } from '../../core/http/takeAway';
import { anything, list, record } from '../../core/kinds';
import type { UntrackedMeal } from '../../core/store';
import { mealKeys } from '../api';
import { allMeals, type PlanDays, storeOnce } from '../diary';
import {
  type FoodDetails,
  type FoodHit,
  type FoodTimeline,
  foodDetails,
  foodHits,
  type MealsByDate,
  mealsByDate,
  type PlannedMeal,
  plan,
  type Vitals,
  vitals,
} from '../records';

// What a dietitian sees and does for one client. Each key names the client, so that nobody is shown as
// another one.

export const clientKeys = {
  // The client comes last, so these keys still begin with the shared meal keys, and whatever is
  // invalidated by such a beginning reaches them as well.
  day: (day: Day, client: number) => [...mealKeys.day(day), client],
  plan: (client: number) => [...mealKeys.plans, client],
  vitals: (client: number) => ['PROVIDER_VITALS', client],
  frequent: (client: number) => [...mealKeys.frequent, client],
  search: (text: string, client: number) => [...mealKeys.search(text), client],
  food: (id: number, client: number) => [...mealKeys.food(id), client],
};

/**
 * mealsByDate brings its own value for a day without meals: empty lists and 0 kcal.
 */
export const getMeals = (day: Day, client: number): Promise<MealsByDate> =>
  orNone(mealsByDate, call(path`/meal-tracker/food/Providertrackedmeals/${day}/${client}`));

export const getPlannedMeals = (client: number): Promise<FoodTimeline<PlannedMeal>> =>
  orNone(plan, call(path`/meal-tracker/food/providerplannedMeals/${client}`));

export const getVitals = (client: number): Promise<Vitals[]> =>
  orNone(list(vitals), call(path`/meal-tracker/food/get-vitals-provider/${client}`));

export const getFrequentFoods = (client: number): Promise<FoodHit[]> =>
  orNone(foodHits, call(path`/meal-tracker/food/providerfrequentMeals/${client}`));

/**
 * Read directly and not through orNone: a food without its details has no empty form that could be
 * shown.
 */
export const getFood = async (id: number, client: number): Promise<FoodDetails> =>
  foodDetails(await call(path`/meal-tracker/food/providerfooddetails/${id}/${client}`));

/** Adds the meals to the client's plan. */
export const planMeals = storeOnce(
  ({ meals, client = 0 }: { meals: UntrackedMeal[]; client?: number }) =>
    post(path`/meal-tracker/food/ProviderInsertDietPlanMeals/${client}`, meals),
  async ({ client = 0 }) => allMeals(await getPlannedMeals(client)),
);

/** The server tells in its own way that it has added a meal. */
const outcome = record({ status: anything });

/** The client's days, and how the dietitian books planned meals on them. */
export const daysOf = (client: number): PlanDays => ({
  // The same key and the same request as the tracker's query of the day, so both mean one cache
  // entry.
  key: (day) => clientKeys.day(day, client),
  read: (day) => getMeals(day, client),
  async track({ food_id, name, serving_id, quantity, mealType: type_id }, date) {
    const meal = { food_id, name, serving_id, quantity, type_id, date, dietician: 1 };
    const answer = await post(
      path`/meal-tracker/food/provider/trackedmeals/insert/${client}`,
      meal,
    );
    // An answer that arrives is not enough: a missing, empty or 0 status counts as a refusal. The
    // error ends the booking before the meal is noted as added, and the failure text is shown
    // instead.
    if (!outcome.read(answer)?.status) throw new Error('The server has not added the meal');
  },
  failure: 'Failed to add meal. Please try again.',
});

/**
 * The request is wrapped in a function, so nothing is sent until takeAway calls it.
 */
export const deleteTrackedMeal = (id: number, client: number) =>
  takeAway(() =>
    call(path`/meal-tracker/food/provider/deleteMeal/${id}/${client}`, { method: 'DELETE' }),
  );

export const deletePlannedMeal = (id: number, client: number) =>
  takeAway(() =>
    call(path`/meal-tracker/food/provider/deleteDietMeal/${id}/${client}`, { method: 'DELETE' }),
  );
