import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import type { Appointment } from '../records';
import { type Filter, getAppointments, sessionKeys } from '../sessionApi';
import { AppointmentListItem } from './AppointmentListItem';
import { cards, FootLink, failedList, Heading, NoRows } from './ListParts';
import { SkeletonCards } from './SessionCard';
import { bookAnew } from './useAppointmentChange';

const otherOf = ({ User, Provider }: Appointment) => (isProviderEdition ? User : Provider);

/** Appointments that are still to come or under way. */
export function UpcomingTab({ filter }: { filter: Filter }) {
  const navigation = useNavigation();
  const query = useQuery({
    queryKey: sessionKeys.appointmentsOf(filter),
    queryFn: () => getAppointments(filter),
  });
  const { refetch } = query;
  const reload = useCallback(() => void refetch(), [refetch]);
  const [givenUp, setGivenUp] = useState<Appointment>();
  const isListed = givenUp && [0, givenUp.service_id].includes(filter.serviceId);

  return (
    <>
      <Heading text={`Appointments with ${isProviderEdition ? 'Clients' : 'Providers'}`} />
      <Loaded query={query} waiting={<SkeletonCards />} failed={failedList}>
        {(rows) => (
          <FlatList
            data={rows}
            keyExtractor={({ type, id }) => `${type}-${id}`}
            renderItem={({ item }) => (
              <AppointmentListItem appointment={item} onGivenUp={setGivenUp} onReload={reload} />
            )}
            ListHeaderComponent={
              isListed && isMissed(givenUp, rows) ? <GivenUp appointment={givenUp} /> : undefined
            }
            ListEmptyComponent={<NoRows text="No Appointments found" />}
            style={cards.list}
            contentContainerStyle={[cards.content, styles.grow]}
          />
        )}
      </Loaded>
      <FootLink
        icon="chevron-right"
        text="Past appointments"
        onPress={() => navigation.navigate('PastAppointments')}
      />
    </>
  );
}

/** Whether the two have neither the appointment any more nor another one since. */
const isMissed = (old: Appointment, rows: Appointment[]) =>
  !rows.some(
    (one) =>
      one.id >= old.id &&
      one.service_id === old.service_id &&
      otherOf(one)?.id === otherOf(old)?.id &&
      (one.status === 'pending' || one.status === 'accepted'),
  );

/** For who has left the booking of another time: the old one is gone, and nobody else will say so. */
const GivenUp = ({ appointment }: { appointment: Appointment }) => (
  <View style={styles.givenUp}>
    <DefaultText size={14} color={PALETTE.orange[800]}>
      {`Your appointment with ${otherOf(appointment)?.name} on ${readableTimeDateString(appointment.time)} is cancelled. There is no other one yet.`}
    </DefaultText>
    <FormButton label="Choose another time" onPress={() => bookAnew(appointment)} />
  </View>
);

const styles = StyleSheet.create({
  grow: { flexGrow: 1 },
  givenUp: {
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: 20,
    backgroundColor: PALETTE.orange[100],
  },
});
