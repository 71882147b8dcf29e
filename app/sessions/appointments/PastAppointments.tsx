/*
 * Lists past appointments page by page, each row opening the appointment's own screen. usePages
 * reads the pages and CardList draws them along with the empty and failed states. PastAppointment
 * turns a record into the props of a SessionCard, with SIGNS giving the icon, colour and label for
 * its status.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { isProviderEdition } from '../../core/config/editions';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { PALETTE } from '../../ui/theme';
import { usePages } from '../../ui/usePages';
import { appointmentKeys, fetchPastPage } from '../appointmentApi';
import { CardList } from '../list/CardList';
import { SessionCard, type Sign } from '../list/SessionCard';
import type { Appointment } from '../records';

/** All appointments that lie behind the viewer, the last one first. */
export function PastAppointments() {
  const query = usePages({
    queryKey: appointmentKeys.pastPages(),
    read: fetchPastPage,
    // The past seldom changes: it is read when the screen opens, not at each return to it.
    staleTime: Number.POSITIVE_INFINITY,
    refetchOnMount: 'always',
  });
  // The error itself is ignored: the user sees one fixed message, and the retry given by CardList.
  return (
    <Page title="Past Appointments" size={24}>
      <CardList
        query={query}
        none="No appointments found"
        renderItem={({ item }) => <PastAppointment appointment={item} />}
        failed={(_, retry) => (
          <ErrorFallback message="Something went wrong" action={{ action: retry }} />
        )}
      />
    </Page>
  );
}

/**
 * Typed as a Record over the non-null statuses, so a status added to Appointment does not compile
 * until it has a sign here.
 */
const SIGNS: Record<NonNullable<Appointment['status']>, Sign> = {
  accepted: { icon: 'check-circle', color: PALETTE.green[600], label: 'Accepted' },
  rejected: { icon: 'alert-circle', color: PALETTE.red[600], label: 'Rejected' },
  pending: { icon: 'clock', color: PALETTE.orange[500], label: 'Pending' },
  cancelled: { icon: 'x-circle', color: PALETTE.gray[500], label: 'Cancelled' },
};

/**
 * The list's renderItem is a new function at each render. Thanks to memo, a row whose appointment
 * is still the same object is not drawn again.
 */
const PastAppointment = memo(function PastAppointment({
  appointment,
}: {
  appointment: Appointment;
}) {
  const navigation = useNavigation();
  // The card names the other side: the user in the provider edition, otherwise the provider. A
  // missing type counts as "video" here, and a missing status is passed on as it is, without a
  // lookup in SIGNS.
  const { id, type, time, duration, status, User, Provider, Service } = appointment;
  return (
    <Press onPress={() => navigation.navigate('AppointmentView', { appointmentID: id })}>
      <SessionCard
        participant={isProviderEdition ? User : Provider}
        service={Service}
        type={type ?? 'video'}
        time={time}
        duration={duration}
        sign={status && SIGNS[status]}
      />
    </Press>
  );
});
