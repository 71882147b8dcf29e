export type MealType =
  'Breakfast' | 'Morning Snack' | 'Brunch' | 'Lunch' | 'Evening Snack' | 'Dinner' | 'Other';

/** Under which a day and a plan list the meals of each type. */
export type MealKey =
  'breakfast' | 'morningSnack' | 'brunch' | 'lunch' | 'eveningSnack' | 'dinner' | 'other';

export type FoodTimeline<Meal> = Record<MealKey, Meal[]>;

interface Portion {
  id: number;
  food_id: number;
  name: string;
  /** For example "1 bowl". */
  serving: string;
  serving_id: number;
  /** The number of servings. */
  quantity: number;
  /** Of the whole meal, in kcal. */
  calories: number;
  /** The type in lower case, as the server wants it back. */
  mealType: string;
}

/** What has been eaten. */
export interface TrackedMeal extends Portion {
  protein: number;
  fat: number;
  carbs: number;
  fiber: number;
  /** In grams, as the nutrients are. */
  servingWeight: number;
  /** 1 when the dietitian has added it. */
  dietician?: number | null;
}

/** What the dietitian recommends. */
export type PlannedMeal = Portion;

export interface MealsByDate {
  foodTimeline: FoodTimeline<TrackedMeal>;
  totalKcals: number;
}

/** Weight in kilograms, height in centimetres. */
export interface Vitals {
  weight: number;
  height: number;
  age: number;
  sex: string;
  activity: string;
}

/** A food as searches and lists of frequent ones give it. */
export interface FoodHit {
  id: number;
  name: string;
}

export interface FoodServing {
  id: number;
  description: string;
  /** In grams. */
  weight: number;
}

export interface FoodDetails {
  /** Per 100 g. */
  details: { calories: number; protein: number; fat: number; carbs: number };
  /** The first is the usual one. */
  servings: FoodServing[];
}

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

/** A food that was recognised in a photo. Nutrients are per 100 g. */
export interface AnalyzedItem {
  name: string;
  quantity: number;
  serving: string;
  weight: number;
  calories: number;
  protein: number;
  fat: number;
  carbs: number;
  fiber: number;
}

export interface MealAnalysis {
  meal_name?: string | null;
  items: AnalyzedItem[];
}
