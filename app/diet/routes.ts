import { day, flag, number, oneOf, optional, record, text } from '../core/navigation/params';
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
  {
    name: 'ProviderMealSearch',
    params: { mealType, dieticianAccess: number },
    app: 'provider',
    screen: () => require('./provider/ProviderMealSearch').ProviderMealSearch,
  },
  {
    name: 'ProviderMealDetails',
    params: {
      meal,
      dieticianAccess: number,
      mealType: optional(mealType),
      editMeal: optional(number),
    },
    app: 'provider',
    screen: () => require('./provider/ProviderMealDetails').ProviderMealDetails,
  },
  {
    name: 'ProviderCustomMeal',
    params: { mealType, dieticianAccess: number, mealName: optional(text) },
    app: 'provider',
    screen: () => require('./custom/ProviderCustomMeal').ProviderCustomMeal,
  },
  {
    name: 'MealTracker',
    params: {
      screenName: optional(oneOf('MealTracker', 'MealTimeLine', 'DietPlan', 'MealDietPlan')),
      action: optional(oneOf('OPEN_CAMERA')),
      // Which meal is being photographed: Android may end the app under the camera.
      mealType: optional(mealType),
      day: optional(day),
    },
    app: 'client',
    screen: () => require('./day/MealTracker').MealTracker,
  },
  {
    name: 'MealSearch',
    params: { mealType },
    app: 'client',
    screen: () => require('./search/MealSearch').MealSearch,
  },
  {
    name: 'CustomMeal',
    params: { mealName: optional(text), type: optional(mealType) },
    app: 'client',
    screen: () => require('./custom/CustomMeal').CustomMeal,
  },
  {
    name: 'MealDetails',
    params: { meal, mealType: optional(mealType), editMeal: optional(number) },
    app: 'client',
    screen: () => require('./details/MealDetails').MealDetails,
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
  {
    name: 'MealSplashScreens',
    app: 'client',
    screen: () => require('./vitals/MealSplashScreens').MealSplashScreens,
  },
  {
    name: 'MealAnalysis',
    params: {
      imageUri: text,
      dateSelected: day,
      mealType: optional(mealType),
      skipSave: optional(flag),
    },
    app: 'client',
    screen: () => require('./photo/MealAnalysis').MealAnalysis,
  },
] as const satisfies readonly Route[];
