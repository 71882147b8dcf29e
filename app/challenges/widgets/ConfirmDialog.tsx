import { StyleSheet } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { Dialog } from '../../ui/Dialog';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';

interface Props {
  question: string;
  act: () => Promise<unknown>;
  onDone: () => void;
  onClose: () => void;
}

/** Asks before the user gives something up. */
export function ConfirmDialog({ question, act, onDone, onClose }: Props) {
  const { isPending, mutate } = useChange({
    mutationFn: act,
    onSuccess: onDone,
    onError: () => showSnackbar('Something went wrong'),
  });
  return (
    <Dialog bgColor="white" onClose={isPending ? undefined : onClose} style={styles.box}>
      <BoldText size={16} style={styles.question}>
        {question}
      </BoldText>
      <ButtonPair
        no={{ label: 'Cancel', disabled: isPending, onPress: onClose }}
        yes={{ label: 'Submit', isBusy: isPending, onPress: () => mutate() }}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  box: { gap: SPACE.xl, padding: SPACE.lg },
  question: { textAlign: 'center' },
});
