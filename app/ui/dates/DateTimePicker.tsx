/*
 * Draws a pressable field with the picked date or time as its text and, while it is open, the
 * picker that `usePicker` returns beside it. The value stays with the owner: what is confirmed in
 * the picker goes out through `pickerProps.onChange`, and the text changes once a new `value`
 * comes in.
 */
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  StyleSheet,
} from 'react-native';
import { DefaultText } from '../text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../theme';
import type { PickerProps } from './PlatformPicker';
import { pickedTimeText } from './pickedTimeText';
import { usePicker } from './usePicker';

type Props = Omit<PressableProps, 'children'> & {
  pickerProps: PickerProps;
  textColor?: string;
  borderColor?: string;
  borderWidth?: number;
};

/** A small bordered field for a date, a time or both. Without a `value` it shows the present moment. */
export function DateTimePicker({
  pickerProps,
  onPress,
  textColor = PALETTE.gray[500],
  borderColor = COLORS.textColorLight,
  borderWidth = 1,
  style,
  ...rest
}: Props) {
  const { toggle, picker, isOpen } = usePicker(pickerProps);
  // Without a value the moment is taken afresh at each render, so the text moves on only when
  // something draws the field again.
  const { value = new Date(), mode } = pickerProps;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        {...rest}
        onPress={(event: GestureResponderEvent) => {
          // `onPress` is kept out of `rest`, and this handler comes after the spread, so an
          // owner's handler adds to the toggle and cannot replace it.
          toggle();
          onPress?.(event);
        }}
        style={(state) => [
          styles.field,
          { borderColor, borderWidth },
          typeof style === 'function' ? style(state) : style,
        ]}
      >
        <DefaultText size={15} color={textColor}>
          {pickedTimeText(value, mode)}
        </DefaultText>
      </Pressable>
      {picker}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
  },
});
