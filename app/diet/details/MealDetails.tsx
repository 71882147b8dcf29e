import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { isAfterSession } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { mealTrackerActions, store } from '../../core/store';
import { CompactHeader } from '../../ui/CompactHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { NotLoaded, useFreshQuery } from '../../ui/Loaded';
import { Screen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { getFood, getFoodPicture, mealKeys, refreshMeals, updateMeal } from '../api';
import { mealDay } from '../frame/mealDay';
import { recordType } from '../mealTypes';
import { FoodPortion, type Portion } from './FoodPortion';

/** Foods are kept for the whole run: one seen before opens at once, without a connection too. */
const KEPT = { gcTime: Number.POSITIVE_INFINITY };

const sayFailed = () => showSnackbar('ERRROR AT UPDATING MEAL DETAILS');

/** A food on its way into the queue, or another portion for a meal that has been eaten. */
export function MealDetails() {
  const { meal, mealType, editMeal } = useParams<'MealDetails'>();
  const leave = useLeave();
  const goBack = useGoBack();
  const food = useQuery({
    queryKey: mealKeys.food(meal.id),
    queryFn: () => getFood(meal.id),
    ...KEPT,
  });
  useFreshQuery(food);
  const picture = useQuery({
    queryKey: mealKeys.picture(meal.name),
    queryFn: () => getFoodPicture(meal.name),
    staleTime: Number.POSITIVE_INFINITY,
    ...KEPT,
  });

  const update = useChange({
    mutationFn: updateMeal,
    onSuccess: (answer) => {
      if (answer?.status === 1) void refreshMeals();
      else sayFailed();
    },
    onError: (error) => isAfterSession(error) || sayFailed(),
    onSettled: () => leave(),
  });

  // The screen takes a moment to go, and a second press must not add the food again.
  const isAdded = useRef(false);
  const add = ({ serving, quantity }: Portion) => {
    if (editMeal !== undefined) {
      update.mutate({ mealID: editMeal, serving: serving.id, quantity });
      return;
    }
    if (isAdded.current) return;
    isAdded.current = true;
    store.dispatch(
      mealTrackerActions.addUntracked({
        food_id: meal.id,
        name: meal.name,
        serving_id: serving.id,
        quantity,
        type_id: recordType(mealType),
        date: mealDay(),
      }),
    );
    goBack();
  };

  const [first, ...more] = food.data?.servings ?? [];
  if (!food.data || !first) {
    return (
      <Screen>
        <CompactHeader bgColor="transparent" iconColor="black" />
        {food.data ? (
          <ErrorFallback
            message={`No servings of ${meal.name} are known.`}
            action={{ action: () => void food.refetch() }}
          />
        ) : (
          <NotLoaded query={food} />
        )}
      </Screen>
    );
  }
  return (
    <FoodPortion
      name={meal.name}
      picture={picture.data}
      details={food.data.details}
      servings={[first, ...more]}
      isAdding={update.isPending}
      onAdd={add}
    />
  );
}
