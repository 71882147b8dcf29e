import { StyleSheet, View } from 'react-native';
import { tellFailureOf } from '../../core/http/queryClient';
import { ButtonPair } from '../../ui/ButtonPair';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { refreshMeals } from '../api';

interface Props {
  name: string;
  /** What the red button says. */
  label?: string;
  remove: () => Promise<unknown>;
  onClose: () => void;
}

/** Asks before a meal is taken from a day or a plan. */
export function DeleteMealDialog({ name, label = 'Delete', remove, onClose }: Props) {
  const { mutate, isPending } = useChange({
    mutationFn: remove,
    onError: tellFailureOf(name),
    // Also after a failure, which may be one of the answer alone.
    onSettled: () => void refreshMeals(),
  });
  return (
    <View style={styles.box}>
      <DefaultText size={16} style={styles.question}>
        {'Delete\u00A0'}
        <BoldText size={16}>{name}</BoldText>?
      </DefaultText>
      <ButtonPair
        no={{ label: 'Cancel', onPress: onClose }}
        yes={{
          label,
          tone: 'danger',
          isBusy: isPending,
          onPress: () => mutate(undefined, { onSuccess: onClose }),
        }}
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
