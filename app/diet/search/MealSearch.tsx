/*
 * Joins the general food search to the client's own sources, which are a typed search that rests
 * half a second and the list of frequent foods. A chosen food leads to its details and a described
 * one to the custom form, both with the meal type this screen was opened with.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../core/navigation/useParams';
import { useScreensAhead } from '../../ui/useScreensAhead';
import { getFrequentFoods, mealKeys, searchFoods } from '../api';
import { FoodSearch } from './FoodSearch';
import { UntrackedMeals } from './UntrackedMeals';

/** Where clients choose what they have eaten, food by food. */
export function MealSearch() {
  const navigation = useNavigation();
  const { mealType } = useParams<'MealSearch'>();
  useScreensAhead('MealDetails');
  return (
    <FoodSearch
      source={{ keyOf: mealKeys.search, search: searchFoods, pauseMs: 500 }}
      frequent={{ queryKey: mealKeys.frequent, queryFn: getFrequentFoods }}
      onChoose={(meal) => navigation.navigate('MealDetails', { meal, mealType })}
      onDescribe={(mealName) => navigation.navigate('CustomMeal', { mealName, type: mealType })}
    >
      <UntrackedMeals />
    </FoodSearch>
  );
}
