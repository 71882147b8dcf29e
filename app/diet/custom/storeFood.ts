import { once } from '../../core/http/once';
import { addCustomFood, getFood, searchFoods } from '../api';
import { getFood as getClientFood } from '../provider/api';
import type { CustomFood, FoodDetails } from '../records';

interface Wish {
  /** As it is sent. */
  food: CustomFood;
  /** Of a dietitian, for whom the food is described. */
  client?: number;
}

/** Figures are sent for a serving, and kept per 100 g. */
const isOf = (food: CustomFood, { details, servings }: FoodDetails): boolean =>
  servings.some(({ description, weight }) => {
    const isSame = (figure: keyof typeof details) =>
      Math.abs((details[figure] * weight) / 100 - Number(food[figure])) < 1;
    return (
      description === food.serving.trim() &&
      weight === Number(food.weight) &&
      (['calories', 'protein', 'fat', 'carbs'] as const).every(isSame)
    );
  });

/** Stores a food that no search has found, and gives its id. */
export const storeFood = once({
  send: ({ food, client }: Wish) => addCustomFood(food, client),
  async alike({ food, client }) {
    const name = food.name.trim();
    // Keyboards end a suggested word with a blank, which the server may keep.
    const named = (await searchFoods(name, client)).filter((hit) => hit.name.trim() === name);
    const read = ({ id }: { id: number }) =>
      client === undefined ? getFood(id) : getClientFood(id, client);
    const details = await Promise.all(named.map(read));
    return named.filter((_, n) => isOf(food, details[n] as FoodDetails)).map(({ id }) => id);
  },
  about: ({ food, client }) => JSON.stringify([food.name.trim(), client]),
  changed: ({ food }) =>
    `"${food.name.trim()}" has been added after all. Do you need this one, too?`,
  found: Number,
});
