import Feather from '@expo/vector-icons/Feather';
import { StyleSheet } from 'react-native';
import { Menu } from '../../../ui/Menu';
import { Press } from '../../../ui/Press';
import { FIRST_ROWS, OptionList } from '../../../ui/selects/OptionList';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../../ui/theme';

interface Props {
  value: string;
  options: { label: string; value: string }[];
  placeholder: string;
  /** Is told of the present value, too, when that is chosen again. */
  onChange: (value: string) => void;
}

/**
 * A choice without a frame, whose options open where the chosen one stands. Unlike a `BorderLessSelect` it
 * shows what its owner holds and no more: never a language that the server has refused.
 */
export function DropDown({ value, options, placeholder, onChange }: Props) {
  const chosen = options.findIndex((option) => option.value === value);
  const text = options[chosen]?.label ?? placeholder;
  return (
    <Menu
      maxHeight={250}
      scrollsItself
      style={styles.options}
      trigger={({ open, isOpen }) => (
        <Press
          accessibilityRole="combobox"
          accessibilityLabel={`${placeholder}, ${text}`}
          aria-expanded={isOpen}
          onPress={open}
          style={styles.trigger}
        >
          <BoldText size={15} style={styles.text}>
            {text}
          </BoldText>
          <Feather name="chevron-down" size={22} color={COLORS.textColorDark} />
        </Press>
      )}
    >
      <OptionList
        options={options}
        keyOf={(option) => option.value}
        isSelected={(option) => option.value === value}
        onSelect={(option) => onChange(option.value)}
        rowHeight={TOUCH}
        start={options.length > FIRST_ROWS ? Math.max(0, chosen) : 0}
      />
    </Menu>
  );
}

const styles = StyleSheet.create({
  trigger: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  text: { flexShrink: 1 },
  options: { width: 150 },
});
