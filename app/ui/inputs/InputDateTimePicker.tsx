/*
 * Shows a date or time as a pressable line under a label, with the picker drawn below it. The
 * caller's pickerProps hold the value and feed usePicker, which gives back the open state, the
 * toggle and the picker element. The field keeps no date of its own, so its text changes only when
 * the caller passes a new value.
 */
import Feather from '@expo/vector-icons/Feather';
import { memo, type ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import type { PickerProps } from '../dates/PlatformPicker';
import { pickedTimeText } from '../dates/pickedTimeText';
import { usePicker } from '../dates/usePicker';
import { useReveal } from '../RevealingPage';
import { DefaultText } from '../text';
import { PALETTE, TOUCH } from '../theme';
import { FieldLabel } from './FieldLabel';

type Props = Omit<ViewProps, 'style'> & {
  pickerProps: PickerProps;
  onPress?: (event: GestureResponderEvent) => void;
  label?: string;
  /** Follows the label: a sign in a colour of its own. */
  mark?: ReactNode;
  disabled?: boolean;
  /** As `useCheck` gives it: the field is marked, and brought into sight at each refusal. */
  wrong?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * Months count from 0, so this is the first of January, in local time.
 */
const EARLIEST = new Date(1900, 0, 1);

/** A date or a time, as a field of a form. */
export const InputDateTimePicker = memo(function InputDateTimePicker({
  pickerProps,
  onPress,
  label,
  mark,
  disabled,
  wrong,
  style,
  ...rest
}: Props) {
  // The caller's props are spread last, so a minimumDate among them replaces EARLIEST.
  const { toggle, picker, isOpen } = usePicker({ minimumDate: EARLIEST, ...pickerProps });
  const { value, mode } = pickerProps;
  const own = useReveal(wrong);
  // Without a value the text is empty, and the spoken name drops it: "Date of birth" alone, with
  // no comma after it.
  const text = value ? pickedTimeText(value, mode) : '';
  return (
    <View {...rest} ref={own} style={style}>
      <FieldLabel active={isOpen}>
        {label && (
          <>
            {label}
            {mark}
          </>
        )}
      </FieldLabel>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[label, text].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        aria-invalid={wrong !== undefined}
        disabled={disabled}
        onPress={(event) => {
          // The picker is toggled first, then the caller hears of the press. A disabled field does
          // neither.
          toggle();
          onPress?.(event);
        }}
        style={[styles.field, disabled && styles.disabled, wrong !== undefined && styles.wrong]}
      >
        <DefaultText size={15} style={styles.text}>
          {text}
        </DefaultText>
        <Feather
          name={mode === 'time' ? 'clock' : 'calendar'}
          size={18}
          color={PALETTE.gray[500]}
        />
      </Pressable>
      {picker}
    </View>
  );
});

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  wrong: { borderBottomColor: PALETTE.red[600] },
  text: { flex: 1 },
  field: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 5,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[300],
  },
});
