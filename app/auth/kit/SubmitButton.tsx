/*
 * Draws the blue button that sends a sign-in form, its text followed by an arrow. The text doubles
 * as the accessibility label, and it may shrink so that a long one leaves room for the arrow.
 */
import Feather from '@expo/vector-icons/Feather';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { useKeptFree } from '../../ui/keptFree';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { buttonFrame } from './look';

interface Props {
  text: string;
  /**
   * Called without the press event, so a function with optional parameters can be passed as it is.
   */
  handleClick: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const SubmitButton = ({ text, handleClick, disabled = false, style }: Props) => (
  <Press
    ref={useKeptFree()}
    accessibilityLabel={text}
    disabled={disabled}
    onPress={() => handleClick()}
    style={[styles.button, style]}
  >
    <BoldText size={16} color="white" style={styles.text}>
      {text}
    </BoldText>
    <Feather name="arrow-right" size={16} color="white" />
  </Press>
);

const styles = StyleSheet.create({
  button: {
    ...buttonFrame,
    gap: 10,
    backgroundColor: PALETTE.blue[700],
    boxShadow: '0 6px 16px rgba(29, 95, 214, 0.25)',
  },
  text: { flexShrink: 1, textAlign: 'center' },
});
