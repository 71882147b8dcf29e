import type { QueryKey } from '@tanstack/react-query';
import type { Day } from '../core/dates/day';
import { arrive } from '../core/http/arrive';
import { queryClient } from '../core/http/queryClient';
import { MEAL_TYPES } from './mealTypes';
import type { FoodTimeline, MealsByDate, PlannedMeal } from './records';

/** Somebody's days: the user's own, or those of an expert's client. */
export interface Diary {
  key: (day: Day) => QueryKey;
  read: (day: Day) => Promise<MealsByDate>;
}

/** Days that planned meals are booked on. */
export interface PlanDays extends Diary {
  track: (meal: PlannedMeal, day: Day) => Promise<unknown>;
  /** Said of whatever fails, in place of the server's reason. */
  failure?: string;
}

export const allMeals = <Meal>(timeline: FoodTimeline<Meal>): Meal[] =>
  MEAL_TYPES.flatMap(({ key }) => timeline[key]);

/** A day as it shows. One that has not arrived yet is read, and one older than `staleTime`. */
export const knownDay = (
  { key, read }: Diary,
  day: Day,
  staleTime = Number.POSITIVE_INFINITY,
): Promise<MealsByDate> =>
  queryClient.fetchQuery({ queryKey: key(day), queryFn: () => read(day), staleTime, retry: false });

/** How old an answer may be that is to tell which meals are new. */
export const FRESH_MS = 60_000;

/** What was there before meals were first sent, as long as nobody knows whether they have arrived. */
const unsure = new WeakMap<object, Set<number>>();

/**
 * Stores meals once. The server takes the same meal as often as it is sent, since people do eat the
 * same twice: when an answer gets lost, what is there now tells whether the meals have arrived. With
 * the connection gone it cannot be asked, so the next try with the same list asks before it sends.
 */
export async function storeOnce(
  meals: { name: string }[],
  send: () => Promise<unknown>,
  known: () => Promise<PlannedMeal[]>,
  read: () => Promise<PlannedMeal[]>,
): Promise<void> {
  const earlier = unsure.get(meals);
  const before =
    earlier ??
    (await known().then(
      (there) => new Set(there.map(({ id }) => id)),
      () => undefined,
    ));
  const haveArrived = async () => {
    if (!before) return false;
    const added = (await read()).filter(({ id }) => !before.has(id));
    return meals.every(({ name }) => added.some((meal) => meal.name === name));
  };
  if (earlier && (await haveArrived())) return;
  if (before) unsure.set(meals, before);
  await arrive(send, haveArrived);
}

/** Stores what has been eaten, once. */
export function enter(
  diary: Diary,
  meals: { name: string; date: Day }[],
  send: () => Promise<unknown>,
): Promise<void> {
  const days = [...new Set(meals.map(({ date }) => date))];
  const mealsBy = async (read: (day: Day) => Promise<MealsByDate>) =>
    (await Promise.all(days.map(read))).flatMap(({ foodTimeline }) => allMeals(foodTimeline));
  return storeOnce(
    meals,
    send,
    () => mealsBy((day) => knownDay(diary, day, FRESH_MS)),
    () => mealsBy(diary.read),
  );
}
