import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Press } from '../../../ui/Press';
import { SearchField } from '../../../ui/selects/SearchField';
import { CHOSEN, NothingFound, SearchPanel } from '../../../ui/selects/SearchPanel';
import { BoldText, DefaultText } from '../../../ui/text';
import { BACKDROP, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { MediaVersion } from '../api';

interface Props {
  visible: boolean;
  onClose: () => void;
  media_versions: MediaVersion[];
  selected: MediaVersion | undefined;
  onSelect: (version: MediaVersion) => void;
}

/** The languages in which the medium can be heard. */
export function MediaLanguagePicker({
  visible,
  onClose,
  media_versions,
  selected,
  onSelect,
}: Props) {
  const [search, setSearch] = useState('');
  const wanted = search.trim().toLowerCase();
  const others = media_versions.filter(
    (version) => version !== selected && version.language_name.toLowerCase().includes(wanted),
  );
  return (
    <SearchPanel
      visible={visible}
      onClose={onClose}
      backdrop={BACKDROP}
      height={0.7}
      style={styles.panel}
    >
      <BoldText size={17} accessibilityRole="header" style={styles.title}>
        Select Language
      </BoldText>
      {selected ? (
        <Press isRow aria-selected onPress={onClose} style={[styles.row, styles.selected]}>
          <BoldText size={15} color={CHOSEN.text}>
            {selected.language_name}
          </BoldText>
        </Press>
      ) : null}
      <SearchField
        placeholder="Search here"
        value={search}
        onChangeText={setSearch}
        style={styles.search}
      />
      <FlatList
        data={others}
        keyExtractor={({ language_code }) => language_code}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <Press isRow onPress={() => onSelect(item)} style={styles.row}>
            <DefaultText size={15}>{item.language_name}</DefaultText>
          </Press>
        )}
        ListEmptyComponent={search ? NothingFound : undefined}
      />
    </SearchPanel>
  );
}

const styles = StyleSheet.create({
  panel: {
    padding: SPACE.lg,
    paddingBottom: 0,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
  },
  title: { marginBottom: SPACE.md, textAlign: 'center' },
  row: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
  },
  selected: { backgroundColor: CHOSEN.background },
  search: { marginVertical: SPACE.md },
});
