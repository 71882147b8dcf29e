/*
 * Lets the user pick two days and sends the phone's records of that range to the server again. The
 * two pickers narrow each other through limitsOf. A press on the button tests the access first,
 * then the source app on Android, then the fields, and only after that hands the range from
 * momentsOf to resend_device_data. Missing access or a missing source app leads to another screen
 * instead. Once the sending has succeeded, the cached data are reloaded and the form is left.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Day } from '../../core/dates/day';
import { isAfterSession } from '../../core/http/errors';
import { device } from '../../core/platform/device';
import { followSession } from '../../core/store';
import { pickDay } from '../../ui/dates/pickDay';
import { FormButton } from '../../ui/FormButton';
import { InputDateTimePicker } from '../../ui/inputs/InputDateTimePicker';
import { SPACE } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import { has_health_access } from '../deviceData';
import { reloadCharts, reloadInfo } from '../queries';
import type { HealthDataType, HealthSyncInfo } from '../records';
import { resend_device_data } from '../sendDeviceData';
import { limitsOf, momentsOf } from './resyncRange';

export function ResyncForm({ type, sync }: { type: HealthDataType; sync: HealthSyncInfo }) {
  const navigation = useNavigation();
  const leave = useLeave();
  const [from, setFrom] = useState<Day>();
  const [to, setTo] = useState<Day>();
  // Worked out anew on each render, so a pick in one field moves the limits of the other: From on
  // 2024-03-05 lets To begin at 2024-03-06.
  const limits = limitsOf({ from, to }, sync.created_at);
  const { run, doing } = useTask();
  // From is looked at first, so with both fields empty only its message comes up. With both filled
  // this is false, which the next statement turns into undefined.
  const missing =
    (!from && { field: 'from', text: 'Please enter From date' }) ||
    (!to && { field: 'to', text: 'Please enter to date' });
  const check = useCheck(missing || undefined);

  const start = () =>
    run('Syncing', async () => {
      // Taken before the first await, so that it follows the session in which the button was
      // pressed and not one that began during the waiting.
      const goesOn = followSession();
      // A check that fails gives undefined, which is kept apart from a plain no: it ends the task
      // quietly, while false leads to the screen about access.
      const mayRead = await has_health_access(type).catch(() => undefined);
      if (mayRead === undefined) return;
      if (!mayRead) {
        const asked = { data_type: type, health_sync_status: sync.status };
        return navigation.navigate('HealthAccess', asked);
      }
      if (device.system === 'android' && !sync.tracker_app) {
        return navigation.navigate('UpdateTrackerApp', { data_type: type });
      }
      // The tests of from and to also narrow both to Day, which momentsOf needs.
      if (!check.passes() || !from || !to) return;
      await resend_device_data(type, momentsOf(type, from, to), goesOn).catch((error) => {
        // What the phone's store says of a failure is not meant for users.
        throw isAfterSession(error) ? error : new Error('Something went wrong');
      });
      // Neither reload is awaited, so the form closes without waiting for them. A failed sending
      // throws before this point and leaves the form open with its days.
      void reloadCharts();
      void reloadInfo(type);
      leave();
    });

  return (
    <>
      <View style={styles.range}>
        <InputDateTimePicker
          label="From"
          wrong={check.wrong('from')}
          disabled={doing !== undefined}
          pickerProps={pickDay({ day: from, onPick: setFrom, ...limits.from })}
          style={styles.date}
        />
        <InputDateTimePicker
          label="To"
          wrong={check.wrong('to')}
          disabled={doing !== undefined}
          pickerProps={pickDay({ day: to, onPick: setTo, ...limits.to })}
          style={styles.date}
        />
      </View>
      <FormButton
        label="Sync data"
        isBusy={doing !== undefined}
        onPress={start}
        style={styles.send}
      />
    </>
  );
}

const styles = StyleSheet.create({
  range: { flexDirection: 'row', alignSelf: 'stretch', gap: SPACE.lg, marginBottom: SPACE.sm },
  date: { flex: 1 },
  send: { alignSelf: 'stretch' },
});
