import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { tellRefusal } from '../../core/http/queryClient';
import { ButtonPair } from '../../ui/ButtonPair';
import { Dialog } from '../../ui/Dialog';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';

interface Props {
  question: string;
  act: () => Promise<unknown>;
  /** Lets the other screens follow. */
  onDone: () => void;
  /** Reads this screen again: without an answer, what it is about may be gone all the same. */
  onFailure: () => void;
  onClose: () => void;
}

/** Asks before the user gives up what the screen is about, and closes it then. */
export function ConfirmDialog({ question, act, onDone, onFailure, onClose }: Props) {
  const navigation = useNavigation();
  const leave = useLeave();
  const inFront = useInFront();
  const { isPending, isSuccess, mutate } = useChange({
    mutationFn: act,
    onSuccess: () => {
      onDone();
      inFront(() => (navigation.canGoBack() ? leave() : leave('ChallengeHome')));
    },
    onError: (error) => {
      tellRefusal('Something went wrong')(error);
      onFailure();
    },
  });
  const isBusy = isPending || isSuccess;
  return (
    <Dialog onClose={() => !isBusy && onClose()} style={styles.box}>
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
