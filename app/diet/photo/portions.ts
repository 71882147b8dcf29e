import type { Day } from '../../core/dates/day';
import { rounded } from '../../core/numbers';
import type { AnalyzedItem } from '../records';

type Nutrient = 'calories' | 'protein' | 'fat' | 'carbs' | 'fiber';

/** What all the items hold, for so many portions of the meal. Their figures are per 100 g. */
export const totalOf = (items: AnalyzedItem[], nutrient: Nutrient, portions: number): string =>
  (items.reduce((sum, item) => sum + (item[nutrient] / 100) * item.weight, 0) * portions).toFixed(
    2,
  );

/** Whole percents of the food that are this nutrient. */
export const shareOf = (item: AnalyzedItem, nutrient: Nutrient): number =>
  item.weight > 0 ? Math.trunc(item[nutrient]) : 0;

/** The items as they are stored for so many portions of the meal. */
export const portionsOf = (items: AnalyzedItem[], portions: number, date: Day) =>
  items.map((item) => ({ ...item, quantity: rounded(item.quantity * portions, 6), date }));
