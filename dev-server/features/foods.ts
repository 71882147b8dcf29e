import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FoodDetails, FoodHit } from '../../app/diet/records';

/** Figures are per 100 g. */
export interface Food extends FoodDetails, FoodHit {
  details: FoodDetails['details'] & { fiber: number };
  /** What its picture shows. */
  look: string;
}

/** "1 bowl 250": its grams stand last. */
function servingOf(text: string) {
  const [, description = '', weight] = /^(.*) (\d+)$/.exec(text) ?? [];
  return { description, weight: Number(weight) };
}

/** Every food has a serving by weight, for who has scales. */
const WEIGHED = { description: '100 g', weight: 100 };

/**
 * Each group of the table has its picture and servings, the usual one first, over a food a line: the
 * name, then kcal, protein, fat, carbs and fibre.
 */
export const CATALOGUE: Food[] = readFileSync(join(import.meta.dirname, 'foods.txt'), 'utf8')
  .trim()
  .split('\n\n')
  .flatMap((group) => {
    const [head = '', ...foods] = group.split('\n');
    const [look = '', ...servings] = head.split(' | ');
    return foods.map((food) => ({ food, look, servings: [...servings.map(servingOf), WEIGHED] }));
  })
  .map(({ food, look, servings }, index) => {
    const words = food.split(' ');
    const [calories = 0, protein = 0, fat = 0, carbs = 0, fiber = 0] = words.slice(-5).map(Number);
    const id = 100 + index;
    return {
      id,
      name: words.slice(0, -5).join(' '),
      look,
      details: { calories, protein, fat, carbs, fiber },
      servings: servings.map((serving, i) => ({ id: id * 10 + i, ...serving })),
    };
  });

/** Whose words begin so come first, then those that hold the text anywhere. */
export function findFoods(foods: readonly Food[], text: string): Food[] {
  const wanted = text.trim().toLowerCase();
  const rank = ({ name }: Food) => ` ${name.toLowerCase()}`.indexOf(` ${wanted}`);
  const place = (food: Food) => (rank(food) < 0 ? 1000 : rank(food));
  return foods
    .filter(({ name }) => name.toLowerCase().includes(wanted))
    .sort((a, b) => place(a) - place(b));
}
