/*
 * Asks whether one kind of health data should be synced and, on Continue, goes through the whole
 * setup. It asks for permission, enables the sync on the server, reads the recent records from the
 * phone and pushes them, in that order. The text of the running task is shared state: it keeps the
 * button busy and decides whether the veil with the spinner is shown.
 */
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { followSession } from '../../core/store';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Spinner } from '../../ui/loaders';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { FILL, PALETTE, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import { HealthDataServices } from '../api';
import { get_device_data, has_health_access, show_health_permission_prompt } from '../deviceData';
import { itemOf } from '../healthItems';
import { reloadCharts, reloadInfo } from '../queries';
import type { HealthDataType } from '../records';

/** The 30 days before the last update, or now, and all since then. */
async function readLastDays(type: HealthDataType) {
  const { last_updated } = await HealthDataServices.get_info(type);
  const end = new Date();
  // Seconds are cut off so that the range ends at the last full minute.
  end.setSeconds(0, 0);
  // Without an earlier update the range is counted back from now. This makes a new Date, so moving
  // the start leaves the end as it is.
  const start = new Date(last_updated ?? end);
  start.setSeconds(0, 0);
  // A day below 1 rolls back into the month before: an update on 20 March 2024 at 15:30 gives a
  // start on 19 February at 15:30.
  start.setDate(start.getDate() - 30);
  return get_device_data(type, start.toISOString(), end.toISOString());
}

/** Offers to sync one kind of data, and begins with the last weeks. */
export function SyncPrompt() {
  const { data_type } = useParams<'SyncPrompt'>();
  const { name, description, Icon } = itemOf(data_type);
  const leave = useLeave();
  const { run, doing } = useTask();

  // The task begins with an empty text: the button is busy, since it tests for undefined, but the
  // veil stays hidden because an empty text is falsy.
  const proceed = () =>
    run('', async (say) => {
      // Must come before the permission prompt, which can stay open for long. The result is asked
      // again just before the data are pushed.
      const goesOn = followSession();
      if (!(await show_health_permission_prompt(data_type))) {
        // Android reads one source app, which is chosen with the status.
        if (await has_health_access(data_type)) leave('ViewPermissionStatus', { type: data_type });
        else showSnackbar('Required access not provided');
        return;
      }
      say('Enabling sync');
      await HealthDataServices.enable_sync(data_type);
      // The status has changed by now, and the steps below may still stop early, so the info is
      // reloaded here and once more after the push.
      void reloadInfo(data_type);
      say('');
      const data = await readLastDays(data_type).catch(() => undefined);
      // A failed read ends here with the sync already enabled and the prompt still open. Records
      // read in a session that has since ended are dropped, so they do not reach the next user's
      // account.
      if (!data || !goesOn()) return;
      say('Syncing data');
      await HealthDataServices.push_data(data_type, data);
      void reloadInfo(data_type);
      void reloadCharts();
      leave();
    });

  return (
    <>
      <PopupScreen snapPoints={['40%']}>
        <View style={styles.content}>
          <Icon size={80} />
          <BoldText size={17} accessibilityRole="header" style={styles.text}>
            {`Enable data syncing for ${name}`}
          </BoldText>
          <DefaultText size={14} color={PALETTE.gray[500]} style={styles.text}>
            {`(${description})`}
          </DefaultText>
          <FormButton
            label="Continue"
            isBusy={doing !== undefined}
            onPress={proceed}
            style={styles.proceed}
          />
        </View>
      </PopupScreen>
      {doing ? (
        <View style={styles.veil}>
          <Card style={styles.wait}>
            <Spinner size={50} />
            <DefaultText size={15}>{doing}</DefaultText>
          </Card>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: SPACE.sm, padding: SPACE.lg },
  text: { textAlign: 'center' },
  proceed: { alignSelf: 'flex-end', minWidth: 128, marginTop: 'auto' },
  veil: { ...FILL, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff6' },
  wait: { alignItems: 'center', gap: SPACE.md, padding: SPACE.xl },
});
