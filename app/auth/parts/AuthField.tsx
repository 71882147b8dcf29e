import { type ReactNode, type Ref, type RefObject, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useKeptFree } from '../../ui/keptFree';
import { HINT } from '../../ui/theme';
import { FormLabel } from './FormLabel';
import { fieldStyles } from './look';

export interface AuthFieldProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInputInstance>;
  /** Stands above the field. */
  label?: string;
  /** The field to which the keyboard's "next" leads. */
  next?: RefObject<TextInputInstance | null>;
  /** Stands in the frame, at its right end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** A text field whose border turns blue while it has the focus. */
export function AuthField({
  label,
  next,
  children,
  style,
  inputStyle,
  onFocus,
  onBlur,
  ...input
}: AuthFieldProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View ref={useKeptFree(isFocused)}>
      {label && <FormLabel>{label}</FormLabel>}
      <View style={[fieldStyles.frame, isFocused && fieldStyles.focused, style]}>
        <TextInput
          accessibilityLabel={label ?? input.placeholder}
          placeholderTextColor={HINT}
          {...(next && {
            returnKeyType: 'next',
            // The keyboard stays up on the way.
            submitBehavior: 'submit',
            onSubmitEditing: () => next.current?.focus(),
          })}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[fieldStyles.input, styles.text, inputStyle]}
        />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ text: { minHeight: 47 } });
