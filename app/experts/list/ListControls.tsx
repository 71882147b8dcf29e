/*
 * Puts the switch for automatic matching, the search and the filter sheet above the list of
 * experts. The state of search and filters belongs to the parent and arrives as `narrowing`; kept
 * here is only whether the search field and the sheet are open. Choices made in the sheet go to
 * the handlers in `narrowing`, and "Apply" hands them on before the sheet closes. The switch works
 * apart from this, through `useAutoInvites`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalLayout } from '../../ui/ModalLayout';
import { NoRows } from '../../ui/NoRows';
import { SearchField } from '../../ui/selects/SearchField';
import { Toggle } from '../../ui/Toggle';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { ExpertList } from '../records';
import { AutoInviteSpinner } from './AutoInviteSpinner';
import { FilterModal } from './FilterModal';
import { useAutoInvites } from './useExperts';
import type { useFilters } from './useFilters';

interface Props {
  serviceId: number;
  list: ExpertList;
  /**
   * Comes from the parent, so that these controls and the cards, which the parent draws from
   * `shown`, work on the same choices.
   */
  narrowing: ReturnType<typeof useFilters>;
}

/** Above the cards: automatic matching, search and filters. */
export function ListControls({ serviceId, list, narrowing }: Props) {
  // The sheet's handlers stay together in `change`, so the `applyFilters` passed to the sheet can
  // wrap the one of the same name.
  const { filters, isFiltered, search, setSearch, notice, ...change } = narrowing;
  // Spinner, toggle and text colour all follow `isAutomatic`, so they cannot disagree. While
  // `isSwitching` is true, the toggle is disabled.
  const { isAutomatic, setAutoInvites, isSwitching } = useAutoInvites(serviceId, list);
  // Opens and closes the field only. The search text lives in `narrowing`, so closing the field
  // leaves the search in force, and opening it again shows the same text.
  const [isSearching, setSearching] = useState(false);
  // "Reset" does not touch this, so the sheet stays open after it.
  const [isFiltering, setFiltering] = useState(false);
  return (
    <View style={styles.head}>
      <DefaultText size={14} color={PALETTE.gray[600]}>
        {`Here's a list of ${list.service.role.toLowerCase()} ranked based on your preferences. You may use our smart matching or manually send invites.`}
      </DefaultText>
      <View style={styles.controls}>
        <AutoInviteSpinner isActive={isAutomatic} />
        <Toggle
          label="Auto Matching"
          value={isAutomatic}
          disabled={isSwitching}
          onChange={setAutoInvites}
          style={styles.matching}
        >
          <BoldText size={13} color={isAutomatic ? COLORS.skyBlue : PALETTE.gray[500]}>
            Auto Matching
          </BoldText>
        </Toggle>
        <View style={styles.tools}>
          <ToolButton
            label="Search by name"
            aria-expanded={isSearching}
            onPress={() => setSearching(!isSearching)}
          >
            <Ionicons name="search" size={22} color={COLORS.blueDark} />
          </ToolButton>
          <ToolButton label="Filter" onPress={() => setFiltering(true)}>
            <Ionicons
              name={isFiltered ? 'funnel' : 'funnel-outline'}
              size={22}
              color={COLORS.blueDark}
            />
          </ToolButton>
        </View>
      </View>
      {isSearching && (
        <SearchField
          autoFocus
          placeholder="Search by name..."
          value={search}
          onChangeText={setSearch}
        />
      )}
      <ModalLayout modalVisible={isFiltering} changeVisibility={setFiltering}>
        <FilterModal
          filters={filters}
          handleChange={change.handleChange}
          handleReset={change.resetAllFilters}
          applyFilters={() => {
            // The one place here that applies the choices. Closing the sheet by way of
            // `changeVisibility` goes past it.
            change.applyFilters();
            setFiltering(false);
          }}
        />
      </ModalLayout>
      {notice && <NoRows text={notice} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: SPACE.sm, paddingBottom: SPACE.md },
  controls: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  matching: { flexShrink: 1, gap: SPACE.sm },
  tools: { flexDirection: 'row', marginLeft: 'auto' },
});
