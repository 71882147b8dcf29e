// What people eat, what their dietitians plan for them, and the foods that they have described.

import type {
  FoodTimeline,
  MealKey,
  MealsByDate,
  PlannedMeal,
  TrackedMeal,
  Vitals,
} from '../../app/diet/records';
import { refuse } from '../refusal.ts';
import { DAY } from '../times.ts';
import { dayOf } from '../trackers/diary.ts';
import { part, type World } from '../world.ts';
import { CATALOGUE, type Food } from './foods.ts';

/**
 * The keys name the groups of a timeline, the values are the words that a portion carries as its
 * type. byType needs both. Because of the satisfies clause, a MealKey that is missing here fails
 * the type check.
 */
export const TYPES = {
  breakfast: 'breakfast',
  morningSnack: 'morning snack',
  brunch: 'brunch',
  lunch: 'lunch',
  eveningSnack: 'evening snack',
  dinner: 'dinner',
  other: 'other',
} as const satisfies Record<MealKey, string>;

/**
 * Holds the food and the serving themselves and no calories. Those are worked out at each read, so
 * a changed quantity needs no other update.
 */
interface Portion {
  id: number;
  food: Food;
  serving: Food['servings'][number];
  quantity: number;
  /** "morning snack" */
  type: string;
}
interface Eaten extends Portion {
  day: string;
  byDietitian: boolean;
}

interface Diet {
  eaten: Eaten[];
  planned: Portion[];
  vitals?: Vitals;
  /** The newest first. */
  own: Food[];
}

const [MAYA, TOMAS, LENA] = [1, 4, 10];
/**
 * Also decides who starts with a filled diary: seedDiet gives an empty one to everybody who is not
 * listed here.
 */
const VITALS: Record<number, Vitals | undefined> = {
  [MAYA]: { weight: 64, height: 170, age: 31, sex: 'female', activity: 'medium' },
  [TOMAS]: { weight: 82, height: 183, age: 44, sex: 'male', activity: 'low' },
  [LENA]: { weight: 71, height: 168, age: 38, sex: 'female', activity: 'high' },
};

/**
 * A quantity that is left out counts as 1, and a missing last place means that the person ate this
 * without the dietitian entering it.
 */
type Line = [type: string, food: string, quantity?: number, byDietitian?: boolean];
/** Today is still under way. */
const TODAY: Line[] = [
  ['breakfast', 'Overnight oats with berries'],
  ['breakfast', 'Cappuccino'],
  ['morning snack', 'Almonds', 1, true],
  ['lunch', 'Lentil soup'],
  ['lunch', 'Wholemeal bread', 2],
];
const DAYS: Line[][] = [
  [
    ['breakfast', 'Avocado toast', 2],
    ['breakfast', 'Green tea'],
    ['morning snack', 'Apple'],
    ['lunch', 'Quinoa salad', 1, true],
    ['evening snack', 'Greek yoghurt', 1, true],
    ['dinner', 'Grilled salmon'],
    ['dinner', 'Roasted vegetables'],
    ['dinner', 'Brown rice'],
  ],
  [
    ['brunch', 'Shakshuka', 3],
    ['brunch', 'Sourdough bread', 2],
    ['brunch', 'Orange juice'],
    ['evening snack', 'Carrot cake', 2],
    ['dinner', 'Vegetable lasagne'],
    ['dinner', 'Green salad'],
    ['other', 'Dark chocolate'],
  ],
  [
    ['breakfast', 'Porridge with milk'],
    ['breakfast', 'Banana'],
    ['lunch', 'Vegetable biryani'],
    ['lunch', 'Cucumber raita'],
    ['evening snack', 'Masala chai'],
    ['evening snack', 'Samosa', 2],
    ['dinner', 'Spaghetti carbonara'],
    ['dinner', 'Tiramisu', 2],
    ['other', 'Popcorn'],
  ],
];
const PLAN: Line[] = [
  ['breakfast', 'Overnight oats with berries'],
  ['breakfast', 'Boiled egg'],
  ['morning snack', 'Almonds'],
  ['lunch', 'Quinoa salad'],
  ['lunch', 'Natural yoghurt'],
  ['evening snack', 'Apple'],
  ['dinner', 'Grilled salmon'],
  ['dinner', 'Steamed broccoli'],
];

/**
 * Turns a failed lookup into a 400. Seeding uses it too, so a misspelt food name in the lines
 * above throws as soon as that diet is first asked for.
 */
const sure = <T>(value: T | undefined): T => {
  if (value === undefined) throw refuse(400, 'This food does not exist');
  return value;
};

function portion(world: World, [type, name, quantity = 1]: Line): Portion {
  const food = sure(CATALOGUE.find((one) => one.name === name));
  // Seeded portions take the first serving that the food has.
  return { id: world.nextId(), food, serving: sure(food.servings[0]), quantity, type };
}

function seedDiet(world: World, person: number): Diet {
  const vitals = VITALS[person];
  if (!vitals) return { eaten: [], planned: [], own: [] };
  // The index is the number of days ago: 0 is TODAY, 1 to 21 repeat the three DAYS in turn. So 1,
  // 4 and 7 days ago show the same meals, but as separate entries with their own ids.
  const days = [TODAY, ...Array.from({ length: 21 }, (_, i) => DAYS[i % DAYS.length] ?? [])];
  return {
    eaten: days.flatMap((lines, ago) =>
      lines.map((line) => ({
        ...portion(world, line),
        day: dayOf(world, Date.now() - ago * DAY),
        byDietitian: line[3] === true,
      })),
    ),
    planned: PLAN.map((line) => portion(world, line)),
    vitals,
    own: [],
  };
}

const diets = part(() => new Map<number, Diet>());

/**
 * Seeds a diet when it is first asked for and stores it. Without the storing, each call would
 * build new entries with new ids, and no change would last. Callers get the live object and alter
 * it directly.
 */
export function dietOf(world: World, person: number): Diet {
  const diet = diets(world).get(person) ?? seedDiet(world, person);
  diets(world).set(person, diet);
  return diet;
}

/** All that somebody can find: the own foods, then everybody's. */
export const foodsOf = (world: World, person: number) => [
  ...dietOf(world, person).own,
  ...CATALOGUE,
];

/** What was sent of a meal, found among the foods that this person has. */
export function portionOf(
  world: World,
  person: number,
  sent: { food_id: number; serving_id: number; quantity: number; type_id: string },
): Portion {
  // Another person's own food is not found here and ends in the 400.
  const food = sure(foodsOf(world, person).find(({ id }) => id === sent.food_id));
  // The serving is looked up within this food, so the serving of another food is refused.
  const serving = sure(food.servings.find(({ id }) => id === sent.serving_id));
  return { id: world.nextId(), food, serving, quantity: sent.quantity, type: sent.type_id };
}

const tenth = (value: number) => Math.round(value * 10) / 10;

/**
 * Details are kept per 100 g. A food of 250 kcal with a serving of 40 g, taken twice, gives 250 *
 * 40 * 2 / 100 = 200.
 */
function record({ id, food, serving, quantity, type }: Portion): PlannedMeal {
  return {
    id,
    food_id: food.id,
    name: food.name,
    serving: serving.description,
    serving_id: serving.id,
    quantity,
    calories: tenth((food.details.calories * serving.weight * quantity) / 100),
    mealType: type,
  };
}

/** Nutrients are told of one serving, as its weight is. */
function eatenRecord(eaten: Eaten): TrackedMeal {
  const { food, serving, byDietitian } = eaten;
  // Leaves the quantity out: 10 g of protein per 100 g and a serving of 40 g give 4, however many
  // servings were eaten. The calories from record do include the quantity.
  const of = (per100: number) => tenth((per100 * serving.weight) / 100);
  return {
    ...record(eaten),
    protein: of(food.details.protein),
    fat: of(food.details.fat),
    carbs: of(food.details.carbs),
    fiber: of(food.details.fiber),
    servingWeight: serving.weight,
    dietician: byDietitian ? 1 : 0,
  };
}

/**
 * Every key of TYPES gets a list, an empty one if nothing fits. A meal whose type is not among the
 * values of TYPES would appear in no group.
 */
const byType = <Meal extends PlannedMeal>(meals: Meal[]) =>
  Object.fromEntries(
    Object.entries(TYPES).map(([key, type]) => [
      key,
      meals.filter(({ mealType }) => mealType === type),
    ]),
  ) as FoodTimeline<Meal>;

/**
 * The total adds up the rounded calories, so it agrees with the entries shown, and is rounded
 * again because sums of decimals such as 0.1 + 0.2 are not exact. A day without meals gives 0 and
 * empty groups.
 */
export function dayRecord(world: World, person: number, day: string): MealsByDate {
  const eaten = dietOf(world, person).eaten.filter((one) => one.day === day);
  const meals = eaten.map(eatenRecord);
  return {
    foodTimeline: byType(meals),
    totalKcals: tenth(meals.reduce((sum, { calories }) => sum + calories, 0)),
  };
}

export const planRecord = (world: World, person: number) =>
  byType(dietOf(world, person).planned.map(record));
