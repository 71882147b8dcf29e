/*
 * Decides what the status page of one kind of health data shows. The kind comes from the route,
 * and its sync info from a query. The status `not-syncing` leads to the platform's way to start,
 * any other to the status card with the help card below.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { device } from '../../core/platform/device';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { SPACE } from '../../ui/theme';
import { useHealthDataInfo } from '../queries';
import { AndroidStart } from './AndroidStart';
import { IosStart } from './IosStart';
import { StatusCard } from './StatusCard';
import { TroubleCard } from './TroubleCard';

/**
 * Chosen once, outside the component, so it stays the same component between renders and keeps its
 * state. Both candidates take `type` alone and can stand in for each other.
 */
const Start = device.system === 'ios' ? IosStart : AndroidStart;

/** How one kind of data is synced, or the way to begin. */
export function ViewPermissionStatus() {
  const { type } = useParams<'ViewPermissionStatus'>();
  const info = useHealthDataInfo(type);
  return (
    <Page title="Status">
      <Loaded
        query={info}
        failed={(error, action) => (
          <ErrorFallback message={messageOf(error)} action={{ label: 'retry', action }} />
        )}
      >
        {(sync) =>
          sync.status === 'not-syncing' ? (
            // What was chosen for one kind of data is none for another.
            <Start key={type} type={type} />
          ) : (
            <ScrollView contentContainerStyle={styles.content}>
              <StatusCard type={type} sync={sync} />
              <TroubleCard type={type} />
            </ScrollView>
          )
        }
      </Loaded>
    </Page>
  );
}

/**
 * `flexGrow` stretches short content to the full height, which puts the help card at the bottom;
 * taller content scrolls.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.lg,
  },
});
