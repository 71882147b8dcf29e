import type { QueryKey } from '@tanstack/react-query';
import type { Day } from '../core/dates/day';
import { queryClient } from '../core/http/queryClient';
import { sendOnce } from '../core/http/sendOnce';
import { MEAL_TYPES } from './mealTypes';
import type { FoodTimeline, MealsByDate, PlannedMeal } from './records';

/** Days that planned meals are booked on: the user's own, or those of an expert's client. */
export interface PlanDays {
  key: (day: Day) => QueryKey;
  read: (day: Day) => Promise<MealsByDate>;
  track: (meal: PlannedMeal, day: Day) => Promise<unknown>;
  /** Said of whatever fails, in place of the server's reason. */
  failure: string;
}

export const allMeals = <Meal>(timeline: FoodTimeline<Meal>): Meal[] =>
  MEAL_TYPES.flatMap(({ key }) => timeline[key]);

/** Reads it anew, for all screens that show it. */
export const readDay = ({ key, read }: PlanDays, day: Day): Promise<MealsByDate> =>
  queryClient.fetchQuery({
    queryKey: key(day),
    queryFn: () => read(day),
    staleTime: 0,
    retry: false,
  });

/** A meal as it is sent. A plan has no days, and a photo tells its type for all. */
export interface SentMeal {
  name: string;
  quantity: number;
  food_id?: number;
  serving_id?: number;
  type_id?: string;
  date?: Day;
}
export type StoredMeal = Pick<PlannedMeal, 'name' | 'quantity' | 'mealType'> &
  Omit<SentMeal, 'type_id'>;

/** Whether a meal is stored as it was sent: the same of another type, day or size is another one. */
const isMeal = (sent: SentMeal, stored: StoredMeal): boolean =>
  // A food of one's own may have been sent with a blank at its end, which the server drops.
  stored.name.trim() === sent.name.trim() &&
  Math.abs(stored.quantity - sent.quantity) < 0.001 &&
  // What is sent for a plan names a day, which a plan does not keep.
  (['food_id', 'serving_id', 'date'] as const).every(
    (key) =>
      [sent[key], stored[key]].includes(undefined) || String(stored[key]) === String(sent[key]),
  ) &&
  (sent.type_id ?? stored.mealType) === stored.mealType;

/** Whether all of them are there, as often as they were sent. */
export function areThere(sent: readonly SentMeal[], stored: readonly StoredMeal[]): boolean {
  const left = [...stored];
  return sent.every((meal) => {
    const at = left.findIndex((one) => isMeal(meal, one));
    return left.splice(at, at < 0 ? 0 : 1).length > 0;
  });
}

interface Meals {
  meals: readonly SentMeal[];
  /** Of all of them. */
  type_id?: string;
}
/** Stores meals once. People do eat and plan the same twice: what `read` gave before is none of it. */
export const storeOnce = <Wish extends Meals>(
  send: (wish: Wish) => Promise<unknown>,
  read: (wish: Wish) => Promise<(StoredMeal & { id: number })[]>,
) =>
  sendOnce({
    send,
    before: async (wish: Wish) => (await read(wish)).map(({ id }) => id),
    async find(wish, before) {
      const added = (await read(wish)).filter(({ id }) => !before.includes(id));
      const sent = wish.meals.map((meal) => ({ type_id: wish.type_id, ...meal }));
      return areThere(sent, added) || undefined;
    },
  });
