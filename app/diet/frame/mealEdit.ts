import type { FoodHit, TrackedMeal } from '../records';

/** With what the details of a food open to change a meal that has been eaten. */
export interface MealEdit {
  meal: FoodHit;
  /** The id of the tracked meal. */
  editMeal: number;
}

export const editOf = ({ id, food_id, name }: TrackedMeal): MealEdit => ({
  meal: { id: food_id, name },
  editMeal: id,
});
