import { COLORS } from '../ui/theme';
import type { MealKey, MealType } from './records';

/** The types of meals, in the order of the day. */
export const MEAL_TYPES = [
  { name: 'Breakfast', key: 'breakfast', icon: 'free-breakfast', color: '#ef4514' },
  { name: 'Morning Snack', key: 'morningSnack', icon: 'breakfast-dining', color: '#C68958' },
  { name: 'Brunch', key: 'brunch', icon: 'lunch-dining', color: '#fed169' },
  { name: 'Lunch', key: 'lunch', icon: 'ramen-dining', color: '#568709' },
  { name: 'Evening Snack', key: 'eveningSnack', icon: 'local-pizza', color: '#D49B17' },
  { name: 'Dinner', key: 'dinner', icon: 'food-bank', color: '#249ecf' },
  { name: 'Other', key: 'other', icon: 'restaurant-menu', color: COLORS.blueDark },
] as const satisfies readonly { name: MealType; key: MealKey; icon: string; color: string }[];

/** The type as records hold it: "morning snack". A meal of no type is an "other" one. */
export const recordType = (type: MealType = 'Other'): string => type.toLowerCase();

/** The colour of the type that a record names. */
export const colorOf = (mealType: string): string =>
  (MEAL_TYPES.find(({ name }) => recordType(name) === mealType) ?? MEAL_TYPES[6]).color;
