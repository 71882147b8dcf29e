import Feather from '@expo/vector-icons/Feather';
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { FlatList, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { Press } from '../../ui/Press';
import { RowGap } from '../../ui/RowGap';
import { Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, COLUMN, FILL, PALETTE, SPACE, TOUCH } from '../../ui/theme';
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
  const experts = useExperts(serviceId);
  useScreensAhead('ProviderProfile');
  return (
    <Screen style={styles.screen}>
      <Loaded
        query={experts}
        waiting={
          <>
            <TitleBar title={null} />
            <ScrollView contentContainerStyle={styles.list}>
              <DefaultText size={14} color={PALETTE.gray[600]} style={styles.waiting}>
                Here's a list of providers that match your preferences
              </DefaultText>
              <ProviderCardSkeletons />
            </ScrollView>
          </>
        }
        failed={(error, retry) => (
          <>
            <TitleBar title={null} />
            <ErrorFallback message={messageOf(error)} action={{ action: retry }} />
          </>
        )}
      >
        {(list) => <Choice serviceId={serviceId} list={list} />}
      </Loaded>
    </Screen>
  );
}

function Choice({ serviceId, list }: { serviceId: number; list: ExpertList }) {
  const navigation = useNavigation();
  const { left, invite, isInviting } = useInvites(serviceId);
  const narrowing = useFilters(list.providers);
  const { fontScale } = useWindowDimensions();
  const view = useCallback(
    (id: number) => {
      const params = { id, service_id: serviceId, is_switch: true };
      // Not two of a quick double press.
      if (navigation.isFocused()) navigation.dispatch(StackActions.push('ProviderProfile', params));
    },
    [navigation, serviceId],
  );

  if (left === 0) return <AllSent />;
  const { service, providers } = list;
  return (
    <>
      <TitleBar
        title={
          <BoldText
            size={20}
            accessibilityRole="header"
            style={[styles.title, { flexShrink: fontScale > 1 ? 1 : 0 }]}
          >
            Choose Expert
          </BoldText>
        }
      >
        <Press
          onPress={() => navigation.navigate('PreferenceForm', { service_id: serviceId })}
          style={styles.edit}
        >
          <Feather name="edit-2" size={14} color={COLORS.blueDark} />
          <DefaultText size={13} color={COLORS.blueDark} style={styles.editLabel}>
            Edit Preferences
          </DefaultText>
        </Press>
      </TitleBar>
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
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
          />
        )}
        {isInviting && (
          <View style={FILL}>
            <LoadingFullScreen />
          </View>
        )}
      </View>
    </>
  );
}

const READ_MS = 1000;

/** Nothing more can be done here, so the way leads on by itself. */
function AllSent() {
  const navigation = useNavigation();
  const leave = useLeave();
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => {
        // What lies beneath led here to find an expert, and is done, too.
        if (navigation.canGoBack()) navigation.dispatch(StackActions.pop(2));
        else leave();
      }, READ_MS);
      return () => clearTimeout(timer);
    }, [navigation, leave]),
  );
  return (
    <View style={styles.allSent}>
      <Notice icon="checkmark-circle" tone="success" title="All invites have been sent." />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  fill: { flex: 1 },
  list: { ...COLUMN, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  waiting: { paddingBottom: SPACE.md },
  title: { flexGrow: 1 },
  // On a small phone it takes two lines.
  edit: {
    flexShrink: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
  },
  editLabel: { flexShrink: 1 },
  allSent: { flex: 1, backgroundColor: 'white' },
});
