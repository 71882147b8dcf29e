import { useNavigation } from '@react-navigation/native';
import { useInFront } from '../../ui/useGoBack';
import { trackMeals } from '../api';
import { MealQueue } from './MealQueue';

/** The chosen foods that no day holds yet, at the foot of the search and of the tracker. */
export function UntrackedMeals() {
  const navigation = useNavigation();
  const inFront = useInFront();
  return (
    <MealQueue
      label="Track your meal"
      send={trackMeals}
      failure="Something went wrong"
      onStored={() => inFront(() => navigation.navigate('MealTracker', undefined, { pop: true }))}
    />
  );
}
