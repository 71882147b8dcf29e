/*
 * Explains why the phone's health store is needed and asks for access to one type of data. The
 * facts and the store's name fit the platform, and the wording names the item behind `data_type`.
 * Granting runs as a task, whose progress keeps the button busy, and the outcome decides where the
 * client goes next.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { useParams } from '../core/navigation/useParams';
import { device } from '../core/platform/device';
import { ButtonPair } from '../ui/ButtonPair';
import { Dialog } from '../ui/Dialog';
import { Disc } from '../ui/Disc';
import { BoldText, DefaultText } from '../ui/text';
import { PALETTE, SPACE } from '../ui/theme';
import { useGoBack, useLeave } from '../ui/useGoBack';
import { useTask } from '../ui/useTask';
import { gainAccess, storeName } from './access';
import { itemOf } from './healthItems';
import { popup } from './popup';

/**
 * Chosen once when the module loads, since the system can't change while the app runs. Each text
 * is also its own key in the list below, so no two may be equal.
 */
const facts =
  device.system === 'ios'
    ? [
        'HealthKit stores and tracks your health data.',
        'If you use any other wearable or health-data-tracking app, be sure to connect it to HealthKit.',
        'Supports real-time data insights',
      ]
    : [
        'Health Connect stores data, doesn’t track activity',
        'Connect it with apps like Google Fit to sync steps',
        'Supports real-time data insights',
      ];

/** Says why the app wants to read the phone's health store, and asks for it. */
export function HealthAccess() {
  const { data_type, health_sync_status } = useParams<'HealthAccess'>();
  const goBack = useGoBack();
  const leave = useLeave();
  const { run, doing } = useTask();
  // The navigation is part of the task, after the awaited request, so nothing moves on before the
  // answer is in.
  const grant = () =>
    run('Asking', async () => {
      // Without access the dialog stays open, and the client can ask again or choose "Not Now".
      if (!(await gainAccess(data_type))) return;
      // With the status 'syncing' the dialog just closes. Any other status leads on to
      // ViewPermissionStatus for the same type of data.
      if (health_sync_status === 'syncing') leave();
      else leave('ViewPermissionStatus', { type: data_type });
    });
  return (
    <Dialog style={popup.box}>
      <Disc size={64} style={popup.badge}>
        <Ionicons name="heart" size={32} color="white" />
      </Disc>
      <BoldText size={18} accessibilityRole="header" style={popup.title}>
        {`${storeName} Access Required`}
      </BoldText>
      <DefaultText size={14} color={PALETTE.gray[600]} style={popup.title}>
        {`To access your ${itemOf(data_type).name} / fitness data, we need access to ${storeName}.`}
      </DefaultText>
      <View style={styles.facts}>
        {facts.map((fact) => (
          <DefaultText key={fact} size={14} color={PALETTE.gray[700]}>
            {`• ${fact}`}
          </DefaultText>
        ))}
      </View>
      <ButtonPair
        no={{ label: 'Not Now', disabled: false, onPress: goBack }}
        yes={{
          label: 'Grant Access',
          isBusy: doing !== undefined,
          onPress: grant,
        }}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  facts: { alignSelf: 'stretch', gap: SPACE.sm, marginVertical: SPACE.sm },
});
