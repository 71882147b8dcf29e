import { useNavigation } from '@react-navigation/native';
import { trackMeals } from '../api';
import { MealQueue } from './MealQueue';

/** The chosen foods that no day holds yet, at the foot of the search and of the tracker. */
export function UntrackedMeals() {
  const navigation = useNavigation();
  return (
    <MealQueue
      label="Track your meal"
      send={trackMeals}
      failure="Something went wrong"
      onStored={() => {
        if (navigation.isFocused()) navigation.navigate('MealTracker', undefined, { pop: true });
      }}
    />
  );
}
