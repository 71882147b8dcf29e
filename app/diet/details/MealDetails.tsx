import { useQuery } from '@tanstack/react-query';
import { useParams } from '../../core/navigation/useParams';
import { getFood, getFoodPicture, mealKeys } from '../api';
import { FoodScreen } from './FoodScreen';
import { useAdding } from './useAdding';

/** Foods are kept for the whole run: one seen before opens at once, without a connection too. */
const KEPT = { gcTime: Number.POSITIVE_INFINITY };

/** A food on its way into the queue, or another portion for a meal that has been eaten. */
export function MealDetails() {
  const params = useParams<'MealDetails'>();
  const { meal } = params;
  const food = useQuery({
    queryKey: mealKeys.food(meal.id),
    queryFn: () => getFood(meal.id),
    ...KEPT,
  });
  const picture = useQuery({
    queryKey: mealKeys.picture(meal.name),
    queryFn: () => getFoodPicture(meal.name),
    staleTime: Number.POSITIVE_INFINITY,
    ...KEPT,
  });
  const { add, isAdding } = useAdding(params);
  return (
    <FoodScreen
      name={meal.name}
      food={food}
      picture={picture.data}
      isAdding={isAdding}
      onAdd={add}
    />
  );
}
