/*
 * Asks the user to confirm pausing or cancelling a subscription. Both exported dialogs hand their
 * props to one shared dialog, which sends the change through the hook and shows the confirm button
 * as busy while a change of that subscription runs.
 */
import { StyleSheet } from 'react-native';
import type { Id } from '../../core/store';
import { ButtonPair } from '../../ui/ButtonPair';
import { Dialog } from '../../ui/Dialog';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { type SubChange, useSubChange } from './changes';

interface Props {
  subId: Id;
  onClose: () => void;
  /** The change went through, maybe long after the dialog was closed. */
  onDone: () => void;
}

export const PauseSubPop = (props: Props) => (
  <ConfirmSubPop
    {...props}
    change="pause"
    question="Your subscription will be paused. Please confirm to proceed."
  />
);

export const CancelSubPop = (props: Props) => (
  <ConfirmSubPop
    {...props}
    change="cancel"
    question="Your subscription will be canceled. Please confirm to proceed."
  />
);

interface ConfirmProps extends Props {
  change: SubChange;
  question: string;
}

function ConfirmSubPop({ subId, change, question, onClose, onDone }: ConfirmProps) {
  // Confirming only sends: nothing here calls `onClose` on success, so an owner that wants the
  // dialog gone by then must do it in `onDone`.
  const { send, isRunning } = useSubChange(subId, change, onDone);
  return (
    <Dialog onClose={onClose} style={styles.box}>
      <BoldText size={16}>{question}</BoldText>
      <ButtonPair
        no={{ label: 'Cancel', onPress: onClose }}
        yes={{ label: 'Confirm', isBusy: isRunning, onPress: send }}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({ box: { gap: SPACE.xl, padding: SPACE.xl } });
