import Entypo from '@expo/vector-icons/Entypo';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { Menu } from '../Menu';
import { useReveal } from '../RevealingPage';
import { FIRST_ROWS, OptionList, VISIBLE_ROWS } from '../selects/OptionList';
import { OptionText } from '../selects/OptionText';
import { HINT, PALETTE, TOUCH } from '../theme';
import { FieldLabel } from './FieldLabel';

type Value = string | number | boolean | null | undefined;
interface Option<T extends Value> {
  label: string;
  value?: T;
}

type Props<T extends Value> = ViewProps & {
  label?: string;
  value?: T | string | number | null;
  options: readonly Option<T>[];
  /** Receives the empty text for an option without a value of its own. */
  onChange: (value: NonNullable<T> | '') => void;
  disabled?: boolean;
  placeholder?: string;
  /** As `useCheck` gives it: the field is marked, and brought into sight at each refusal. */
  wrong?: number;
};

/** What `onChange` is told of an option. */
const reported = <T extends Value>(option: Option<T>) => option.value || '';

/** Servers send an id now as a number, now as its digits. No value stands for an option without one. */
const isChosen = (value: Value, option: Option<Value>) =>
  String(value ?? '') === String(option.value ?? '') || value === reported(option);

function InputDropMenuField<T extends Value>({
  label,
  value,
  options,
  onChange,
  disabled = false,
  placeholder,
  wrong,
  ...box
}: Props<T>) {
  const [isOpen, setOpen] = useState(false);
  const own = useReveal(wrong);
  const chosen = options.findIndex((option) => isChosen(value, option));
  const text = options[chosen]?.label ?? placeholder;
  return (
    <View {...box} ref={own}>
      <FieldLabel active={isOpen}>{label}</FieldLabel>
      <Menu
        onOpen={() => setOpen(true)}
        onClose={() => setOpen(false)}
        matchWidth
        scrollsItself
        maxHeight={(trigger) => VISIBLE_ROWS * trigger.height}
        trigger={({ open }) => (
          <Pressable
            accessibilityRole="combobox"
            accessibilityLabel={[label, text].filter(Boolean).join(', ')}
            aria-expanded={isOpen}
            aria-invalid={wrong !== undefined}
            disabled={disabled}
            onPress={open}
            style={[
              styles.trigger,
              disabled && styles.disabled,
              wrong !== undefined && styles.wrong,
            ]}
          >
            <OptionText size={15} color={options[chosen] ? undefined : HINT} style={styles.text}>
              {text}
            </OptionText>
            <Entypo name="chevron-small-down" size={30} color="black" style={styles.arrow} />
          </Pressable>
        )}
      >
        {(trigger) => (
          <OptionList
            options={options}
            keyOf={(option, index) => String(option.value || `#${index}`)}
            isSelected={(option) => isChosen(value, option)}
            onSelect={(option) => onChange(reported(option) as NonNullable<T> | '')}
            rowHeight={trigger.height}
            start={options.length > FIRST_ROWS ? Math.max(0, chosen) : 0}
          />
        )}
      </Menu>
    </View>
  );
}

/** A choice from a list, as a field of a form. */
export const InputDropMenu = memo(InputDropMenuField) as typeof InputDropMenuField;

const styles = StyleSheet.create({
  trigger: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[300],
  },
  disabled: { opacity: 0.5 },
  wrong: { borderBottomColor: PALETTE.red[600] },
  text: { flex: 1 },
  // Its sign, not the room round it, ends where the line ends.
  arrow: { marginRight: -6 },
});
