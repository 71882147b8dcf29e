/*
 * Holds the state of the client screen and hands it to the table and the two panels. What is typed
 * reaches the table trimmed and after a pause, and what is picked in the filter panel only once it
 * is applied. For that there are two copies: choices belongs to the panel, filters to the list.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '../../../ui/Page';
import { Press } from '../../../ui/Press';
import { SearchField } from '../../../ui/selects/SearchField';
import { TabBar } from '../../../ui/TabBar';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useDebounced } from '../../../ui/useDebounced';
import { useScreensAhead } from '../../../ui/useScreensAhead';
import { ClientFilterModal, type Filters } from './ClientFilterModal';
import { ClientTable } from './ClientTable';
import { IconInfoModal } from './IconInfoModal';
import type { Tab } from './rows';

const TABS: { key: Tab; title: string }[] = [
  { key: 'joined', title: 'Joined' },
  { key: 'invited', title: 'Invited' },
];
/**
 * Nothing is narrowed. The state starts from it, and a reset goes back to it on both tabs at once.
 */
const ALL: Filters = { onboarding: 'All', status: 'All' };

/** Everybody for whom the expert cares, or wants to. */
export function ClientsList() {
  const navigation = useNavigation();
  useScreensAhead('EHRAddClient');
  const [tab, setTab] = useState<Tab>('joined');
  const [text, setText] = useState('');
  // Trimmed before the wait, so a space typed after a word leaves the search as it was and starts
  // no new reading.
  const search = useDebounced(text.trim());
  const [filters, setFilters] = useState(ALL);
  const [choices, setChoices] = useState(ALL);
  // One value for both panels, so they cannot be open together; undefined means that neither is.
  const [panel, setPanel] = useState<'filters' | 'icons'>();

  const close = () => setPanel(undefined);
  // Takes the filters as an argument, since a reset that set the choices first would still see the
  // old ones within the same tap. Both copies are set, so they agree when the panel closes.
  const apply = (chosen: Filters) => {
    setFilters(chosen);
    setChoices(chosen);
    close();
  };
  // Only the filter of the tab in view counts. With a status applied and onboarding left at 'All',
  // the button is marked on the joined tab and plain on the invited one.
  const isFiltered = (tab === 'invited' ? filters.onboarding : filters.status) !== 'All';

  // The table's key is tab, search and filters written as text, for example
  // ["joined","ann",{"onboarding":"All","status":"All"}]. Equal filters in a new object therefore
  // keep the table, while any real difference mounts a fresh one.
  return (
    <Page
      isWhite
      title="Clients"
      choice={
        <>
          <Press onPress={() => navigation.navigate('EHRAddClient')} style={styles.add}>
            <BoldText size={13} color="white">
              Add Client
            </BoldText>
          </Press>
          <ToolButton label="What the icons mean" onPress={() => setPanel('icons')}>
            <Feather name="info" size={22} color={COLORS.blueDark} />
          </ToolButton>
        </>
      }
    >
      <TabBar tabs={TABS} chosen={tab} onChoose={(key) => setTab(key as Tab)} />
      <SearchField
        value={text}
        onChangeText={setText}
        placeholder="Search by name or email..."
        autoCapitalize="none"
        style={styles.search}
      >
        <ToolButton
          label={isFiltered ? 'Filter, in use' : 'Filter'}
          onPress={() => {
            // Starts the panel from the filters in force, which drops choices left over from a
            // panel that was closed without applying.
            setChoices(filters);
            setPanel('filters');
          }}
        >
          <Feather
            name="filter"
            size={18}
            color={isFiltered ? COLORS.blueDark : PALETTE.gray[600]}
          />
        </ToolButton>
      </SearchField>
      {/* Another list begins at its top. */}
      <ClientTable
        key={JSON.stringify([tab, search, filters])}
        tab={tab}
        search={search}
        filters={filters}
      />
      <ClientFilterModal
        tab={tab}
        isOpen={panel === 'filters'}
        onClose={close}
        choices={choices}
        onChoose={(choice) => setChoices({ ...choices, ...choice })}
        apply={() => apply(choices)}
        reset={() => apply(ALL)}
      />
      <IconInfoModal isOpen={panel === 'icons'} onClose={close} />
    </Page>
  );
}

const styles = StyleSheet.create({
  search: { margin: SPACE.md },
  add: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.blueDark,
  },
});
