/*
 * Shows the card of one kind of data with a button that starts its sync from HealthKit. A press
 * runs a task that asks for access and then calls `startSync` without an app, as there is no
 * source to choose here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { FetchError, messageOf } from '../../core/http/errors';
import { FormButton } from '../../ui/FormButton';
import { showFailure } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';
import { gainAccess } from '../access';
import type { HealthDataType } from '../records';
import { Fact, ItemCard } from './StatusCard';
import { startSync } from './startSync';

/** Starts the sync of what HealthKit holds. */
export function IosStart({ type }: { type: HealthDataType }) {
  const { run, doing } = useTask();
  const start = () =>
    run('Starting', async () => {
      // A refusal ends the task without a failure, before `startSync` is called.
      if (!(await gainAccess(type))) return;
      // The catch covers `startSync` alone; a rejection of `gainAccess` goes on to `run`.
      await startSync(type).catch((error) => {
        if (error instanceof FetchError) showFailure(messageOf(error));
      });
    });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ItemCard type={type}>
        <Fact text="Status:" />
        <Fact text="Device:" />
        <FormButton
          label="Start Sync"
          isBusy={doing !== undefined}
          onPress={start}
          style={styles.start}
        />
      </ItemCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  start: { alignSelf: 'stretch', marginTop: SPACE.md },
});
