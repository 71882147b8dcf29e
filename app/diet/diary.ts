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
  failure: string;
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

/** What was there before a meal was first sent. */
const earlier = new WeakMap<object, Set<number>>();

const hasArrived = (meal: { name: string }, there: PlannedMeal[]) => {
  const before = earlier.get(meal);
  // A food of one's own may have been sent with a blank at its end, which the server drops.
  const names = [meal.name, meal.name.trim()];
  return (
    before !== undefined && there.some(({ id, name }) => names.includes(name) && !before.has(id))
  );
};

/**
 * Stores meals once. The server takes the same meal as often as it is sent, since people do eat the
 * same twice: when an answer gets lost, what is there now tells whether the meals have arrived. With
 * the connection gone it cannot be asked, so the next try asks first, and sends what is missing.
 */
export async function storeOnce<Meal extends { name: string }>(
  meals: Meal[],
  send: (meals: Meal[]) => Promise<unknown>,
  known: () => Promise<PlannedMeal[]>,
  read: () => Promise<PlannedMeal[]>,
): Promise<void> {
  const isRetry = meals.some((meal) => earlier.has(meal));
  const there = await (isRetry ? read() : known().catch(() => undefined));
  const missing = meals.filter((meal) => !hasArrived(meal, there ?? []));
  if (missing.length === 0) return;
  if (there) {
    const ids = new Set(there.map(({ id }) => id));
    for (const meal of missing) earlier.set(meal, ids);
  }
  await arrive(
    () => send(missing),
    async () => {
      const now = await read();
      return missing.every((meal) => hasArrived(meal, now));
    },
  );
}

/** Stores what has been eaten, once. */
export function enter<Meal extends { name: string; date: Day }>(
  diary: Diary,
  meals: Meal[],
  send: (meals: Meal[]) => Promise<unknown>,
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
