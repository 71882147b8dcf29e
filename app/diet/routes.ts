import type { Route } from '../core/navigation/route';

export const dietRoutes = [
  { name: 'ProviderMealTracker', app: 'provider' },
  { name: 'ProviderMealSearch', app: 'provider' },
  { name: 'ProviderMealDetails', app: 'provider' },
  { name: 'ProviderCustomMeal', app: 'provider' },
  { name: 'MealTracker', app: 'client' },
  { name: 'MealSearch', app: 'client' },
  { name: 'CustomMeal', app: 'client' },
  { name: 'MealDetails', app: 'client' },
  { name: 'MealTimeLine', app: 'client' },
  { name: 'MealDietPlan', app: 'client' },
  { name: 'MealSplashScreens', app: 'client' },
  { name: 'MealAnalysis', app: 'client' },
] as const satisfies readonly Route[];
