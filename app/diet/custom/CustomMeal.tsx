/*
 * Shows the food form without a client, so the food becomes the user's own, and opens the stored
 * food's details with the route's meal type.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../core/navigation/useParams';
import { CustomFoodForm } from './CustomFoodForm';

/** A client describes a food of their own. */
export function CustomMeal() {
  const navigation = useNavigation();
  const { mealName, type } = useParams<'CustomMeal'>() ?? {};
  return (
    <CustomFoodForm
      mealName={mealName}
      onStored={(meal) => navigation.navigate('MealDetails', { meal, mealType: type })}
    />
  );
}
