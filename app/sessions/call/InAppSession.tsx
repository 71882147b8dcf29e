/*
 * Shows a call by its stage: a loader with a way out, an error page, or the pictures with status
 * and controls over them. `useCall` supplies the `Call` and its latest state; the components here
 * read the state and call methods, and change nothing themselves. The `key` is needed because
 * `useCall` creates its `Call` once for each mount: without it, a route that changes to another
 * uuid would go on with the old call.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { LoadingFullScreen } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { FILL, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import type { Call, CallState } from './Call';
import { Controls, HangUp } from './Controls';
import { Pictures } from './Pictures';
import { statusOf } from './status';
import { useCall } from './useCall';

/** A video session in the app. Opened for another session, it is another call. */
export const InAppSession = () => <CallScreen key={useParams<'InAppSession'>().uuid} />;

function CallScreen() {
  const { call, state } = useCall();
  // Nothing here navigates. `hangUp` sets `isOver`, and `useCall` closes the screen upon that.
  // This works after a failure too, when the channel has been left already and only the flag is
  // still to be set.
  const hangUp = () => call.hangUp();
  // Seen at the first entry and when entering again after a failure. A call that was open before
  // stays 'open' on coming back, and the status tells of the connecting instead.
  if (state.stage === 'preparing') {
    return (
      <Screen style={styles.plain}>
        <LoadingFullScreen text="Getting info.." />
        <View style={styles.wayOut}>
          <HangUp onPress={hangUp} />
        </View>
      </Screen>
    );
  }
  // `fail` sets this stage together with `error`. A later entry resets the stage but not the
  // error, so go by the stage and not by whether there is an error.
  if (state.stage === 'failed') {
    return (
      <Screen style={styles.plain}>
        <ErrorFallback
          message={`${messageOf(state.error)}\nPlease try again later.`}
          error={state.error}
          action={{ label: 'Back', action: hangUp }}
        />
      </Screen>
    );
  }
  // The order matters: later siblings are drawn over earlier ones, so the status lies over the
  // pictures and the controls come last, within reach.
  return (
    <View style={styles.call}>
      <LightStatusBar />
      <Pictures call={state} />
      <Status call={call} state={state} />
      <Controls call={call} state={state} />
    </View>
  );
}

/**
 * The outer view stays even without a text, because a live region announces what changes inside it
 * and so has to be there beforehand. With `box-none` it takes no touches itself; only the pill and
 * its button do.
 */
function Status({ call, state }: { call: Call; state: CallState }) {
  const { top } = useSafeAreaInsets();
  const text = statusOf(state);
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.status, { paddingTop: top + SPACE.lg }, state.obstacle && styles.alone]}
    >
      {text ? (
        <View style={styles.pill}>
          <DefaultText size={14} color="white" style={styles.centred}>
            {text}
          </DefaultText>
          {state.isHeld && (
            <Press onPress={() => call.resume()} style={styles.resume}>
              <BoldText size={14} color={PALETTE.blue[300]}>
                Continue
              </BoldText>
            </Press>
          )}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  plain: { backgroundColor: 'white' },
  wayOut: { position: 'absolute', right: 0, bottom: SPACE.xxl, left: 0, alignItems: 'center' },
  call: { flex: 1, backgroundColor: PALETTE.gray[700] },
  status: { ...FILL, alignItems: 'center', padding: SPACE.lg, pointerEvents: 'box-none' },
  // There is no picture.
  alone: { justifyContent: 'center' },
  pill: {
    maxWidth: 420,
    alignItems: 'center',
    paddingVertical: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    // Legible over any picture.
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  centred: { textAlign: 'center' },
  resume: { minHeight: TOUCH, minWidth: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
