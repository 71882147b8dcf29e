import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { COLORS } from '../core/config/constants/colors';
import { Press } from './Press';
import { BoldText } from './text';
import { RADIUS, SPACE } from './theme';

interface Props {
  label: string;
  color?: string;
  /** What it sends is under way. */
  isBusy: boolean;
  /** There is nothing to send yet. */
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Sends what a form holds: over the whole width, with the wait shown in itself. */
export const FormButton = ({ label, color = COLORS.blueDark, style, ...press }: Props) => (
  <Press
    {...press}
    accessibilityLabel={label}
    style={[styles.button, { backgroundColor: color }, style]}
  >
    {press.isBusy ? (
      <ActivityIndicator color="white" />
    ) : (
      <BoldText size={15} color="white" style={styles.label}>
        {label}
      </BoldText>
    )}
  </Press>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  label: { textAlign: 'center' },
});
