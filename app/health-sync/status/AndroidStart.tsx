/*
 * Lets the user pick the app whose Health Connect data is to be synced, and starts that sync. The
 * query lists the apps; a tap stores an id, and the app found under that id enables the button. A
 * press runs `start(false)` as a task, which asks for access before it calls `startSync`. A
 * failure goes to `meet`, which may raise a warning about stored data; once that is confirmed,
 * `start(true)` does the same by force.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { sameId } from '../../core/store';
import { Card } from '../../ui/Card';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Overlay } from '../../ui/Overlay';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';
import { gainAccess } from '../access';
import { HealthDataServices } from '../api';
import { itemOf } from '../healthItems';
import { healthKeys } from '../queries';
import type { HealthDataType, TrackerAppInfo } from '../records';
import { NotInList, SourceAppList } from '../source/SourceAppList';
import { useSourceConflict } from '../source/useSourceConflict';
import { startSync } from './startSync';

/** Starts the sync of what one app has written to Health Connect. */
export function AndroidStart({ type }: { type: HealthDataType }) {
  const { name, Icon } = itemOf(type);
  // Holds the id and not the app. It is undefined until the first tap, so nothing is chosen in
  // advance.
  const [picked, pick] = useState<TrackerAppInfo['id']>();
  const apps = useQuery({
    queryKey: healthKeys.apps(type),
    queryFn: () => HealthDataServices.get_tracker_apps(type),
  });
  // Looked up in each render, so a choice that is gone from a reloaded list counts as none and
  // disables the button. Without the check for undefined, `sameId` would be asked to compare with
  // a missing choice.
  const app = apps.data?.find(({ id }) => picked !== undefined && sameId(id, picked));
  const { run, doing } = useTask();
  // Resolves without a sync if no app is chosen or access is not gained, so the caller sees no
  // failure then. A rejection goes on to the caller: to `meet` after a press, to the hook's
  // mutation after the warning.
  const start = async (force: boolean) => {
    if (app && (await gainAccess(type))) await startSync(type, app.id, force);
  };
  // The warning closes before the forced start runs. If that start finds a conflict again, the
  // warning comes back.
  const { meet, warning } = useSourceConflict(name, () => start(true));
  return (
    <>
      <Loaded
        query={apps}
        failed={(error, action) => (
          <ErrorFallback
            message={messageOf(error, 'something went wrong')}
            action={{ label: 'Retry', action }}
          />
        )}
      >
        {(list) => (
          <ScrollView contentContainerStyle={styles.content}>
            <Card style={styles.card}>
              <View style={styles.head}>
                <Icon size={45} />
                <BoldText size={20} accessibilityRole="header" style={styles.name}>
                  {name}
                </BoldText>
              </View>
              <BoldText size={16} accessibilityRole="header">
                Supported Health Tracker Apps
              </BoldText>
              <DefaultText size={13} color={PALETTE.gray[500]}>
                Health Connect only stores data — connect a fitness app to track steps/activity
              </DefaultText>
              <BoldText size={16} accessibilityRole="header">
                Choose a Tracker App
              </BoldText>
              <SourceAppList
                apps={list}
                chosen={app?.id}
                // What the server is asked about stays chosen until it has answered.
                onChoose={(id) => doing === undefined && pick(id)}
              />
              <NotInList />
              <FormButton
                label="Start Sync"
                disabled={!app}
                isBusy={doing !== undefined}
                onPress={() => run('Starting', () => start(false).catch(meet))}
              />
            </Card>
          </ScrollView>
        )}
      </Loaded>
      {warning && (
        // In the page it would cover the page's content alone. The back key is the dialog's own.
        <Overlay visible onClose={() => {}}>
          {warning}
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  card: { gap: SPACE.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  name: { flex: 1 },
});
