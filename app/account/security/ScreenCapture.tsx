/*
 * Shows a switch that turns the screen guard off and on while the app runs, with a note that the
 * restriction returns after a restart. The switch has its own state, which starts from the guard
 * and is read from it again if a change fails.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  disableScreenGuard,
  enableScreenGuard,
  isScreenGuardEnabled,
} from '../../core/platform/screenGuard';
import { Card } from '../../ui/Card';
import { showSnackbar } from '../../ui/snackbar';
import { Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { Setting } from '../cards';

/** Lets screenshots be taken until the app starts again. */
export function ScreenCapture() {
  // Allowed is the reverse of guarded. The function form asks the guard on the first render only.
  const [isAllowed, setAllowed] = useState(() => !isScreenGuardEnabled());

  async function handleScreenCaptureToggle(isOn: boolean) {
    // Set before the guard has answered, so the switch moves at once.
    setAllowed(isOn);
    try {
      await (isOn ? disableScreenGuard() : enableScreenGuard());
      showSnackbar(isOn ? 'Screen capture temporarily enabled' : 'Screen capture disabled');
    } catch {
      // Asks the guard itself and does not merely flip the value back, so the switch shows what is
      // really in force.
      setAllowed(!isScreenGuardEnabled());
      showSnackbar('Failed to update screen capture setting');
    }
  }

  return (
    <Card style={styles.card}>
      <Setting
        icon="camera"
        title="Enable screen capture"
        subtitle="Temporarily disable screen capture restrictions."
        isNamed
        value={isAllowed}
        onChange={(isOn) => void handleScreenCaptureToggle(isOn)}
      />
      <View style={styles.note}>
        <Feather name="info" size={16} color={PALETTE.blue[700]} />
        <Small poppins color={PALETTE.blue[800]} style={styles.text}>
          Screen capture restrictions will be enabled after app restart.
        </Small>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.blue[50],
  },
  text: { flex: 1 },
});
