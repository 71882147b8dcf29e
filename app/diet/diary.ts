import type { QueryKey } from '@tanstack/react-query';
import type { Day } from '../core/dates/day';
import { timeout } from '../core/flow/timeout';
import { LOOK_MS } from '../core/http/arrive';
import { isRefusal } from '../core/http/errors';
import { queryClient } from '../core/http/queryClient';
import { onSessionEnd } from '../core/session/endSession';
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

/** A day as it shows. One that has not arrived yet is read. */
export const knownDay = ({ key, read }: Diary, day: Day): Promise<MealsByDate> =>
  queryClient.fetchQuery({
    queryKey: key(day),
    queryFn: () => read(day),
    staleTime: Number.POSITIVE_INFINITY,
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
  /** 1 when the dietitian has added it. */
  dietician?: number;
}
type StoredMeal = PlannedMeal & Pick<SentMeal, 'date' | 'dietician'>;

/** Whether a meal is stored as it was sent: the same of another type, day or size is another one. */
export const isMeal = (sent: SentMeal, stored: StoredMeal): boolean =>
  // A food of one's own may have been sent with a blank at its end, which the server drops.
  stored.name.trim() === sent.name.trim() &&
  Math.abs(stored.quantity - sent.quantity) < 0.001 &&
  // What is sent for a plan names a day, which a plan does not keep.
  (['food_id', 'serving_id', 'date'] as const).every(
    (key) =>
      [sent[key], stored[key]].includes(undefined) || String(stored[key]) === String(sent[key]),
  ) &&
  (sent.type_id ?? stored.mealType) === stored.mealType &&
  Boolean(stored.dietician) === Boolean(sent.dietician);

/** What is eaten on some days. */
export const eatenOn = async ({ read }: Diary, days: Day[]): Promise<StoredMeal[]> =>
  (
    await Promise.all(
      [...new Set(days)].map(async (date) =>
        allMeals((await read(date)).foodTimeline).map((meal) => ({ ...meal, date })),
      ),
    )
  ).flat();

/** Meals that have left and may have arrived, with what was there before. */
const doubtful = new Map<string, Set<number>>();
onSessionEnd(() => doubtful.clear());

/**
 * Stores meals once. The server takes the same meal as often as it is sent, since people do eat the
 * same twice: when an answer gets lost, what is there now tells whether the meals have arrived. With
 * the connection gone it cannot be asked, so the next try asks first, and sends what is missing. A meal
 * that was taken out meanwhile and chosen again is the same.
 */
export async function storeOnce<Meal extends SentMeal>(
  place: QueryKey,
  meals: Meal[],
  send: (meals: Meal[]) => Promise<unknown>,
  read: () => Promise<StoredMeal[]>,
): Promise<void> {
  const nameOf = (meal: Meal) => JSON.stringify([place, meal]);
  const missingIn = (there: StoredMeal[]) => {
    const left = [...there];
    return meals.filter((meal) => {
      const before = doubtful.get(nameOf(meal));
      const at = left.findIndex((one) => before && !before.has(one.id) && isMeal(meal, one));
      // Who has eaten the same twice has it there twice.
      if (at >= 0) left.splice(at, 1);
      return at < 0;
    });
  };
  const forget = () => {
    for (const meal of meals) doubtful.delete(nameOf(meal));
  };
  const there = await read();
  const missing = missingIn(there);
  const ids = new Set(there.map(({ id }) => id));
  for (const name of missing.map(nameOf)) doubtful.set(name, doubtful.get(name) ?? ids);
  try {
    if (missing.length > 0) await send(missing);
  } catch (error) {
    const now = isRefusal(error) ? [] : await timeout(LOOK_MS, read());
    if (isRefusal(error)) forget();
    if (!now || missingIn(now).length > 0) throw error;
  }
  forget();
}

/** Stores what has been eaten, once. */
export const enter = <Meal extends SentMeal & { date: Day }>(
  diary: Diary,
  meals: Meal[],
  send: (meals: Meal[]) => Promise<unknown>,
): Promise<void> => {
  const days = meals.map(({ date }) => date);
  return storeOnce(diary.key(days[0] as Day), meals, send, () => eatenOn(diary, days));
};
