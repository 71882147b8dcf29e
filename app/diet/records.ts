export type MealType =
  'Breakfast' | 'Morning Snack' | 'Brunch' | 'Lunch' | 'Evening Snack' | 'Dinner' | 'Other';
