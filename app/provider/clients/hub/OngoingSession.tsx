/*
 * Asks in a dialog whether the expert wants to take notes for the running session, and reports the
 * answer through two callbacks. It keeps no state and does not hide itself, so the parent has to
 * stop rendering it after either answer. Closing the dialog counts as "No", because `onClose` and
 * the button share `onNo`; that callback must therefore suit a mere dismissal too.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ButtonPair } from '../../../ui/ButtonPair';
import { Dialog } from '../../../ui/Dialog';
import { Disc } from '../../../ui/Disc';
import { appearing } from '../../../ui/motion';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, FILL, PALETTE, SPACE } from '../../../ui/theme';

/** Offers to write about a session that is under way. */
export const OngoingSession = ({ onNo, onYes }: { onNo: () => void; onYes: () => void }) => (
  <Animated.View style={[FILL, appearing]}>
    <Dialog onClose={onNo} style={styles.box}>
      <Disc size={56} color={PALETTE.blue[50]}>
        <Ionicons name="time-outline" size={30} color={COLORS.blueDark} />
      </Disc>
      <BoldText size={18} accessibilityRole="header">
        Ongoing Session
      </BoldText>
      <DefaultText size={14} style={styles.text}>
        You have an ongoing session. Would you like to take notes for this session?
      </DefaultText>
      <ButtonPair no={{ label: 'No', onPress: onNo }} yes={{ label: 'Yes', onPress: onYes }} />
    </Dialog>
  </Animated.View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: SPACE.md, padding: SPACE.xl },
  text: { textAlign: 'center' },
});
