import {
  kind,
  list,
  maybe,
  needed,
  number,
  type Read,
  type RecordKind,
  record,
  text,
} from '../core/kinds';

export type MealType =
  'Breakfast' | 'Morning Snack' | 'Brunch' | 'Lunch' | 'Evening Snack' | 'Dinner' | 'Other';

/** The meals of a day or a plan, by their type. */
const timelineOf = <Fields extends typeof portion>(meal: RecordKind<Fields>) => {
  const meals = list(meal, 'id');
  return record({
    breakfast: meals,
    morningSnack: meals,
    brunch: meals,
    lunch: meals,
    eveningSnack: meals,
    dinner: meals,
    other: meals,
  });
};
export type FoodTimeline<Meal> = Record<MealKey, Meal[]>;

const portion = {
  id: number,
  food_id: number,
  name: text,
  /** For example "1 bowl". */
  serving: text,
  serving_id: number,
  /** The number of servings. */
  quantity: number,
  /** Of the whole meal, in kcal. */
  calories: number,
  /** The type in lower case, as the server wants it back. */
  mealType: text,
};

/** What the dietitian recommends. */
const plannedMeal = record(portion);
export type PlannedMeal = Read<typeof plannedMeal>;

/** What has been eaten. */
const trackedMeal = record({
  ...portion,
  protein: number,
  fat: number,
  carbs: number,
  fiber: number,
  /** In grams, as the nutrients are. */
  servingWeight: number,
  /** 1 when the dietitian has added it. */
  dietician: maybe(number),
});
export type TrackedMeal = Read<typeof trackedMeal>;

export const plan = timelineOf(plannedMeal);
/** Under which a day and a plan list the meals of each type. */
export type MealKey = keyof Read<typeof plan>;

const eaten = timelineOf(trackedMeal);
export const mealsByDate = Object.assign(
  record({ foodTimeline: eaten, totalKcals: maybe(number) }),
  // Of a day without meals the server may know nothing.
  { otherwise: () => ({ foodTimeline: eaten.otherwise(), totalKcals: 0 }) },
);
export type MealsByDate = Read<typeof mealsByDate>;

/** Weight in kilograms, height in centimetres; 0 or an empty text where nobody has told. */
export const vitals = record({
  weight: number,
  height: number,
  age: number,
  sex: text,
  activity: text,
});
export type Vitals = Read<typeof vitals>;

/** A food as searches and lists of frequent ones give it. */
const foodHit = record({ id: number, name: text });
export type FoodHit = Read<typeof foodHit>;
export const foodHits = list(foodHit, 'id');

const foodServing = record({
  id: number,
  description: text,
  /** In grams. */
  weight: number,
});
export type FoodServing = Read<typeof foodServing>;

export const foodDetails = record({
  /** Per 100 g. */
  details: needed(record({ calories: number, protein: number, fat: number, carbs: number })),
  /** The first is the usual one. */
  servings: list(foodServing, 'id'),
});
export type FoodDetails = Read<typeof foodDetails>;

/** A food of the user's own: figures are sent as they were typed, and as 0 where nothing was. */
export interface CustomFood {
  name: string;
  calories: string | number;
  fat: string | number;
  protein: string | number;
  carbs: string | number;
  fiber: string | number;
  serving: string;
  weight: string | number;
}

const seenFood = record({
  name: text,
  quantity: number,
  serving: text,
  weight: number,
  calories: number,
  protein: number,
  fat: number,
  carbs: number,
  fiber: number,
});
/** A food that was recognised in a photo. Nutrients are per 100 g. */
export type AnalyzedItem = Read<typeof seenFood>;
/** What else the server tells of it goes back when the meal is saved. */
const analyzedItem = kind<AnalyzedItem>((sent) => {
  const item = seenFood.read(sent);
  return item?.name ? { ...(sent as object), ...item } : undefined;
}, seenFood.otherwise);

export const mealAnalysis = record({ meal_name: text, items: list(analyzedItem) });
export type MealAnalysis = Read<typeof mealAnalysis>;
