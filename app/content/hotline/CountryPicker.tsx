/*
 * Lets the user search the countries that have been loaded and pick one. The caller owns the list,
 * the choice and whether the panel is open, while the search text is kept here. That text filters
 * the list on its way to the rows, and a pressed row reports its country and then closes the
 * panel. Until there is a list, an error with a retry or a loader stands in its place.
 */
import Feather from '@expo/vector-icons/Feather';
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { RetryLine } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { SearchField } from '../../ui/selects/SearchField';
import { SearchPanel } from '../../ui/selects/SearchPanel';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { HotlineCountry } from './api';
import { findCountries } from './numbers';
import type { HotlineTexts } from './texts';

interface Props {
  isOpen: boolean;
  close: () => void;
  texts: HotlineTexts;
  /**
   * Undefined until the list has loaded. An empty array counts as loaded.
   */
  countries?: HotlineCountry[];
  /** Why there are none. */
  error: Error | null;
  retry: () => void;
  /**
   * Compared by code and not by identity, because the choice may be an object from an older copy
   * of the list.
   */
  chosen?: HotlineCountry;
  onChoose: (country: HotlineCountry) => void;
}

/** The choice of another country's hotline. */
export function CountryPicker({ isOpen, close, texts: t, onChoose, ...list }: Props) {
  // The caller keeps this component mounted while the panel is closed, so the text outlives a mere
  // `close`.
  const [search, setSearch] = useState('');
  // Stays undefined without a list, yet is an empty array when nothing matches. An empty array is
  // truthy, so a vain search shows `NothingFound` and not the loader, and a loaded list is shown
  // even if there is an error as well.
  const found = useMemo(
    () => list.countries && findCountries(list.countries, search),
    [list.countries, search],
  );
  // For ways out that end the search: the next opening starts with the whole list.
  const leave = () => {
    close();
    setSearch('');
  };
  return (
    <SearchPanel
      visible={isOpen}
      onClose={leave}
      // What was typed is there again.
      onBack={close}
    >
      <BoldText size={18} accessibilityRole="header">
        {t['select-country']}
      </BoldText>
      <SearchField
        placeholder={t['search-here']}
        autoCapitalize="none"
        value={search}
        onChangeText={setSearch}
      >
        {search !== '' && (
          <ToolButton label="Clear" onPress={() => setSearch('')}>
            <Feather name="x-circle" size={18} color={PALETTE.gray[500]} />
          </ToolButton>
        )}
      </SearchField>
      {found ? (
        <FlatList
          data={found}
          keyExtractor={({ country_code }) => country_code}
          ListEmptyComponent={<NothingFound texts={t} />}
          renderItem={({ item }) => (
            <Row
              country={item}
              isChosen={item.country_code === list.chosen?.country_code}
              onPress={() => {
                // Runs for the country that is already chosen too, so the caller must bear the
                // same choice twice.
                onChoose(item);
                leave();
              }}
            />
          )}
        />
      ) : list.error ? (
        <RetryLine error={list.error} retry={list.retry} />
      ) : (
        <LoadingFullScreen />
      )}
    </SearchPanel>
  );
}

/**
 * Gives "Australia (AU)", for instance. The hotline page names the chosen region with it too, so
 * both places change together.
 */
export const nameOf = ({ country_name, country_code }: HotlineCountry) =>
  `${country_name} (${country_code})`;

interface RowProps {
  country: HotlineCountry;
  isChosen: boolean;
  onPress: () => void;
}
/**
 * The check mark tells the eye what `aria-selected` tells a screen reader, so both hang on
 * `isChosen`.
 */
const Row = ({ country, isChosen, onPress }: RowProps) => (
  <Press isRow aria-selected={isChosen} onPress={onPress} style={styles.row}>
    <View style={styles.names}>
      <BoldText size={15} color={COLORS.textColorDark}>
        {nameOf(country)}
      </BoldText>
      <DefaultText size={14} color={PALETTE.gray[600]}>
        {country.phone_number}
      </DefaultText>
    </View>
    {isChosen && <Feather name="check" size={22} color={COLORS.blueDark} />}
  </Press>
);

/**
 * `FlatList` draws this only when its data is empty, which here means that a list is there.
 */
const NothingFound = ({ texts: t }: { texts: HotlineTexts }) => (
  <View style={styles.nothing}>
    <Feather name="search" size={32} color={PALETTE.gray[300]} />
    <BoldText size={16} color={COLORS.textColorMid}>
      {t['no-countries-found']}
    </BoldText>
    <DefaultText size={14} color={PALETTE.gray[500]} style={styles.centred}>
      {t['try-different-search']}
    </DefaultText>
  </View>
);

/**
 * `row` has a least height and no fixed one, so that large type can stretch it. `names` takes the
 * free width and so pushes the check mark to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.lightGrey,
  },
  names: { flex: 1 },
  nothing: { alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xxl },
  centred: { textAlign: 'center' },
});
