/*
 * Shows one option in a bordered trigger and lists the others in a menu, with a search above them
 * if asked. The position of the shown option is kept here, apart from the owner's value, so a
 * choice appears at once even if the owner never passes a value back. The search narrows what is
 * listed, while the position keeps counting in the full options.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Menu } from '../Menu';
import { CHOICE_FIELD, SPACE } from '../theme';
import { FIRST_ROWS, OptionList, VISIBLE_ROWS } from './OptionList';
import { OptionText } from './OptionText';
import { plain } from './plain';
import { SearchField } from './SearchField';
import { type SelectOption, useShownOption } from './useShownOption';

interface Props<Value> {
  /** What is chosen here. Screen readers say it, since "09" alone tells nobody anything. */
  label: string;
  options: readonly (SelectOption & { value: Value })[];
  onChange: (value: Value) => void;
  /**
   * Without it the trigger shows the first option, yet no row is marked as selected.
   */
  value?: NoInfer<Value> | null;
  /** Adds a search field above the options. */
  searchable?: boolean;
  fontSize?: number;
}

/** A bordered dropdown. */
export function Select<Value>({
  label,
  options,
  onChange,
  value,
  searchable = false,
  fontSize = 15,
}: Props<Value>) {
  // The position is -1 when the first value has no option yet, for example while the options are
  // still loading.
  const [position, setPosition] = useShownOption(options, value);
  const [search, setSearch] = useState('');
  // Without the search field the words stay empty, and the list is the options array itself.
  const words = searchable ? plain(search.trim()) : '';
  const listed = words ? options.filter(({ label }) => plain(label).includes(words)) : options;
  // At position -1 there is no option, and the trigger stays blank instead of failing.
  const text = options[position]?.label ?? '';
  return (
    <Menu
      matchWidth
      scrollsItself
      maxHeight={(trigger) => VISIBLE_ROWS * trigger.height}
      trigger={({ open, isOpen }) => (
        <Pressable
          accessibilityRole="combobox"
          accessibilityLabel={`${label}, ${text}`}
          aria-expanded={isOpen}
          onPress={open}
          style={styles.trigger}
        >
          <OptionText size={fontSize}>{text}</OptionText>
          <Entypo name="chevron-down" size={fontSize} color="black" />
        </Pressable>
      )}
    >
      {(trigger) => (
        <>
          {searchable && (
            <View style={styles.search}>
              <SearchField placeholder="Search..." value={search} onChangeText={setSearch} />
            </View>
          )}
          <OptionList
            options={listed}
            keyOf={(option, index) => (option.value as string) || `#${index}`}
            isSelected={(option) => value !== undefined && option.value === value}
            onSelect={(option) => {
              // Looks the option up in the full array, not in the filtered one: if a search leaves
              // the twelfth option alone, its row is number 0 but its position is 11. Filtering
              // keeps the same objects, so indexOf finds it.
              setPosition(options.indexOf(option));
              onChange(option.value);
            }}
            rowHeight={trigger.height}
            start={searchable || options.length <= FIRST_ROWS ? 0 : Math.max(0, position)}
            fontSize={fontSize}
          />
        </>
      )}
    </Menu>
  );
}

/**
 * The padding belongs to the box round the search field, so the rows beneath keep the menu's full
 * width.
 */
const styles = StyleSheet.create({
  trigger: CHOICE_FIELD,
  search: { padding: SPACE.sm },
});
