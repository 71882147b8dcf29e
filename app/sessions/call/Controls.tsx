/*
 * Draws the row of buttons at the foot of an open call. It keeps no state of its own: a press
 * calls a method of the `Call`, which replaces its state, and the next `state` prop brings the new
 * icons, labels and shades. The labels say what the next press will do, not how things stand now.
 * `HangUp` can be used without the bar, since the loading screen needs a way out before there are
 * other controls.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ToolButton } from '../../ui/ToolButton';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { Call, CallState } from './Call';

const INK = PALETTE.gray[300];
/**
 * Width and height of a button; half of it, 24, is the radius that makes it round. `BAR_HEIGHT`
 * grows with it, and `Pictures` uses that to keep several pictures clear of the bar.
 */
const CONTROL = 48;
/** Without what the phone keeps for itself at its lower edge. */
export const BAR_HEIGHT = CONTROL + 2 * SPACE.md;

/** The bar at the foot of a call. */
export function Controls({ call, state }: { call: Call; state: CallState }) {
  // The bar reaches the very edge of the screen, and the insets go in as padding. So its black
  // runs on to the edge while the buttons stay above the part that the phone keeps.
  const { bottom, left, right } = useSafeAreaInsets();
  const { audio, video, speaker } = state;
  return (
    <View
      style={[
        styles.bar,
        { paddingBottom: bottom + SPACE.md, paddingLeft: left, paddingRight: right },
      ]}
    >
      <Control label="Switch camera" onPress={() => call.switchCamera()}>
        <Ionicons name="camera-reverse-outline" size={24} color={INK} />
      </Control>
      <Control
        label={speaker ? 'Use the earpiece' : 'Use the loudspeaker'}
        onPress={() => call.toggleSpeaker()}
      >
        {speaker ? (
          <Ionicons name="volume-medium-outline" size={24} color={INK} />
        ) : (
          <Feather name="phone-call" size={20} color={INK} />
        )}
      </Control>
      <Control
        label={video ? 'Turn the camera off' : 'Turn the camera on'}
        isOff={!video}
        onPress={() => call.toggleVideo()}
      >
        <Feather name="video-off" size={20} color={video ? INK : 'white'} />
      </Control>
      <Control
        label={audio ? 'Turn the microphone off' : 'Turn the microphone on'}
        isOff={!audio}
        onPress={() => call.toggleAudio()}
      >
        <Ionicons name="mic-off-outline" size={24} color={audio ? INK : 'white'} />
      </Control>
      <HangUp onPress={() => call.hangUp()} />
    </View>
  );
}

interface ControlProps {
  label: string;
  /** What it switches is off. */
  isOff?: boolean;
  onPress: () => void;
  children: ReactElement;
}

/**
 * Takes `isOff` out for the grey background and hands the rest, the icon included, to
 * `ToolButton`. The buttons for speaker and camera switch leave it out, as neither of their two
 * positions counts as off.
 */
const Control = ({ isOff = false, ...button }: ControlProps) => (
  <ToolButton {...button} style={[styles.control, isOff && styles.off]} />
);

/**
 * The upright handset is turned by 135 degrees, so that it looks laid down.
 */
export const HangUp = ({ onPress }: { onPress: () => void }) => (
  <ToolButton label="Hang up" onPress={onPress} style={[styles.control, styles.hangUp]}>
    <Ionicons name="call-outline" size={24} color="white" style={styles.turned} />
  </ToolButton>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: SPACE.lg,
    paddingTop: SPACE.md,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
    backgroundColor: 'black',
  },
  control: { width: CONTROL, height: CONTROL, borderRadius: CONTROL / 2 },
  off: { backgroundColor: PALETTE.gray[600] },
  hangUp: { backgroundColor: PALETTE.red[600] },
  turned: { transform: [{ rotate: '135deg' }] },
});
