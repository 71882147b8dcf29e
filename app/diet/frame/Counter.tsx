/*
 * Shows a number between a "Less" and a "More" button. The caller owns the number: a press reports
 * the next value, and the display changes when that value comes back as count.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS } from '../../ui/theme';

interface Props {
  /** What is counted. */
  label: string;
  /**
   * It is drawn as given. At 1 "Less" is disabled, while "More" has no upper limit.
   */
  count: number;
  /**
   * Receives the new count, not the step: from 2, "Less" passes 1 and "More" passes 3.
   */
  onChange: (count: number) => void;
}

/** A whole number from 1 on, moved by its two buttons. */
export const Counter = ({ label, count, onChange }: Props) => (
  <View style={styles.counter}>
    <ToolButton label={`Less ${label}`} disabled={count <= 1} onPress={() => onChange(count - 1)}>
      <Ionicons name="remove" size={22} color={COLORS.blueDark} />
    </ToolButton>
    <BoldText size={17} accessibilityLiveRegion="polite" style={styles.count}>
      {count}
    </BoldText>
    <ToolButton label={`More ${label}`} onPress={() => onChange(count + 1)}>
      <Ionicons name="add" size={22} color={COLORS.blueDark} />
    </ToolButton>
  </View>
);

const styles = StyleSheet.create({
  counter: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.lightGrey,
  },
  count: { minWidth: 32, textAlign: 'center' },
});
