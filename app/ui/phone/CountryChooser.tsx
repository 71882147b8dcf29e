/*
 * Lets somebody pick a country from a list that narrows while they type. The search text is the
 * sole state: it passes through `findCountries` to the list, and a tapped row hands its whole
 * entry to `handleSubmit`. Nothing here closes the panel, not even a choice; the owner has to
 * unmount it, and the next mounting starts with an empty search.
 */
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Press } from '../Press';
import { SearchField } from '../selects/SearchField';
import { NothingFound, SearchPanel } from '../selects/SearchPanel';
import { BoldText, DefaultText } from '../text';
import { COLORS, RADIUS, SHADOW, SPACE, TOUCH } from '../theme';
import { type CountryDial, countryDialList } from './countryDialList';

/** The countries whose name or dial code holds the text. */
export function findCountries(search: string): readonly CountryDial[] {
  // Gives out the shared list itself, not a copy, so callers must leave it unchanged.
  if (!search) return countryDialList;
  const words = search.toLowerCase();
  // Matches anywhere in the name and without regard to case: "LAN" would find a name like Finland.
  // The dial code is compared with the text exactly as typed.
  return countryDialList.filter(
    ({ name, dialCode }) => name.toLowerCase().includes(words) || dialCode.includes(search),
  );
}

interface Props {
  onClose: () => void;
  handleSubmit: (country: CountryDial) => void;
}

/** The choice of a country with its dial code; shown for as long as it is mounted. */
export function CountryChooser({ onClose, handleSubmit }: Props) {
  const [search, setSearch] = useState('');
  // Keeps the same array until the text changes, so that other renders do not hand the list new
  // data.
  const countries = useMemo(() => findCountries(search), [search]);
  // Rows are keyed by country code, because dial codes repeat: the United States and Canada share
  // one.
  return (
    <SearchPanel
      floats
      visible
      onClose={onClose}
      backdrop="rgba(52, 52, 52, 0.1)"
      height={0.49}
      style={styles.panel}
    >
      <SearchField placeholder="Search here" value={search} onChangeText={setSearch} />
      <FlatList
        data={countries}
        keyExtractor={({ code }) => code}
        renderItem={({ item }) => <Row country={item} onPress={handleSubmit} />}
        ListEmptyComponent={NothingFound}
        style={styles.list}
      />
    </SearchPanel>
  );
}

/**
 * The label gives screen readers name and dial code as one phrase, without the flag.
 */
const Row = ({ country, onPress }: { country: CountryDial; onPress: Props['handleSubmit'] }) => (
  <Press
    isRow
    accessibilityLabel={`${country.name} ${country.dialCode}`}
    onPress={() => onPress(country)}
    style={styles.row}
  >
    <DefaultText style={styles.flag}>{country.flag}</DefaultText>
    <View style={styles.names}>
      <DefaultText size={15}>{country.name}</DefaultText>
      <BoldText size={13} color={COLORS.textColorMid}>
        {country.dialCode}
      </BoldText>
    </View>
  </Press>
);

const styles = StyleSheet.create({
  panel: {
    width: '90%',
    alignSelf: 'center',
    marginBottom: SPACE.md,
    padding: SPACE.md,
    paddingBottom: 0,
    borderRadius: RADIUS.lg,
    ...SHADOW.raised,
  },
  list: { flex: 1, marginTop: SPACE.sm },
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    paddingHorizontal: SPACE.xs,
    borderRadius: RADIUS.sm,
  },
  flag: { fontSize: 30, lineHeight: 38 },
  names: { flex: 1 },
});
