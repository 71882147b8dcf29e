/*
 * Lets the user choose which Android app supplies the records of one data type. The available apps
 * and the current one are loaded together, a tap only marks an app, and Update saves it. The first
 * save is sent without force. If it fails, the error goes to useSourceConflict, which gets a
 * function that repeats the save with force. A successful save updates the cached sync info and
 * leaves the sheet.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { changeCached } from '../../core/http/changeCached';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { sameId } from '../../core/store';
import { Dialog } from '../../ui/Dialog';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { HealthDataServices } from '../api';
import { popup } from '../popup';
import { healthKeys } from '../queries';
import type { HealthDataType, HealthSyncInfo, TrackerAppInfo } from '../records';
import { NotInList, SourceAppList } from './SourceAppList';
import { useSourceConflict } from './useSourceConflict';

/**
 * Both requests run at once, and if either fails the whole choice counts as failed, since the list
 * cannot be judged without the current app. The current id is undefined as long as no app has been
 * set.
 */
async function getChoice(type: HealthDataType) {
  const [apps, { tracker_app }] = await Promise.all([
    HealthDataServices.get_tracker_apps(type),
    HealthDataServices.get_info(type),
  ]);
  return { apps, current: tracker_app?.id };
}

/** Another app as the source of what is synced on Android. */
export function UpdateTrackerApp() {
  const { data_type } = useParams<'UpdateTrackerApp'>();
  const { height } = useWindowDimensions();
  // Holds just the id of the tapped app, and stays undefined until the first tap, so that the list
  // shows the current app.
  const [picked, pick] = useState<TrackerAppInfo['id']>();
  const choice = useQuery({
    queryKey: healthKeys.appChange(data_type),
    queryFn: () => getChoice(data_type),
  });
  const { save, isSaving, warning } = useSave(data_type);
  return (
    <>
      <Dialog style={[popup.box, styles.box, { maxHeight: height * 0.75 }]}>
        <ScrollView nestedScrollEnabled contentContainerStyle={styles.content}>
          <Disc size={56}>
            <Feather name="smartphone" size={28} color="white" />
          </Disc>
          <BoldText size={18} accessibilityRole="header" style={popup.title}>
            Choose any one Health Tracker
          </BoldText>
          <DefaultText size={13} color={PALETTE.gray[500]} style={popup.title}>
            Health Connect only stores data — connect a fitness app to track steps/activity
          </DefaultText>
          <Loaded
            query={choice}
            waiting={<Spinner size={40} style={styles.spinner} />}
            failed={(error, retry) => <RetryLine error={error} retry={retry} />}
          >
            {({ apps, current }) => {
              // The pick is looked up in the list as loaded last. If a reload no longer holds that
              // app, the marking falls back to the current one and Update is disabled.
              const app = apps.find(({ id }) => picked !== undefined && sameId(id, picked));
              // With app 3 as the current one, picking 3 leaves the button disabled and picking 5
              // enables it. Without a current app any pick is new.
              const isNew = app && !(current !== undefined && sameId(app.id, current));
              return (
                <>
                  <SourceAppList
                    apps={apps}
                    chosen={app?.id ?? current}
                    onChoose={(id) => !isSaving && pick(id)}
                  />
                  <FormButton
                    label="Update"
                    disabled={!isNew}
                    isBusy={isSaving}
                    onPress={() => app && save(app)}
                    style={styles.update}
                  />
                  <NotInList />
                </>
              );
            }}
          </Loaded>
        </ScrollView>
      </Dialog>
      {warning}
    </>
  );
}

/**
 * Keeps the saving apart from the drawing. The warning it returns has to be rendered by the
 * caller, or the user could not answer a conflict.
 */
function useSave(type: HealthDataType) {
  const leave = useLeave();
  const set = async (app: TrackerAppInfo, force: boolean) => {
    // Has to succeed before anything else happens: a refusal throws here, so the cache keeps the
    // old app and the sheet stays open.
    await HealthDataServices.set_tracker_app(type, app.id, force);
    // A resync that has led here looks for it at once.
    void changeCached<HealthSyncInfo>(
      { queryKey: healthKeys.info(type) },
      (info) => info && { ...info, tracker_app: app },
    );
    // The cached choice still names the old app as the current one. Marking it stale makes the
    // sheet load the new state when it is next opened.
    void queryClient.invalidateQueries({ queryKey: healthKeys.appChange(type) });
    leave();
  };
  // The plain attempt, with force false, so that the server can refuse before stored data are
  // lost. The error handler uses meet, which is declared further down; that works because it runs
  // only after this render has assigned it.
  const { variables, isPending, mutate } = useChange({
    mutationFn: (app: TrackerAppInfo) => set(app, false),
    onError: (error) => meet(error),
  });
  // The repeat takes the app of the last attempt from variables, so the user need not pick again.
  // Before any attempt there is none, and nothing is sent.
  const { meet, warning } = useSourceConflict(type, async () => variables && set(variables, true));
  return { save: mutate, isSaving: isPending, warning };
}

const styles = StyleSheet.create({
  box: { padding: 0, overflow: 'hidden' },
  content: { alignItems: 'center', gap: SPACE.md, padding: SPACE.lg },
  spinner: { margin: SPACE.xl },
  update: { alignSelf: 'stretch' },
});
