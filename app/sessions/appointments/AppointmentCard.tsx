/*
 * Draws an appointment as a row that can be pressed, and a placeholder of the same build for the
 * time of loading. Both share the `card` and `details` styles and the picture size, so the rows
 * keep their shape when the real ones arrive. The card shows the other party of the appointment,
 * which depends on the edition of the app.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { Portrait } from '../../ui/Portrait';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import type { Appointment } from '../records';

/**
 * The keys are the values of `status`, by which the card looks up its sign. Cancelled and rejected
 * look alike and differ only in the label that a screen reader speaks. `as const` keeps the icon
 * names literal, as the `name` of `Feather` needs them.
 */
const SIGNS = {
  accepted: { icon: 'check-circle', color: PALETTE.green[700], label: 'Accepted' },
  pending: { icon: 'clock', color: PALETTE.orange[500], label: 'Pending' },
  cancelled: { icon: 'x-circle', color: PALETTE.red[600], label: 'Cancelled' },
  rejected: { icon: 'x-circle', color: PALETTE.red[600], label: 'Rejected' },
} as const;

/** An appointment in the overview. A tap shows it whole. */
export function AppointmentCard({ appointment }: { appointment: Appointment }) {
  const navigation = useNavigation();
  // A duration of 30 adds " (30 mins)" to the time; one that is missing or 0 adds nothing.
  const { id, status, time, duration, Service } = appointment;
  // The expert sees the client, and the client the expert. Either may be missing: the heading then
  // ends after "with", and the portrait gets no address.
  const other = isProviderEdition ? appointment.User : appointment.Provider;
  // Without a status there is no sign, and the icon is left out.
  const sign = status && SIGNS[status];
  return (
    <Press
      onPress={() => navigation.navigate('AppointmentView', { appointmentID: id })}
      style={styles.card}
    >
      <Portrait uri={other?.img} size={PICTURE} />
      <View style={styles.details}>
        <BoldText size={14} color={COLORS.blueDark} numberOfLines={2}>
          {`Appointment with ${other?.name ?? ''}`}
        </BoldText>
        <DefaultText size={12}>{Service?.service_name}</DefaultText>
        <DefaultText size={13} color={COLORS.textColorDark}>
          {`${readableTimeDateString(time)}${duration ? ` (${duration} mins)` : ''}`}
        </DefaultText>
      </View>
      {sign && (
        <Feather
          name={sign.icon}
          size={20}
          color={sign.color}
          accessibilityRole="image"
          accessibilityLabel={sign.label}
        />
      )}
    </Press>
  );
}

/** In place of the cards while their list loads. */
export const AppointmentCardSkeleton = () => (
  <Skeletons count={4} style={styles.skeletons}>
    <View style={styles.card}>
      <Skeleton style={styles.pictureBone} />
      <View style={[styles.details, styles.bones]}>
        <Skeleton style={{ width: '100%', maxWidth: 250, height: 21 }} />
        <Skeleton style={{ width: 100, height: 16 }} />
        <Skeleton style={{ width: 150, height: 20 }} />
      </View>
    </View>
  </Skeletons>
);

/**
 * The components above read this only when they render, after the module has run. `styles` reads
 * it at once, so it has to stay above them.
 */
const PICTURE = 70;

/**
 * `flex: 1` on `details` gives the text the room that the picture and the icon leave, which keeps
 * the icon at the right edge. Half of the picture's 70 as radius makes its placeholder a circle.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  details: { flex: 1 },
  skeletons: { gap: SPACE.md, padding: SPACE.lg },
  bones: { gap: SPACE.xs },
  pictureBone: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
});
