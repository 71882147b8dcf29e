/*
 * Draws the cards about one kind of health data. `ItemCard` puts icon and name over whatever it is
 * handed, and `Fact` is one centred line in it; the iOS start page builds on both as well.
 * `StatusCard` fills them from the sync's record and leads on to the pages that change the source
 * app or resync. Stopping is the one action carried out here: it disables the sync and then has
 * the status loaded anew.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { queryClient } from '../../core/http/queryClient';
import { device } from '../../core/platform/device';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { HealthDataServices } from '../api';
import { itemOf } from '../healthItems';
import { healthKeys, reloadInfo } from '../queries';
import type { HealthDataType, HealthSyncInfo } from '../records';

/** The head of every card about one kind of data. */
export function ItemCard({ type, children }: { type: HealthDataType; children: ReactNode }) {
  const { name, Icon } = itemOf(type);
  return (
    <Card style={styles.card}>
      <Icon size={75} />
      <BoldText size={20} accessibilityRole="header" style={styles.centred}>
        {name}
      </BoldText>
      {children}
    </Card>
  );
}

/**
 * Takes the finished line, label included, so the iOS start page can show "Status:" without a
 * value.
 */
export const Fact = ({ text }: { text: string }) => (
  <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
    {text}
  </DefaultText>
);

/** What is synced, from where, and what can be done about it, whichever phone syncs it. */
export function StatusCard({ type, sync }: { type: HealthDataType; sync: HealthSyncInfo }) {
  const navigation = useNavigation();
  // A reset puts the query back to its initial state and fetches it again while it is in use. So
  // the old status does not stay on show after a stop, as it would during a mere refetch. The
  // promise is returned so that the mutation can wait for the new status before it counts as done.
  const stop = useChange({
    mutationFn: () => HealthDataServices.disable_sync(type),
    onSuccess: () => queryClient.resetQueries({ queryKey: healthKeys.info(type) }),
    // The buttons come back, and say enough; or it has stopped, though no answer came.
    onError: () => void reloadInfo(type),
  });
  // The fallbacks use `||`, so an empty name counts like a missing one: a `device` of '' reads
  // "Device: None". While a stop is pending, Resync is disabled, so that the two cannot overlap.
  return (
    <ItemCard type={type}>
      <Fact text={`Status: ${sync.status}`} />
      {device.system === 'android' && (
        <Press
          onPress={() => navigation.navigate('UpdateTrackerApp', { data_type: type })}
          style={styles.app}
        >
          <DefaultText size={14} color={COLORS.blueDark} style={styles.appName}>
            {`Tracker app: ${sync.tracker_app?.name || 'None'}`}
          </DefaultText>
          <Feather name="edit-2" size={16} color={COLORS.blueDark} />
        </Press>
      )}
      <Fact text={`Device: ${sync.device || 'None'}`} />
      <View style={styles.buttons}>
        <FormButton
          label="Resync"
          disabled={stop.isPending}
          onPress={() => navigation.navigate('TrackerDataResync', { data_type: type })}
          style={styles.button}
        />
        <FormButton
          isOutlined
          label="Stop Syncing"
          tone="danger"
          isBusy={stop.isPending}
          onPress={() => stop.mutate()}
          style={styles.button}
        />
      </View>
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: SPACE.sm, padding: SPACE.xl },
  centred: { textAlign: 'center' },
  app: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  appName: { flexShrink: 1, textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: SPACE.md, marginTop: SPACE.md },
  button: { flex: 1 },
});
