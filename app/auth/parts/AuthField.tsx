import {
  type ReactNode,
  type Ref,
  type RefObject,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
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
import { useFieldBox } from '../../ui/RevealingPage';
import { HINT } from '../../ui/theme';
import { FormLabel } from './FormLabel';
import { fieldStyles } from './look';

export interface AuthFieldProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInputInstance>;
  /** Stands above the field. Outside of it, a message about the field would cover it. */
  label?: ReactNode;
  /** The field to which the keyboard's "next" leads. */
  next?: RefObject<TextInputInstance | null>;
  /** As `useCheck` gives it: the field is marked, and takes the focus at each refusal. */
  wrong?: number;
  /** Stands in the frame, at its right end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** A text field whose border turns blue while it has the focus. */
export function AuthField({
  ref,
  label,
  next,
  wrong,
  children,
  style,
  inputStyle,
  onFocus,
  onBlur,
  ...input
}: AuthFieldProps) {
  const [isFocused, setFocused] = useState(false);
  const own = useRef<TextInputInstance>(null);
  const isText = typeof label === 'string';
  useImperativeHandle(ref, () => own.current as TextInputInstance, []);
  return (
    <View ref={useFieldBox(own, isFocused, wrong)}>
      {isText ? <FormLabel>{label}</FormLabel> : label}
      <View
        style={[
          fieldStyles.frame,
          isFocused && fieldStyles.focused,
          wrong !== undefined && fieldStyles.wrong,
          style,
        ]}
      >
        <TextInput
          accessibilityLabel={isText ? label : input.placeholder}
          placeholderTextColor={HINT}
          aria-invalid={wrong !== undefined}
          {...(next && {
            returnKeyType: 'next',
            // The keyboard stays up on the way.
            submitBehavior: 'submit',
            onSubmitEditing: () => next.current?.focus(),
          })}
          {...input}
          ref={own}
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
