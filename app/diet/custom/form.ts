import { readNumber } from '../../core/numbers';
import type { Problem } from '../../ui/useCheck';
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

/** What is still to be entered on a step of the form, and in which field; nothing when it is complete. */
export function lackOf(step: number, food: CustomFood): Problem<keyof CustomFood> | undefined {
  const lack = (field: keyof CustomFood, what: string) => ({ field, text: `Please Enter ${what}` });
  if (step === 1) return food.name.trim().length < 2 ? lack('name', 'Name') : undefined;
  if (step === 2) {
    if (!isGiven(food.calories)) return lack('calories', 'Calories');
    return NUTRIENTS.some((key) => isGiven(food[key])) ? undefined : lack('fat', 'nutrients');
  }
  if (food.serving.trim().length < 2) return lack('serving', 'Servings');
  return (readNumber(String(food.weight)) ?? 0) < 1 ? lack('weight', 'Weight') : undefined;
}

/** What was never typed, or erased again, is the number 0. */
const sentFigure = (typed: string | number) =>
  typed ? String(readNumber(String(typed)) ?? typed) : 0;

/** As the server wants it: it knows neither a decimal comma nor the digits of other scripts. */
export const sentForm = (food: CustomFood): CustomFood => ({
  ...food,
  ...Object.fromEntries(FIGURES.map((key) => [key, sentFigure(food[key])])),
});
