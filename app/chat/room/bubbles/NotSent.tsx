/*
 * Offers a retry and a delete under a message that failed. Without `onTryAgain` the first part
 * stays as a plain notice: its words drop the invitation to tap and its press handler is
 * undefined.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { useKeptFree } from '../../../ui/keptFree';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';

interface Props {
  /** Absent where nothing can be sent any more. */
  onTryAgain?: () => void;
  /**
   * Required, unlike the retry, so a failed message can be removed even where sending has ended.
   */
  onDelete: () => void;
}

/** Under an own message that has failed. */
export const NotSent = ({ onTryAgain, onDelete }: Props) => (
  <View ref={useKeptFree()} style={styles.row}>
    <Press onPress={onTryAgain} style={styles.choice}>
      <Ionicons name="alert-circle" size={16} color={PALETTE.red[600]} />
      <DefaultText size={12} color={PALETTE.red[600]}>
        {onTryAgain ? 'Not sent. Tap to try again' : 'Not sent'}
      </DefaultText>
    </Press>
    <Press onPress={onDelete} style={styles.choice}>
      <DefaultText size={12} color={COLORS.textColorMid} style={styles.link}>
        Delete
      </DefaultText>
    </Press>
  </View>
);

/**
 * The words are small, so each choice is stretched to at least `TOUCH` both ways to be easy to
 * hit.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.sm },
  choice: {
    minWidth: TOUCH,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
  },
  link: { textDecorationLine: 'underline' },
});
