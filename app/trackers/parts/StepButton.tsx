import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import { Press } from '../../ui/Press';
import { COLORS } from '../../ui/theme';

interface Props {
  icon: 'add' | 'remove';
  /** What it changes, such as "One glass more". */
  label: string;
  disabled?: boolean;
  onPress: () => void;
  size?: number;
}

/** A round plus or minus, made for quick taps. */
export const StepButton = ({ icon, label, disabled, onPress, size = 56 }: Props) => (
  <Press
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    hitSlop={8}
    style={[styles.button, { width: size, height: size, borderRadius: size / 2 }]}
  >
    <Ionicons name={icon} size={size / 2} color={COLORS.blueDark} />
  </Press>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E3EEFF',
    userSelect: 'none',
  },
});
