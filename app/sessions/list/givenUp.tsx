import { StackActions } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { navigate, navigationRef } from '../../core/navigation/navigationRef';
import { FormButton } from '../../ui/FormButton';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import type { Appointment } from '../records';

// Moving an appointment cancels it first. Who then leaves the booking of another time has none, and
// nobody else would say so.

/** With whom the viewer has an appointment. */
export const otherOf = ({ User, Provider }: Appointment) => (isProviderEdition ? User : Provider);

const another = ({ id, User, Provider, service_id }: Appointment) => ({
  userID: User?.id,
  providerID: Provider?.id,
  serviceID: service_id,
  // The server lets only clients name what they replace.
  ref_id: isProviderEdition ? undefined : id,
});

/** Opens the booking of another time for an appointment that has been given up. */
export const bookAnew = (old: Appointment) => navigate('ScheduleAppointment', another(old));

/**
 * The same after an answer. By then the user may be booking with somebody else, and that screen must
 * not turn into this one.
 */
export function bookAnewOnTop(old: Appointment): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.push('ScheduleAppointment', another(old)));
}

const stands = ({ status }: Appointment) => status === 'pending' || status === 'accepted';

interface GivenUp {
  old: Appointment;
  /** Those that were there already. */
  others: number[];
}

/** Remembers the appointments that were given up for another time, and names one that has none yet. */
export function useGivenUp(rows: Appointment[] = [], serviceId: number) {
  // The last one first.
  const [givenUp, setGivenUp] = useState<GivenUp[]>([]);
  const latest = useRef(rows);
  useEffect(() => {
    latest.current = rows;
  });
  const giveUp = useCallback((old: Appointment) => {
    const others = latest.current.map(({ id }) => id);
    setGivenUp((now) => [{ old, others }, ...now.filter((one) => one.old.id !== old.id)]);
  }, []);

  const newTimeFor = ({ old, others }: GivenUp) =>
    rows.find(
      (one) =>
        stands(one) &&
        !others.includes(one.id) &&
        one.service_id === old.service_id &&
        otherOf(one)?.id === otherOf(old)?.id,
    );
  const settled = givenUp.find(newTimeFor);
  const newTime = settled && newTimeFor(settled);
  if (newTime) {
    // It stands for one of them alone.
    const left = givenUp.filter((one) => one !== settled);
    setGivenUp(left.map(({ old, others }) => ({ old, others: [...others, newTime.id] })));
  }

  const missed = givenUp.find(
    ({ old }) =>
      // Among the appointments of another service a new time would not stand.
      (serviceId === 0 || serviceId === old.service_id) &&
      // After a lost answer it may not have been cancelled after all.
      !rows.some((one) => one.id === old.id && stands(one)),
  );
  return { giveUp, missed: missed?.old };
}

export const Missed = ({ appointment }: { appointment: Appointment }) => (
  <View style={styles.missed}>
    <DefaultText size={14} color={PALETTE.orange[800]}>
      {`Your appointment with ${otherOf(appointment)?.name} on ${readableTimeDateString(appointment.time)} is cancelled, and there is no new time yet.`}
    </DefaultText>
    <FormButton label="Choose another time" onPress={() => bookAnew(appointment)} />
  </View>
);

const styles = StyleSheet.create({
  missed: {
    margin: SPACE.lg,
    marginBottom: 0,
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: 20,
    backgroundColor: PALETTE.orange[100],
  },
});
