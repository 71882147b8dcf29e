/*
 * Wraps CustomFoodForm for a dietitian: the client from the route's params goes into the form, and
 * the stored meal goes on to ProviderMealDetails with the same meal type and client.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '../../core/navigation/useParams';
import { CustomFoodForm } from './CustomFoodForm';

/** A dietitian describes a food for the plan of one client. */
export function ProviderCustomMeal() {
  const navigation = useNavigation();
  const { mealName, mealType, dieticianAccess } = useParams<'ProviderCustomMeal'>();
  return (
    <CustomFoodForm
      mealName={mealName}
      client={dieticianAccess}
      onStored={(meal) =>
        navigation.navigate('ProviderMealDetails', { meal, mealType, dieticianAccess })
      }
    />
  );
}
