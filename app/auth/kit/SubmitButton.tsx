import Feather from '@expo/vector-icons/Feather';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { BoldText } from '../../ui/text';
import { buttonFrame } from './look';

interface Props {
  text: string;
  handleClick: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const SubmitButton = ({ text, handleClick, disabled = false, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={text}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={() => handleClick()}
    style={({ pressed }) => [styles.button, (disabled || pressed) && styles.faint, style]}
  >
    <BoldText size={16} color="white" style={styles.text}>
      {text}
    </BoldText>
    <Feather name="arrow-right" size={16} color="white" />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    ...buttonFrame,
    gap: 10,
    backgroundColor: PALETTE.blue[700],
    boxShadow: '0 6px 16px rgba(29, 95, 214, 0.25)',
  },
  faint: { opacity: 0.7 },
  text: { flexShrink: 1, textAlign: 'center' },
});
