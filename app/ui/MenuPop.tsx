import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Menu, MenuOption } from './Menu';
import { Press } from './Press';
import { BoldText } from './text';
import { COLORS } from './theme';

export interface MenuPopProps {
  selected: string;
  /** `MenuOption`s, each with its own action. */
  children: ReactNode;
}

/** A compact dropdown; its owner keeps the choice and passes the new text back. */
export const MenuPop = ({ selected, children }: MenuPopProps) => (
  <Menu
    maxHeight={200}
    style={styles.layer}
    triggerStyle={styles.shrink}
    trigger={({ open, isOpen }) => (
      <Press
        accessibilityLabel={selected}
        aria-expanded={isOpen}
        hitSlop={10}
        onPress={open}
        style={styles.trigger}
      >
        <BoldText size={16} numberOfLines={1} style={styles.shrink}>
          {selected}
        </BoldText>
        <Feather name="chevron-down" size={22} color={COLORS.textColorDark} />
      </Press>
    )}
  >
    {children}
  </Menu>
);

interface ChoicePopProps<Value> {
  /** A number and the same digits as text are one value. */
  value?: Value | string | number;
  options: readonly { label: string; value: Value }[];
  /** Stands there while no option is chosen. */
  placeholder?: string;
  onChange: (value: Value) => void;
}

/** A `MenuPop` to choose one of a few values by. */
export function ChoicePop<Value extends string | number>(props: ChoicePopProps<Value>) {
  const { value, options, placeholder = 'All', onChange } = props;
  const chosen = options.find((option) => String(option.value) === String(value));
  return (
    <MenuPop selected={chosen?.label ?? placeholder}>
      {options.map((option) => (
        <MenuOption
          key={option.value}
          selected={option === chosen}
          onSelect={() => onChange(option.value)}
        >
          {option.label}
        </MenuOption>
      ))}
    </MenuPop>
  );
}

const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  trigger: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  layer: { borderRadius: 7 },
});
