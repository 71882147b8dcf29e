/*
 * Lists options under a title and a search, with the present choice in a row of its own above the
 * search. Typing filters the other options by label, while the chosen row stays whatever is typed.
 * A press goes to `onChoose`, and the owner passes the new choice back as `chosen`.
 */
import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Press } from '../Press';
import { BoldText, DefaultText } from '../text';
import { RADIUS, SPACE, TOUCH } from '../theme';
import { SearchField } from './SearchField';
import { CHOSEN, NothingFound } from './SearchPanel';

interface Props<Option> {
  title: string;
  options: readonly Option[] | undefined;
  /**
   * Compared by identity, so it must be the very object from `options`; an equal copy would appear
   * twice.
   */
  chosen: Option | undefined;
  /**
   * Also gives the list its keys, so two options must not share a label.
   */
  labelOf: (option: Option) => string;
  /** Also told when the present choice is pressed again. */
  onChoose: (option: Option) => void;
  /** In place of the list while there are no options yet. */
  children?: ReactNode;
}

/** What a `SearchPanel` or `SearchSheet` holds: the present choice, a search, and the other options. */
export function OptionPicker<Option>({
  title,
  options,
  chosen,
  labelOf,
  onChoose,
  children,
}: Props<Option>) {
  const [search, setSearch] = useState('');
  // " Ind " becomes "ind" and finds "India".
  const wanted = search.trim().toLowerCase();
  // An empty search matches every label. Missing options stay undefined, which shows `children`,
  // while an empty array shows an empty list.
  const others = options?.filter(
    (option) => option !== chosen && labelOf(option).toLowerCase().includes(wanted),
  );
  // `NothingFound` needs a search: a list whose sole option is already chosen stays blank without
  // it.
  return (
    <>
      <BoldText size={18} accessibilityRole="header">
        {title}
      </BoldText>
      {chosen !== undefined && (
        <Press
          isRow
          aria-selected
          onPress={() => onChoose(chosen)}
          style={[styles.row, styles.chosen]}
        >
          <BoldText size={15} color={CHOSEN.text}>
            {labelOf(chosen)}
          </BoldText>
        </Press>
      )}
      <SearchField placeholder="Search here" value={search} onChangeText={setSearch} />
      {others ? (
        <FlatList
          data={others}
          keyExtractor={labelOf}
          renderItem={({ item }) => (
            <Press isRow onPress={() => onChoose(item)} style={styles.row}>
              <DefaultText size={15}>{labelOf(item)}</DefaultText>
            </Press>
          )}
          ListEmptyComponent={wanted ? NothingFound : undefined}
        />
      ) : (
        children
      )}
    </>
  );
}

/**
 * The chosen row shares the measures of the others and differs by its ground.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
  },
  chosen: { backgroundColor: CHOSEN.background },
});
