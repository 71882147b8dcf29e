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
import { useFieldBox } from '../RevealingPage';
import { COLORS, HINT, PALETTE, RADIUS, SPACE, TOUCH, TYPED } from '../theme';
import { FieldLabel } from './FieldLabel';

type Props = TextInputProps & {
  label?: string;
  /** The outer box; `style` is the text field's. */
  viewStyle?: StyleProp<ViewStyle>;
  /** Takes several lines, in a frame that grows with them. */
  boxed?: boolean;
  /** As `useCheck` gives it: the field is marked, and takes the focus at each refusal. */
  wrong?: number;
  ref?: Ref<TextInputInstance>;
};

/** The keyboards of figures. Beside one that stands there, whoever types 8 would have 18. */
const FIGURES = ['number-pad', 'decimal-pad', 'numeric'];

export const InputText = memo(function InputText({
  label,
  viewStyle,
  boxed = false,
  wrong,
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
    <View ref={useFieldBox(input, isFocused, wrong)} style={viewStyle}>
      <FieldLabel active={isFocused} onPress={() => input.current?.focus()}>
        {label}
      </FieldLabel>
      <TextInput
        accessibilityLabel={label || undefined}
        placeholderTextColor={HINT}
        multiline={boxed}
        aria-invalid={wrong !== undefined}
        selectTextOnFocus={FIGURES.includes(field.keyboardType ?? '')}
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
        style={[
          styles.field,
          boxed ? styles.boxed : styles.line,
          isFocused && (boxed ? styles.boxInUse : styles.lineInUse),
          wrong !== undefined && styles.wrong,
          style,
        ]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  field: { ...TYPED, fontSize: 15, borderColor: PALETTE.gray[300] },
  line: { minHeight: TOUCH, padding: 0, borderBottomWidth: 1 },
  lineInUse: { borderBottomWidth: 2, borderColor: COLORS.blueDark },
  boxed: {
    minHeight: 88,
    marginTop: SPACE.xs,
    padding: SPACE.md,
    borderWidth: 1,
    borderRadius: RADIUS.md,
    textAlignVertical: 'top',
    // A browser's field grows only when asked to; phones do not know the name.
    ...({ fieldSizing: 'content' } as object),
  },
  boxInUse: { borderColor: COLORS.blueDark },
  wrong: { borderColor: PALETTE.red[600] },
});
