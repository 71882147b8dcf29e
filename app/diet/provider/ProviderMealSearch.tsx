/*
 * Lets a dietitian search foods or take one of the client's frequent ones, and passes the choice
 * with the client's id to the details or the custom meal screen. Foods gather in the queue at the
 * foot, which planMeals sends to the plan.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { useLeave } from '../../ui/useGoBack';
import { useScreensAhead } from '../../ui/useScreensAhead';
import { searchFoods } from '../api';
import { FoodSearch } from '../search/FoodSearch';
import { MealQueue } from '../search/MealQueue';
import { clientKeys, getFrequentFoods, planMeals } from './api';
import { queueFor } from './queue';

/** Where a dietitian chooses what a client is to eat, food by food. */
export function ProviderMealSearch() {
  const navigation = useNavigation();
  const leave = useLeave();
  const { mealType, dieticianAccess: client } = useParams<'ProviderMealSearch'>();
  useScreensAhead('ProviderMealDetails');
  // Runs at each focus, so a queue begun for another client is emptied before its foods can be
  // sent for this one. useCallback keeps the effect from running again at every render.
  useFocusEffect(useCallback(() => queueFor(client), [client]));
  return (
    <FoodSearch
      source={{
        // The client is part of the key, so results are cached for each client apart.
        keyOf: (text) => clientKeys.search(text, client),
        search: (text) => searchFoods(text, client),
        pauseMs: 900,
      }}
      frequent={{
        queryKey: clientKeys.frequent(client),
        queryFn: () => getFrequentFoods(client),
      }}
      onChoose={(meal) =>
        navigation.navigate('ProviderMealDetails', { meal, mealType, dieticianAccess: client })
      }
      onDescribe={(mealName) =>
        navigation.navigate('ProviderCustomMeal', { mealName, mealType, dieticianAccess: client })
      }
    >
      <MealQueue
        label="Add To Diet Plan"
        client={client}
        failure="Failed to add to diet plan. Please try again."
        send={planMeals}
        onStored={leave}
      />
    </FoodSearch>
  );
}
