/*
 * Shows the label of the present option as a trigger, and opens a menu with the options beneath
 * it. `useShownOption` supplies the position that the label is read from, and a choice sets that
 * position before it is reported. The trigger's measured height becomes the height of a row, and
 * five of these limit the menu: a trigger of 44 allows 220.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Menu } from '../Menu';
import { SPACE, TOUCH } from '../theme';
import { FIRST_ROWS, OptionList, VISIBLE_ROWS } from './OptionList';
import { OptionText } from './OptionText';
import { type SelectOption, useShownOption } from './useShownOption';

interface Props<Value> {
  options: readonly SelectOption<Value>[];
  /** Receives the option's position where the option has no value. */
  onChange: (value: NonNullable<Value> | number) => void;
  /**
   * `NoInfer` leaves the type to be inferred from the other props, so a value of a foreign type is
   * an error and does not widen `Value`.
   */
  value?: NoInfer<Value> | null;
  /** A ground of its own, for example. */
  style?: StyleProp<ViewStyle>;
}

/** A dropdown without a frame, for a header. */
export function BorderLessSelect<Value>({ options, onChange, value, style }: Props<Value>) {
  const [position, setPosition] = useShownOption(options, value);
  // A position without an option gives an empty text.
  const text = options[position]?.label ?? '';
  return (
    <Menu
      scrollsItself
      triggerStyle={[styles.box, style]}
      maxHeight={(trigger) => VISIBLE_ROWS * trigger.height}
      trigger={({ open, isOpen }) => (
        <Pressable
          accessibilityRole="combobox"
          accessibilityLabel={text}
          aria-expanded={isOpen}
          onPress={open}
          style={styles.trigger}
        >
          <OptionText size={15}>{text}</OptionText>
          <Entypo name="chevron-down" size={18} color="black" />
        </Pressable>
      )}
    >
      {(trigger) => (
        <OptionList
          options={options}
          keyOf={(option, index) => (option.value as string) || `#${index}`}
          isSelected={(option) => value !== undefined && option.value === value}
          onSelect={(option, index) => {
            setPosition(index);
            // Zero and an empty text count as no value here, just as null does, and the position
            // is reported in their place.
            onChange(option.value || index);
          }}
          rowHeight={trigger.height}
          start={options.length > FIRST_ROWS ? Math.max(0, position) : 0}
        />
      )}
    </Menu>
  );
}

/**
 * The box gives way when the header is narrow and takes at most half of its width.
 */
const styles = StyleSheet.create({
  // The title beside it keeps its place.
  box: { flexShrink: 1, maxWidth: '50%' },
  trigger: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
