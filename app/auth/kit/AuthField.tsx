/*
 * Draws a framed text field and keeps track of its focus, which decides the look of the frame. The
 * remaining props go on to the `TextInput`, and the placeholder also serves as the accessibility
 * label unless the caller gives one.
 */
import { type ReactNode, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { fieldStyles } from './look';

export interface AuthFieldProps extends Omit<TextInputProps, 'style'> {
  /** Stands in the frame, at its right end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A text field whose border turns blue while it has the focus. */
export function AuthField({ children, style, onFocus, onBlur, ...input }: AuthFieldProps) {
  const [focused, setFocused] = useState(false);
  return (
    <View style={[fieldStyles.frame, focused && fieldStyles.focused, style]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        placeholderTextColor={COLORS.textColorLight}
        {...input}
        onFocus={(event) => {
          // The field notes the focus itself and then calls the caller's handler, so passing
          // `onFocus` does not cost the border its colour.
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[fieldStyles.input, styles.text]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ text: { minHeight: 47 } });
