import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { FormButton } from '../../ui/FormButton';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import type { Appointment } from '../records';
import { bookAnew } from './useAppointmentChange';

// Moving an appointment cancels it first. Who then leaves the booking of another time has none, and
// nobody else would say so.

const otherOf = ({ User, Provider }: Appointment) => (isProviderEdition ? User : Provider);

/** Remembers the last appointment that was given up for another time, as long as there is none. */
export function useGivenUp(rows: Appointment[] | undefined, serviceId: number) {
  const [givenUp, setGivenUp] = useState<{ old: Appointment; others: number[] }>();
  const latest = useRef(rows);
  useEffect(() => {
    latest.current = rows;
  });
  const giveUp = useCallback((old: Appointment) => {
    const others = latest.current?.flatMap(({ id }) => (id === old.id ? [] : id)) ?? [];
    setGivenUp({ old, others });
  }, []);

  const { old, others } = givenUp ?? {};
  // The old one itself, where it was not cancelled after all, or a new one.
  const hasTime = rows?.some(
    (one) =>
      (one.status === 'pending' || one.status === 'accepted') &&
      !others?.includes(one.id) &&
      one.service_id === old?.service_id &&
      otherOf(one)?.id === (old && otherOf(old)?.id),
  );
  // Among the appointments of another service a new time would not stand.
  const isListed = serviceId === 0 || serviceId === old?.service_id;
  return { giveUp, missed: isListed && !hasTime ? old : undefined };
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
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: 20,
    backgroundColor: PALETTE.orange[100],
  },
});
