import { sendOnce } from '../../core/http/sendOnce';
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
  servings.some(
    ({ weight }) =>
      weight === Number(food.weight) &&
      (['calories', 'protein', 'fat', 'carbs'] as const).every(
        (figure) => Math.abs((details[figure] * weight) / 100 - Number(food[figure])) < 1,
      ),
  );

/** Stores a food that no search has found, and gives its id. */
export const storeFood = sendOnce({
  send: ({ food, client }: Wish) => addCustomFood(food, client),
  async find({ food, client }: Wish) {
    const name = food.name.trim();
    for (const hit of await searchFoods(name, client)) {
      if (hit.name.trim() !== name) continue;
      const details = await (client === undefined
        ? getFood(hit.id)
        : getClientFood(hit.id, client));
      if (isOf(food, details)) return hit.id;
    }
    return undefined;
  },
});
