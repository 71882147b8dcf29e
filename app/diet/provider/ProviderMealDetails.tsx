import { useQuery } from '@tanstack/react-query';
import { useParams } from '../../core/navigation/useParams';
import { FoodScreen } from '../details/FoodScreen';
import { useAdding } from '../details/useAdding';
import { clientKeys, getFood } from './api';
import { queueFor } from './queue';

/** A food on its way into a client's plan, or another portion for a meal that the client has eaten. */
export function ProviderMealDetails() {
  const { dieticianAccess: client, ...adding } = useParams<'ProviderMealDetails'>();
  const { meal } = adding;
  const food = useQuery({
    queryKey: clientKeys.food(meal.id, client),
    queryFn: () => getFood(meal.id, client),
    gcTime: Number.POSITIVE_INFINITY,
  });
  const { add, isAdding } = useAdding({ ...adding, staysOnFailure: true });
  return (
    <FoodScreen
      name={meal.name}
      food={food}
      isAdding={isAdding}
      onAdd={(portion) => {
        if (adding.editMeal === undefined) queueFor(client);
        add(portion);
      }}
    />
  );
}
