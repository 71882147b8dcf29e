/*
 * Shows the chosen label in a trigger and opens a panel where a search narrows the options. The
 * owner holds the choice: a press on a row closes the panel and reports the value, and the trigger
 * changes when that value comes back as a prop. Whether the panel is open and what was typed live
 * here, outside the panel, so the search can outlast a closing. Labels and typed words both go
 * through plain before they are compared.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { useState } from 'react';
import {
  FlatList,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Press } from '../Press';
import { useReveal } from '../RevealingPage';
import { BoldText, DefaultText, Small } from '../text';
import { HINT, PALETTE, RADIUS, SPACE, TOUCH } from '../theme';
import { plain } from './plain';
import { SearchField } from './SearchField';
import { CHOSEN, NothingFound, SearchPanel } from './SearchPanel';
import type { SelectOption } from './useShownOption';

interface Props<Value> {
  /**
   * Values are compared with ===, so objects must be the same references as the owner's value.
   */
  options?: readonly (SelectOption & { value: Value })[];
  onChange: (value: Value) => void;
  /**
   * NoInfer leaves the type to options and onChange, so a value of another type is an error
   * instead of widening Value.
   */
  value?: NoInfer<Value> | null;
  label?: string;
  /**
   * Serves three times: on the trigger while nothing is chosen, in the search field, and as the
   * panel's title where there is no label.
   */
  placeholder?: string;
  /** As `useCheck` gives it: the field is marked, and brought into sight at each refusal. */
  wrong?: number;
  /** The outer box; `buttonStyle` is the trigger's. */
  style?: StyleProp<ViewStyle>;
  /**
   * The mark of a refused field comes after it, so its red wins over a borderBottomColor given
   * here.
   */
  buttonStyle?: StyleProp<ViewStyle>;
}

/** A choice from a long list, which opens as a panel with a search field. */
export function SearchableSelect<Value>({
  options = [],
  onChange,
  value,
  label,
  placeholder = 'Search here...',
  wrong,
  style,
  buttonStyle,
}: Props<Value>) {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const own = useReveal(wrong);
  // Undefined when no option has the value: the trigger then shows the placeholder in the hint's
  // colour, and the panel has no highlighted row.
  const selected = options.find((option) => option.value === value);
  // Blanks alone count as no search and leave the whole list. "Buenos Aires " becomes "buenos
  // aires", which is found in "America/Argentina/Buenos_Aires" since its underscore turns into a
  // blank as well.
  const words = plain(search.trim());
  const listed = words ? options.filter(({ label }) => plain(label).includes(words)) : options;
  const text = selected?.label ?? placeholder;

  // Ends the visit for good, after a choice or the back key, so the next opening starts with the
  // full list.
  const leave = () => {
    setOpen(false);
    setSearch('');
  };
  // The highlighted row calls this too, so onChange can report the value that is already set.
  const choose = (option: { value: Value }) => {
    leave();
    onChange(option.value);
  };

  // The present choice stands above the search field, outside the list, so no search hides it.
  // Rows are keyed by position, so values need be neither strings nor unique.
  return (
    <View ref={own} style={style}>
      {label ? <Small poppins>{label}</Small> : null}
      <Pressable
        accessibilityRole="combobox"
        accessibilityLabel={[label, text].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        aria-invalid={wrong !== undefined}
        onPress={() => setOpen(true)}
        style={[styles.trigger, buttonStyle, wrong !== undefined && styles.wrong]}
      >
        <DefaultText
          size={15}
          numberOfLines={1}
          color={selected ? undefined : HINT}
          style={styles.text}
        >
          {text}
        </DefaultText>
        <Entypo name="chevron-small-down" size={30} color="black" style={styles.arrow} />
      </Pressable>
      <SearchPanel
        floats
        visible={isOpen}
        // Beside the panel a tap happens easily: the search stays for the next time.
        onClose={() => setOpen(false)}
        onBack={leave}
        style={styles.panel}
      >
        <BoldText allowFontScaling={false} size={16} style={styles.title}>
          {label || placeholder || 'Select an option'}
        </BoldText>
        {selected && <Row highlighted label={selected.label} onPress={() => choose(selected)} />}
        <SearchField
          autoFocus
          placeholder={placeholder}
          value={search}
          onChangeText={setSearch}
          style={styles.search}
        />
        <FlatList
          data={listed}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <Row label={item.label} onPress={() => choose(item)} />}
          ListEmptyComponent={NothingFound}
          style={styles.list}
        />
      </SearchPanel>
    </View>
  );
}

/**
 * One look for both places: the list's rows, and the present choice above them with its highlight.
 */
const Row = ({
  label,
  onPress,
  highlighted = false,
}: {
  label: string;
  onPress: () => void;
  highlighted?: boolean;
}) => (
  <Press
    isRow
    aria-selected={highlighted}
    onPress={onPress}
    style={[styles.row, highlighted && styles.highlighted]}
  >
    <BoldText size={14} color={highlighted ? CHOSEN.text : undefined}>
      {label}
    </BoldText>
  </Press>
);

/**
 * The panel's style replaces the default inside of SearchPanel, so it has to bring its own padding
 * and corners. The list takes what height the title and the search leave.
 */
const styles = StyleSheet.create({
  trigger: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[300],
  },
  wrong: { borderBottomColor: PALETTE.red[600] },
  text: { flex: 1 },
  // Its sign, not the room round it, ends where the line ends.
  arrow: { marginRight: -6 },
  panel: {
    margin: 10,
    marginTop: 0,
    padding: SPACE.md,
    paddingBottom: 0,
    borderRadius: RADIUS.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
  },
  title: { textAlign: 'center', marginBottom: SPACE.sm },
  search: { marginVertical: SPACE.sm },
  list: { flex: 1 },
  row: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
  },
  highlighted: { backgroundColor: CHOSEN.background },
});
