import { flag, number, oneOf, optional, record, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { MealType } from './records';

const mealType = oneOf<MealType>(
  'Breakfast',
  'Morning Snack',
  'Brunch',
  'Lunch',
  'Evening Snack',
  'Dinner',
  'Other',
);
const meal = record<{ id: number; name: string }>();

export const dietRoutes = [
  {
    name: 'ProviderMealTracker',
    params: { user_id: number, name: text },
    app: 'provider',
    screen: () => require('./provider/ProviderMealTracker').ProviderMealTracker,
  },
  { name: 'ProviderMealSearch', params: { mealType, dieticianAccess: number }, app: 'provider' },
  {
    name: 'ProviderMealDetails',
    params: {
      meal,
      dieticianAccess: number,
      mealType: optional(mealType),
      editMeal: optional(number),
    },
    app: 'provider',
  },
  {
    name: 'ProviderCustomMeal',
    params: { mealType, dieticianAccess: number, mealName: optional(text) },
    app: 'provider',
  },
  {
    name: 'MealTracker',
    params: {
      screenName: optional(oneOf('MealTracker', 'MealTimeLine', 'DietPlan', 'MealDietPlan')),
      action: optional(oneOf('OPEN_CAMERA')),
    },
    app: 'client',
    screen: () => require('./day/MealTracker').MealTracker,
  },
  { name: 'MealSearch', params: { mealType }, app: 'client' },
  {
    name: 'CustomMeal',
    params: { mealName: optional(text), type: optional(mealType) },
    app: 'client',
  },
  {
    name: 'MealDetails',
    params: { meal, mealType: optional(mealType), editMeal: optional(number) },
    app: 'client',
  },
  {
    name: 'MealTimeLine',
    app: 'client',
    screen: () => require('./day/lone').LoneTimeLine,
  },
  {
    name: 'MealDietPlan',
    app: 'client',
    screen: () => require('./day/lone').LoneDietPlan,
  },
  { name: 'MealSplashScreens', app: 'client' },
  {
    name: 'MealAnalysis',
    params: {
      imageUri: text,
      dateSelected: text,
      mealType: optional(mealType),
      skipSave: optional(flag),
    },
    app: 'client',
  },
] as const satisfies readonly Route[];
