import { useNavigation } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { isProviderEdition } from '../../core/config/editions';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { PagedList } from '../../ui/PagedList';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { BoldText } from '../../ui/text';
import { appointmentKeys, fetchPastPage } from '../appointmentApi';
import { cards, NoRows } from '../list/ListParts';
import { newestFirst } from '../list/newestFirst';
import { SessionCard, type Sign, SkeletonCards } from '../list/SessionCard';
import type { Appointment } from '../records';

/** All appointments that lie behind the viewer, the last one first. */
export function PastAppointments() {
  const query = useInfiniteQuery({
    queryKey: appointmentKeys.pastPages(),
    queryFn: ({ pageParam }) => fetchPastPage(pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ isLast }, pages) => (isLast ? undefined : pages.length),
    // The past seldom changes: it is read when the screen opens, not at each return to it.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  const hasRows = query.data?.pages.some(({ rows }) => rows.length > 0);
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <DefaultHeader bgColor="transparent" iconColor="black">
        <BoldText size={24} accessibilityRole="header">
          Past Appointments
        </BoldText>
      </DefaultHeader>
      <PagedList
        query={query}
        rowsOf={({ rows }) => rows}
        keyOf={({ type, id }) => `${type}-${id}`}
        compare={newestFirst}
        renderItem={({ item }) => <PastAppointment appointment={item} />}
        waiting={<SkeletonCards />}
        failed={(_, retry) => (
          <ErrorFallback message="Something went wrong" action={{ action: retry }} />
        )}
        empty={<NoRows text="No appointments found" />}
        contentContainerStyle={hasRows && cards.content}
      />
    </Screen>
  );
}

const SIGNS: Record<Appointment['status'], Sign | undefined> = {
  accepted: { icon: 'check-circle', color: PALETTE.green[600], label: 'Accepted' },
  rejected: { icon: 'alert-circle', color: PALETTE.red[600], label: 'Rejected' },
  pending: { icon: 'clock', color: PALETTE.orange[500], label: 'Pending' },
  cancelled: { icon: 'x-circle', color: PALETTE.gray[500], label: 'Cancelled' },
};

const PastAppointment = memo(function PastAppointment({
  appointment,
}: {
  appointment: Appointment;
}) {
  const navigation = useNavigation();
  const { id, type, time, duration, status, User, Provider, Service } = appointment;
  return (
    <Press onPress={() => navigation.navigate('AppointmentView', { appointmentID: id })}>
      <SessionCard
        participant={isProviderEdition ? User : Provider}
        service={Service}
        type={type ?? 'video'}
        time={time}
        duration={duration}
        sign={SIGNS[status]}
      />
    </Press>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.lightGrey },
});
