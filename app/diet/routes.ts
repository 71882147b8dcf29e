/*
 * Describes the diet screens to the navigation: a name, readers for the parameters, the app they
 * belong to and a function that yields the component. The readers for meal types and meals are
 * shared by the routes. `as const` keeps the names as literal types, while `satisfies` still
 * checks each entry against Route.
 */
import { believed, day, flag, maybe, number, oneOf, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { MealType } from './records';

/**
 * The same seven values as MealType in the records; the two lists have to change together.
 */
const mealType = oneOf<MealType>(
  'Breakfast',
  'Morning Snack',
  'Brunch',
  'Lunch',
  'Evening Snack',
  'Dinner',
  'Other',
);
/**
 * The details screen fetches the food by `id` and can show `name` before that answer is there.
 */
const meal = believed<{ id: number; name: string }>();

export const dietRoutes = [
  {
    name: 'ProviderMealTracker',
    params: { user_id: number, name: text },
    app: 'provider',
    // The require stands inside the function, so the screen's module is loaded when this is first
    // called and not together with the list.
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
      mealType: maybe(mealType),
      editMeal: maybe(number),
    },
    app: 'provider',
    // Serves two ways. Without `editMeal` the food is on its way into the plan and the queue is
    // first made this client's; with it an eaten meal gets another portion and the queue is left
    // alone.
    screen: () => require('./provider/ProviderMealDetails').ProviderMealDetails,
  },
  {
    name: 'ProviderCustomMeal',
    params: { mealType, dieticianAccess: number, mealName: maybe(text) },
    app: 'provider',
    // Lies beside the client's own version in `custom`, not with the other provider screens.
    screen: () => require('./custom/ProviderCustomMeal').ProviderCustomMeal,
  },
  {
    name: 'MealTracker',
    params: {
      screenName: maybe(oneOf('MealTracker', 'MealTimeLine', 'DietPlan', 'MealDietPlan')),
      action: maybe(oneOf('OPEN_CAMERA')),
      // Which meal is being photographed: Android may end the app under the camera.
      mealType: maybe(mealType),
      day: maybe(day),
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
    params: { mealName: maybe(text), type: maybe(mealType) },
    app: 'client',
    screen: () => require('./custom/CustomMeal').CustomMeal,
  },
  {
    name: 'MealDetails',
    params: { meal, mealType: maybe(mealType), editMeal: maybe(number) },
    app: 'client',
    screen: () => require('./details/MealDetails').MealDetails,
  },
  {
    name: 'MealTimeLine',
    app: 'client',
    // This route and the next share one module and take different exports from it.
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
      mealType: maybe(mealType),
      skipSave: maybe(flag),
    },
    app: 'client',
    screen: () => require('./photo/MealAnalysis').MealAnalysis,
  },
] as const satisfies readonly Route[];
