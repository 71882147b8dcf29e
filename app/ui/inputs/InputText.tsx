import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { HINT, TYPED } from '../theme';
import { FieldLabel } from './FieldLabel';

type Props = TextInputProps & {
  label?: string;
  /** The outer box; `style` is the text field's. */
  viewStyle?: StyleProp<ViewStyle>;
  ref?: Ref<TextInputInstance>;
};

export const InputText = memo(function InputText({
  label,
  viewStyle,
  style,
  ref,
  onFocus,
  onBlur,
  ...field
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => input.current as TextInputInstance, []);
  return (
    <View style={viewStyle}>
      <FieldLabel active={isFocused} onPress={() => input.current?.focus()}>
        {label}
      </FieldLabel>
      <TextInput
        accessibilityLabel={label || undefined}
        placeholderTextColor={HINT}
        {...field}
        ref={input}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.field, isFocused && styles.focused, style]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  field: {
    ...TYPED,
    padding: 0,
    paddingBottom: 3,
    borderBottomWidth: 1,
    borderBottomColor: '#1113',
  },
  // What stands below stays in place when the line grows.
  focused: { borderBottomWidth: 2, marginBottom: -1, borderBottomColor: COLORS.blueDark },
});
