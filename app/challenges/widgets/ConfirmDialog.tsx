import { StyleSheet } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { Dialog } from '../../ui/Dialog';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';

interface Props {
  question: string;
  act: () => Promise<unknown>;
  /** Lets the other screens follow. */
  onDone: () => void;
  /** Closes the screen. */
  leave: () => void;
  onClose: () => void;
}

/** Asks before the user gives something up. */
export function ConfirmDialog({ question, act, onDone, leave, onClose }: Props) {
  const inFront = useInFront();
  const { isPending, isSuccess, mutate } = useChange({
    mutationFn: act,
    onSuccess: () => {
      onDone();
      inFront(leave);
    },
    onError: () => showSnackbar('Something went wrong'),
  });
  const isBusy = isPending || isSuccess;
  return (
    <Dialog onClose={onClose} style={styles.box}>
      <BoldText size={16} style={styles.question}>
        {question}
      </BoldText>
      <ButtonPair
        no={{ label: 'Cancel', onPress: onClose }}
        yes={{ label: 'Submit', isBusy, onPress: () => mutate() }}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  box: { gap: SPACE.xl, padding: SPACE.lg },
  question: { textAlign: 'center' },
});
