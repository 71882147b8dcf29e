/*
 * Reminds the user of an appointment that was given up and offers to book again. It keeps no
 * state: Close drops the reminder by the appointment's id, while the button passes the whole
 * appointment to bookAnew and does not call forget itself.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { bookAnew, forget, givenUpText } from '../booking/givenUp';
import type { Appointment } from '../records';

/** An appointment was given up for another time, which nobody has chosen yet. */
export const Missed = ({ appointment }: { appointment: Appointment }) => (
  <View style={styles.missed}>
    <View style={styles.words}>
      <DefaultText size={14} color={PALETTE.orange[800]} style={styles.text}>
        {givenUpText(appointment)}
      </DefaultText>
      <Press accessibilityLabel="Close" onPress={() => forget(appointment.id)} style={styles.close}>
        <Feather name="x" size={20} color={PALETTE.orange[800]} />
      </Press>
    </View>
    <FormButton label="Choose another time" onPress={() => bookAnew(appointment)} />
  </View>
);

/**
 * The close button keeps a full TOUCH square to press, but its negative margin lets it take up two
 * SPACE.md less in width and height, so the text beside it isn't pushed away.
 */
const styles = StyleSheet.create({
  missed: {
    margin: SPACE.lg,
    marginBottom: 0,
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: 20,
    backgroundColor: PALETTE.orange[100],
  },
  words: { flexDirection: 'row' },
  text: { flex: 1 },
  close: {
    width: TOUCH,
    height: TOUCH,
    margin: -SPACE.md,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
