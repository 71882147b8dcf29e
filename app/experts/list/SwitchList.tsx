/*
 * Shows the experts for one service and lets the client view, narrow and invite them. The service
 * id from the route starts two hooks, one for the experts and one for the invites. `Loaded` picks
 * between placeholders, an error with a retry and the list itself. The loaded list passes through
 * `useFilters`, whose `shown` part fills the `FlatList` while the rest serves the controls in its
 * header. Once no invites are left, a notice replaces the page and the screen leaves by itself.
 */
import Feather from '@expo/vector-icons/Feather';
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { RowGap } from '../../ui/RowGap';
import { Screen } from '../../ui/Screen';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { useScreensAhead } from '../../ui/useScreensAhead';
import type { ExpertList } from '../records';
import { ListControls } from './ListControls';
import { ProviderCard } from './ProviderCard';
import { ProviderCardSkeletons } from './ProviderCardSkeleton';
import { useExperts, useInvites } from './useExperts';
import { useFilters } from './useFilters';

/** The experts who fit the client's wishes, the best first. */
export function SwitchList() {
  const { service_id } = useParams<'SwitchList'>();
  // Opened anew for another service, it forgets what was chosen here.
  return <Experts key={service_id} serviceId={service_id} />;
}

function Experts({ serviceId }: { serviceId: number }) {
  const navigation = useNavigation();
  const experts = useExperts(serviceId);
  const invites = useInvites(serviceId);
  useScreensAhead('ProviderProfile');
  // Only an exact 0 counts, so an undefined `left` goes on to the list. The return has to stay
  // below the hooks, because React needs the same hooks in the same order at each drawing.
  if (invites.left === 0) return <AllSent />;
  return (
    <Page
      title={experts.data ? 'Choose Expert' : null}
      choice={
        experts.data && (
          <Press
            onPress={() => navigation.navigate('PreferenceForm', { service_id: serviceId })}
            style={styles.edit}
          >
            <Feather name="edit-2" size={14} color={COLORS.blueDark} />
            <DefaultText size={13} color={COLORS.blueDark}>
              Edit Preferences
            </DefaultText>
          </Press>
        )
      }
    >
      <Loaded
        query={experts}
        waiting={
          <ScrollView contentContainerStyle={styles.list}>
            <DefaultText size={14} color={PALETTE.gray[600]} style={styles.waiting}>
              Here's a list of providers that match your preferences
            </DefaultText>
            <ProviderCardSkeletons />
          </ScrollView>
        }
        failed={(error, retry) => (
          <ErrorFallback message={messageOf(error)} action={{ action: retry }} />
        )}
      >
        {(list) => <Choice serviceId={serviceId} list={list} {...invites} />}
      </Loaded>
    </Page>
  );
}

/**
 * `Experts` spreads the whole result of `useInvites` into `Choice`, so this type follows the hook
 * by itself.
 */
interface ChoiceProps extends ReturnType<typeof useInvites> {
  serviceId: number;
  list: ExpertList;
}

/**
 * Stands apart from `Experts` because `useFilters` needs the loaded providers, and a hook may not
 * be called under a condition.
 */
function Choice({ serviceId, list, invite, isInviting }: ChoiceProps) {
  const navigation = useNavigation();
  // Filters that let nobody through empty `shown` but leave the header in place, so the client can
  // still loosen them. Only an empty `providers` removes the controls along with the list.
  const narrowing = useFilters(list.providers);
  // `ProviderCard` ignores a new `view`, so this one has to stay valid for as long as a card does.
  // It can: another `serviceId` changes the key in `SwitchList` and mounts everything anew.
  const view = useCallback(
    (id: number) => {
      // After the first push this screen has lost the focus, so a second press finds `isFocused()`
      // false and does nothing. `push` would otherwise add a further profile with each press.
      const params = { id, service_id: serviceId, is_switch: true };
      // Not two of a quick double press.
      if (navigation.isFocused()) navigation.dispatch(StackActions.push('ProviderProfile', params));
    },
    [navigation, serviceId],
  );

  const { service, providers } = list;
  // A window of 7 counts in visible lengths: the part on screen and about three more above and
  // below stay mounted. Higher numbers here mean more cards to draw at once, lower ones more blank
  // space in fast scrolling.
  return (
    <View style={styles.fill}>
      {providers.length === 0 ? (
        <Notice title={`No ${service.role || 'Provider'} found`} />
      ) : (
        <FlatList
          data={narrowing.shown}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <ProviderCard provider={item} img={service.img} invite={invite} view={view} />
          )}
          ListHeaderComponent={
            <ListControls serviceId={serviceId} list={list} narrowing={narrowing} />
          }
          ItemSeparatorComponent={RowGap}
          initialNumToRender={4}
          maxToRenderPerBatch={2}
          windowSize={7}
          contentContainerStyle={styles.list}
        />
      )}
      {isInviting && <BackDropLoader isPatient />}
    </View>
  );
}

/**
 * How long the notice stands, counted from the moment the screen gains focus.
 */
const READ_MS = 1000;

/** Nothing more can be done here, so the way leads on by itself. */
function AllSent() {
  const navigation = useNavigation();
  // The focus effect depends on this and on `navigation`. If either were a new value at a later
  // drawing, the timer would be cleared and the second would begin again.
  const leave = useLeave();
  useFocusEffect(
    useCallback(() => {
      // `pop(2)` removes this screen and the one beneath: from A, B, `SwitchList` it leads back to
      // A. With nothing to go back to, `leave` takes over.
      const timer = setTimeout(() => {
        // What lies beneath led here to find an expert, and is done, too.
        if (navigation.canGoBack()) navigation.dispatch(StackActions.pop(2));
        else leave();
      }, READ_MS);
      // Runs when the screen loses focus or unmounts. Without it, a client who left within the
      // second would still have the timer change the stack afterwards.
      return () => clearTimeout(timer);
    }, [navigation, leave]),
  );
  return (
    <Screen>
      <Notice icon="checkmark-circle" tone="success" title="All invites have been sent." />
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { padding: SPACE.lg, paddingBottom: SPACE.xl },
  waiting: { paddingBottom: SPACE.md },
  edit: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
