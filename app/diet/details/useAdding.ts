import { useRef } from 'react';
import { mayHaveArrived } from '../../core/http/errors';
import { mealTrackerActions, store } from '../../core/store';
import { showFailure } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { refreshMeals, updateMeal } from '../api';
import { mealDay } from '../frame/mealDay';
import { recordType } from '../mealTypes';
import type { FoodHit, MealType } from '../records';
import type { Portion } from './FoodPortion';

interface Options {
  meal: FoodHit;
  mealType?: MealType;
  /** The meal that gets another portion. Without it the food is queued. */
  editMeal?: number;
  /** A portion that could not be sent can be sent again. */
  staysOnFailure?: boolean;
}

const sayFailed = () => showFailure('ERRROR AT UPDATING MEAL DETAILS');

/** What "ADD" does with a food, before it closes the screen. */
export function useAdding({ meal, mealType, editMeal, staysOnFailure }: Options) {
  const leave = useLeave();
  const goBack = useGoBack();
  const update = useChange({
    mutationFn: updateMeal,
    onSuccess: (answer) => {
      if (answer) void refreshMeals();
      else sayFailed();
      leave();
    },
    onError: (error) => {
      sayFailed();
      if (mayHaveArrived(error)) void refreshMeals();
      if (!staysOnFailure) leave();
    },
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
  return { add, isAdding: update.isPending };
}
