import { readNumber } from '../../core/numbers';
import type { CustomFood } from '../records';

const NUTRIENTS = ['fat', 'protein', 'carbs', 'fiber'] as const;
const FIGURES = ['calories', ...NUTRIENTS, 'weight'] as const;

export const emptyForm = (name = ''): CustomFood => ({
  name,
  calories: 0,
  fat: 0,
  protein: 0,
  carbs: 0,
  fiber: 0,
  serving: '',
  weight: 0,
});

/** Typed, be it a 0. A figure that never was is a number. */
const isGiven = (value: string | number) => typeof value === 'string' && value !== '';

/** What is still to be entered on a step of the form; nothing when it is complete. */
export function lackOf(step: number, food: CustomFood): string | undefined {
  if (step === 1) return food.name.trim().length < 2 ? 'Please Enter Name' : undefined;
  if (step === 2) {
    if (!isGiven(food.calories)) return 'Please Enter Calories';
    return NUTRIENTS.some((key) => isGiven(food[key])) ? undefined : 'Please Enter nutrients';
  }
  if (food.serving.trim().length < 2) return 'Please Enter Servings';
  return (readNumber(String(food.weight)) ?? 0) < 1 ? 'Please Enter Weight' : undefined;
}

/** What was never typed, or erased again, is the number 0. */
const sentFigure = (typed: string | number) =>
  typed ? String(readNumber(String(typed)) ?? typed) : 0;

/** As the server wants it: it knows neither a decimal comma nor the digits of other scripts. */
export const sentForm = (food: CustomFood): CustomFood => ({
  ...food,
  ...Object.fromEntries(FIGURES.map((key) => [key, sentFigure(food[key])])),
});
