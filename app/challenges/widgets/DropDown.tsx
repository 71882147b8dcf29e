/*
 * Shows the label of the chosen option in a small grey pill, or the placeholder where nothing is
 * chosen. A press opens a menu of the options, and picking one hands its value to onChange. No
 * choice is kept here: the label changes once the owner passes the new value back in.
 */
import Feather from '@expo/vector-icons/Feather';
import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { Menu, MenuOption } from '../../ui/Menu';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE, touchSlop } from '../../ui/theme';

interface Props<Value> {
  /** A number and the same digits as text are one value. */
  value?: Value | string | number;
  options: readonly { label: string; value: Value }[];
  placeholder: string;
  onChange?: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
}

/** A compact choice; its owner keeps the value. */
function Pill<Value extends string | number>(props: Props<Value>) {
  const { value, options, placeholder, onChange, style } = props;
  // Both sides are compared as text, so a value of '5' finds the option whose value is 5. An empty
  // text and 0 count as nothing chosen, even if an option has that value.
  const chosen = value ? options.find((one) => String(one.value) === String(value)) : undefined;
  const label = chosen?.label ?? placeholder;
  return (
    <Menu
      maxHeight={300}
      triggerStyle={[styles.shrink, style]}
      trigger={({ open, isOpen }) => (
        <Press
          accessibilityLabel={label}
          aria-expanded={isOpen}
          hitSlop={touchSlop(HEIGHT * 2, HEIGHT)}
          onPress={open}
          style={styles.pill}
        >
          <BoldText size={12} numberOfLines={1} style={styles.shrink}>
            {label}
          </BoldText>
          <Feather name="chevron-down" size={16} color={COLORS.textColorDark} />
        </Press>
      )}
    >
      {options.map((option) => (
        <MenuOption
          key={option.value}
          selected={option === chosen}
          onSelect={() => onChange?.(option.value)}
        >
          {option.label}
        </MenuOption>
      ))}
    </Menu>
  );
}
/**
 * memo would fix the type parameter, so the cast gives callers back the link between the options'
 * type and that of onChange.
 */
export const DropDown = memo(Pill) as typeof Pill;

/**
 * Gives the pill its least height and goes into its touch area. It has to stand above the styles,
 * which read it as the module loads.
 */
const HEIGHT = 32;

const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  pill: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.gray[200],
  },
});
