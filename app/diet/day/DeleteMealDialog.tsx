/*
 * Asks before a meal is deleted, and on Delete sends the request, has the meals read again and
 * closes through onClose, whether the request succeeded or not.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { deleteMeal, refreshMeals } from '../api';
import { mealDay } from '../frame/mealDay';
import type { TrackedMeal } from '../records';

interface Props {
  meal: Pick<TrackedMeal, 'id' | 'name'>;
  onClose: () => void;
}

export function DeleteMealDialog({ meal, onClose }: Props) {
  const { mutate, isPending } = useChange({
    // The day is read when the request starts, not when the dialog opens.
    mutationFn: () => deleteMeal(meal.id, mealDay()),
    // Also after a failure, which may be one of the answer alone.
    onSettled: () => {
      // Not awaited, so the dialog closes without waiting for the meals to be read again.
      void refreshMeals();
      onClose();
    },
  });
  return (
    <View style={styles.box}>
      <DefaultText size={16} style={styles.question}>
        {'Delete\u00A0'}
        <BoldText size={16}>{meal.name}</BoldText>?
      </DefaultText>
      <ButtonPair
        no={{ label: 'Cancel', onPress: onClose }}
        yes={{ label: 'Delete', color: '#d32f2f', isBusy: isPending, onPress: () => mutate() }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xl,
    padding: SPACE.lg,
  },
  question: { textAlign: 'center' },
});
