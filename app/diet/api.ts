import { api } from '../core/config/servers';
import type { Day } from '../core/dates/day';
import { photoAt } from '../core/files/filePickers';
import { call, post, refusal } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { unreachable } from '../core/http/errors';
import { lookInTime } from '../core/http/look';
import { orNone } from '../core/http/orNone';
import { path } from '../core/http/path';
import { queryClient } from '../core/http/queryClient';
import type { Newest } from '../core/http/saveOver';
import { takeAway } from '../core/http/takeAway';
import { flag, list, maybe, needed, number, record } from '../core/kinds';
import type { UntrackedMeal } from '../core/store';
import { allMeals, type PlanDays, storeOnce } from './diary';
import {
  type AnalyzedItem,
  type CustomFood,
  type FoodDetails,
  type FoodHit,
  type FoodTimeline,
  foodDetails,
  foodHits,
  type MealAnalysis,
  type MealsByDate,
  type MealType,
  mealAnalysis,
  mealsByDate,
  type PlannedMeal,
  plan,
  type Vitals,
  vitals,
} from './records';

// Every function here throws when the server refuses or cannot be reached: a lost connection must not
// pass for an empty day, a missing plan or a stored meal.

export const mealKeys = {
  /** Every day's meals, of the user and of an expert's clients. */
  allDays: ['MEALSBYDATE'],
  day: (day: Day) => [...mealKeys.allDays, `${day}T00:00:00.000Z`],
  /** What the dietitian has planned, for the user and for an expert's clients. */
  plans: ['PLANNED_MEALS'],
  planCheck: ['DIET_PLAN_ACTIVE'],
  vitals: ['VITALS'],
  frequent: ['FREQUENT_MEALS'],
  food: (id: number) => ['FoodDetails', id],
  searches: ['FOOD_SEARCH'],
  search: (text: string) => [...mealKeys.searches, text],
  picture: (name: string) => ['SERPIMAGE', name],
  analysis: (imageUri: string) => ['analyze-meal', imageUri],
};

/** After a change of what has been eaten: the plan's marks follow from it. */
export const refreshMeals = () =>
  Promise.all([
    queryClient.invalidateQueries({ queryKey: mealKeys.allDays }),
    queryClient.invalidateQueries({ queryKey: mealKeys.plans }),
  ]);

export const getMeals = (day: Day): Promise<MealsByDate> =>
  orNone(mealsByDate, call(path`/meal-tracker/food/trackedmeals/${day}`));

/** What the days of some meals hold. */
async function eatenBeside({ meals }: { meals: readonly { date: Day }[] }) {
  const read = async (date: Day) =>
    allMeals((await getMeals(date)).foodTimeline).map((meal) => ({ ...meal, date }));
  return (await Promise.all([...new Set(meals.map(({ date }) => date))].map(read))).flat();
}

export const trackMeals = storeOnce(
  ({ meals }: { meals: UntrackedMeal[] }) => post('/meal-tracker/food/insertTrackedMeals/', meals),
  eatenBeside,
);

/** The user's own days, and how a planned meal comes into them. */
export const myPlanDays: PlanDays = {
  key: mealKeys.day,
  read: getMeals,
  track: ({ food_id, name, serving_id, quantity, mealType: type_id }, date) => {
    const meal = { food_id, name, serving_id, quantity, type_id, date };
    return post('/meal-tracker/food/trackedmeals/singleinsert', meal);
  },
  failure: 'Something went wrong',
};

const outcome = record({ status: number });
const isDone = (answer: unknown) => outcome.read(answer)?.status === 1;

export const deleteMeal = (id: number, day: Day) =>
  takeAway(async () => {
    const answer = await call(path`/meal-tracker/food/deleteMeal/${id}`, { method: 'DELETE' });
    if (isDone(answer)) return;
    // So it also says that there is no such meal.
    const left = allMeals((await lookInTime(getMeals(day))).foodTimeline);
    if (left.some((meal) => meal.id === id)) throw new Error('Something went wrong');
  });

interface MealUpdate {
  /** The id of the tracked meal. */
  mealID: number;
  /** The id of the serving. */
  serving: number;
  quantity: number;
}
/** Tells whether the meal was there to be changed. */
export const updateMeal = async (update: MealUpdate): Promise<boolean> =>
  isDone(await call('/meal-tracker/food/updateMeal/', { method: 'PATCH', body: update }));

export const getVitals = (): Promise<Vitals[]> =>
  orNone(list(vitals), call('/meal-tracker/food/get-vitals'), mealKeys.vitals);

export const sendVitals = (newest: Newest<Vitals>) =>
  post('/meal-tracker/food/user-vitals', newest);

export const getFrequentFoods = (): Promise<FoodHit[]> =>
  orNone(foodHits, call('/meal-tracker/food/frequentMeals/'));

/** Among the foods of the user, or of an expert's client. */
export const searchFoods = (text: string, client?: number): Promise<FoodHit[]> => {
  const address =
    client === undefined
      ? path`/meal-tracker/food/search/${text}`
      : path`/meal-tracker/food/providersearch/${text}/${client}`;
  return orNone(foodHits, call(address));
};

export const getFood = async (id: number): Promise<FoodDetails> =>
  foodDetails(await call(path`/meal-tracker/food/fooddetails/${id}`));

/** The address of a picture of the food, as plain text; empty when there is none. */
export async function getFoodPicture(name: string): Promise<string> {
  const response = await makeRequest(api + path`/meal-tracker/food//meal-image-serp/${name}`);
  if (!response.ok) throw refusal(response, null, 'Something went wrong');
  return response.text();
}

const ofNewFood = record({ id: maybe(number) });
/** Describes a food of the user's own, or of an expert's client, and gives its id. */
export async function addCustomFood(food: CustomFood, client?: number): Promise<number> {
  const address =
    client === undefined
      ? '/meal-tracker/food/insertcustommeal/'
      : path`/meal-tracker/food/providerinsertcustommeal/${client}`;
  // An answer that does not name the food leaves open what has become of it.
  return ofNewFood.read(await post(address, food))?.id ?? unreachable();
}

/** Fails with the server's reason. */
export async function analyzeMeal(imageUri: string, mealType: MealType): Promise<MealAnalysis> {
  const photo = await photoAt(imageUri, 'meal-image.jpg');
  const form = new FormData();
  form.append('image', photo.blob, photo.name);
  form.append('mealType', mealType);
  const failure = 'something went wrong';
  const answer = await post('/user/tracker/diet-planner/analyze-meal', form, failure);
  // Nothing readable is no photo without food: another try may see some.
  return needed(mealAnalysis, failure)(answer);
}

interface PhotoMeal {
  meals: (AnalyzedItem & { date: Day })[];
  type_id: string;
}
/** Stores the foods of a photo. */
export const saveAnalyzedMeal = storeOnce(
  ({ meals, type_id: mealType }: PhotoMeal) =>
    post('/user/tracker/diet-planner/save-analyzed-meal', { mealType, meals }),
  eatenBeside,
);

const planCheck = record({ planActive: flag });
/** Whether the user has a diet plan. */
export const hasDietPlan = async (): Promise<boolean> =>
  (await orNone(planCheck, call('/meal-tracker/food/check-user-plan'))).planActive;

export const getPlannedMeals = (): Promise<FoodTimeline<PlannedMeal>> =>
  orNone(plan, call('/meal-tracker/food/plannedMeals/'));
