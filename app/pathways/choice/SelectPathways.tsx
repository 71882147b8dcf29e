/*
 * Lets users tick the pathways to follow in one service and saves that choice. The outer component
 * loads two things, the saved choice and the catalogue, and mounts the options once both are
 * there. The options then track what the user changes against the saved ids. On confirming, these
 * changes are laid over the ids read for the save, the caches are refreshed, and the user is taken
 * back.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { carriedOver, saveOver } from '../../core/http/saveOver';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { appearing } from '../../ui/motion';
import { Notice } from '../../ui/Notice';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront, useLeave } from '../../ui/useGoBack';
import { useListChanges } from '../../ui/useListChanges';
import {
  fetchProviderServicePathway,
  fetchServicePathway,
  fetchUserSelectedPathways,
  idsOf,
  pathwayKeys,
  selectedQuery,
  subscribePathway,
} from '../api';
import { RowsWaiting } from '../RowsWaiting';
import { refreshChoices } from '../refresh';
import { TitlePage } from '../TitlePage';
import { usePathwayGate } from '../usePathwayGate';
import { offeredIn, type PathwaySection, sectionsOf, UserPathwayList } from './UserPathwayList';

/** Where users choose their focus in one service. */
export function SelectPathways() {
  // isProvider picks one of two catalogue queries below. Both hooks run on each render, as hooks
  // must, and enabled keeps the unneeded one from fetching.
  const { serviceId, isProvider = false } = useParams<'SelectPathways'>();
  const language = typedUseSelector((state) => state.language.prefix);
  const isEnabled = usePathwayGate();
  // While the gate is closed none of the three queries fetches, and the page shows its title
  // alone.
  const saved = useQuery({
    ...selectedQuery(serviceId, language),
    enabled: isEnabled,
  });
  const forClients = useQuery({
    queryKey: pathwayKeys.catalogue(serviceId, language),
    // What the call depends on, service and language, is also in the key, so a change of language
    // does not show texts cached in another one.
    queryFn: () => fetchServicePathway(serviceId, language),
    select: sectionsOf,
    enabled: isEnabled && !isProvider,
  });
  const forExperts = useQuery({
    queryKey: pathwayKeys.providerCatalogue(serviceId),
    queryFn: () => fetchProviderServicePathway(serviceId),
    // An empty catalogue becomes no section at all instead of one empty section; otherwise the
    // length check in Options would miss it and show a blank list. The section has no title, so no
    // heading is drawn.
    select: (data): PathwaySection[] => (data.length > 0 ? [{ data }] : []),
    enabled: isEnabled && isProvider,
  });
  // The two loaders are nested so that Options mounts with both results. Its changes are counted
  // from the saved ids, and starting without them would make saved pathways look unticked.
  return (
    <TitlePage
      title="What do you want to focus on?"
      subtitle="We'll personalize the content based on your choices."
    >
      {isEnabled && (
        <Loaded query={saved} waiting={<RowsWaiting />}>
          {(selected) => (
            <Loaded query={isProvider ? forExperts : forClients} waiting={<RowsWaiting />}>
              {(sections) => <Options saved={idsOf(selected)} sections={sections} />}
            </Loaded>
          )}
        </Loaded>
      )}
    </TitlePage>
  );
}

function Options({ saved, sections }: { saved: number[]; sections: PathwaySection[] }) {
  const { serviceId, backTo } = useParams<'SelectPathways'>();
  const navigation = useNavigation();
  const inFront = useInFront();
  const leave = useLeave();
  const { bottom } = useSafeAreaInsets();
  const language = typedUseSelector((state) => state.language.prefix);
  // Saved ids that the catalogue lacks are dropped first. With 3 and 9 saved and just 3 and 4
  // offered, the list starts from 3 alone, and the button counts 1, not 2.
  const { chosen, changes, toggle } = useListChanges(offeredIn(sections, saved));
  // Works from the user's changes and not from the whole ticked list, so that a choice altered
  // elsewhere in the meantime is not simply replaced by what this screen showed.
  const save = useChange({
    mutationFn: () => {
      showSnackbar('Assigning pathways...');
      return saveOver(
        {
          key: pathwayKeys.selected(serviceId, language),
          // Asks the server and does not take the ids from the cache, which may be older than the
          // last change.
          read: async () => idsOf(await fetchUserSelectedPathways(serviceId, language)),
        },
        (ids) => carriedOver(changes, offeredIn(sections, ids)),
        (pathwayIds) => subscribePathway({ serviceId, pathwayIds }),
      );
    },
    onSuccess: async () => {
      // The screens beneath show the new choice by the time that they are seen.
      await refreshChoices();
      // Told after the refresh has been awaited. Without backTo the screen just leaves; with it,
      // popTo also removes the screens in between, such as the expert's list of services.
      showSnackbar('Pathways assigned successfully!');
      if (!backTo) leave();
      else inFront(() => navigation.dispatch(StackActions.popTo(backTo)));
    },
    onError: () => showFailure('Failed to assign pathways. Please try again.', { long: true }),
  });
  // While saving, the list gets no onToggle, so the ticks cannot drift from what is being sent.
  // The confirm bar is there just while something is ticked; its lower padding adds the safe area,
  // so a 34 point inset lifts the button by that much.
  return (
    <Animated.View style={[styles.fill, appearing, { animationDuration: 500 }]}>
      {sections.length > 0 ? (
        <UserPathwayList
          sections={sections}
          selectedPathwayIds={chosen}
          onToggle={save.isPending ? undefined : toggle}
        />
      ) : (
        <Notice
          icon="alert-circle-outline"
          title="No pathways available"
          text="Please check back later or contact support."
        />
      )}
      {chosen.length > 0 && (
        <View style={[styles.bar, { paddingBottom: SPACE.md + bottom }]}>
          <FormButton
            label={save.isPending ? 'Confirming...' : `Confirm Selection (${chosen.length})`}
            isBusy={false}
            disabled={save.isPending}
            onPress={() => save.mutate()}
          />
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The bar is laid over the lower edge, so its coming and going does not resize the list.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
});
