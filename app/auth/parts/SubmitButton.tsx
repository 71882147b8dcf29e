/*
 * Gives FormButton the shared button frame and a forward arrow; a caller's `style` comes last and
 * wins.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { buttonFrame } from './look';

interface Props {
  text: string;
  /**
   * Called without arguments: the press event is not passed on.
   */
  handleClick: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The main action in the frame of the sign-in's fields. */
export const SubmitButton = ({ text, handleClick, disabled, style }: Props) => (
  <FormButton
    label={text}
    endIcon="arrow-forward"
    disabled={disabled}
    onPress={() => handleClick()}
    style={[buttonFrame, style]}
  />
);
