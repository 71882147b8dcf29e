/*
 * Shows one of two views, by what the pregnancy query holds: without a tracked pregnancy the user
 * is asked for a start, and with one its progress appears. Both views get their actions and the
 * same busy flag from one hook, and neither changes the query's data itself.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { Loaded } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { SPACE } from '../../ui/theme';
import { firstChoice, StartView } from './StartView';
import { TrackingView } from './TrackingView';
import { usePregnancy } from './usePregnancy';
import { useTracking } from './useTracking';

export function PregnancyTrackerNew() {
  // Held here and not in StartView, which is unmounted while a pregnancy is tracked. So the picks
  // are still there when that view comes back.
  const [choice, setChoice] = useState(firstChoice);
  const { start, stop, isBusy } = useTracking();
  return (
    <Page title="Pregnancy Tracker">
      <Loaded query={usePregnancy()} waiting={<Spinner size={50} style={styles.waiting} />}>
        {(tracked) => (
          <KeyboardAwareScrollView
            // Each of the two views begins at its top.
            key={tracked?.lmpDate}
            bottomOffset={SPACE.xxl}
            contentContainerStyle={styles.content}
          >
            {tracked ? (
              <TrackingView tracked={tracked} isBusy={isBusy} onStop={() => stop(tracked)} />
            ) : (
              <StartView choice={choice} onChoose={setChoice} isBusy={isBusy} onStart={start} />
            )}
          </KeyboardAwareScrollView>
        )}
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1 },
  content: { gap: SPACE.lg, padding: SPACE.lg, paddingBottom: SPACE.xxl },
});
