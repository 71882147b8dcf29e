/*
 * Shows the viewer's appointments in tabs fed by three queries: current, past and others. The
 * provider edition splits the current ones into accepted and pending tabs, while the other edition
 * shows both kinds in one. Each tab holds a List, which filters and sorts the rows of its query
 * and handles that query's own waiting and failure. Only the current query can replace the tabs as
 * a whole.
 */
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { FlatList, StyleSheet } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { Loaded, NotLoaded, useFreshQuery } from '../../ui/Loaded';
import { NoRows } from '../../ui/NoRows';
import { Page } from '../../ui/Page';
import { RowGap } from '../../ui/RowGap';
import { TopTabs } from '../../ui/TopTabs';
import { SPACE } from '../../ui/theme';
import {
  appointmentKeys,
  fetchAppointments,
  fetchOtherAppointments,
  fetchPastAppointments,
} from '../appointmentApi';
import type { Appointment } from '../records';
import { AppointmentCard, AppointmentCardSkeleton } from './AppointmentCard';

/** The viewer's appointments: those to come, what waits for an answer, past and other ones. */
export function Appointments() {
  const current = useQuery({ queryKey: appointmentKeys.current(), queryFn: fetchAppointments });
  const past = useQuery({ queryKey: appointmentKeys.past(), queryFn: fetchPastAppointments });
  const others = useQuery({
    queryKey: appointmentKeys.others(),
    queryFn: fetchOtherAppointments,
  });
  // Its failure takes the place of the tabs, and must be able to pass.
  useFreshQuery(current);
  // Undefined until the data is there. Both that and 0 leave the tab title at "Pending", while 2
  // gives "Pending (2)".
  const pending = current.data?.filter(isPending).length;

  // Makes one tab. Tabs given the same query share its result and differ only in belongs, so
  // splitting the current appointments costs no second request.
  const list = (
    key: string,
    title: string,
    query: UseQueryResult<Appointment[]>,
    belongs?: (one: Appointment) => boolean,
  ) => ({ key, title, pane: <List query={query} belongs={belongs} /> });
  // A current row that is neither accepted nor pending passes none of these filters and so shows
  // in no tab of the current query.
  const tabs = [
    ...(isProviderEdition
      ? [
          list('UpcomingAppointments', 'Upcoming', current, isAccepted),
          list(
            'PendingAppointments',
            pending ? `Pending (${pending})` : 'Pending',
            current,
            isPending,
          ),
        ]
      : [
          list(
            'UpcomingAppointments',
            'Upcoming',
            current,
            (one) => isAccepted(one) || isPending(one),
          ),
        ]),
    list('PastAppointments', 'Past', past),
    list('Others', 'Others', others),
  ];

  // A failed refetch keeps the tabs as long as earlier data is there. A failure of past or others
  // stays inside its own pane.
  return (
    <Page isWide title="Appointments">
      {current.isError && !current.data ? (
        <NotLoaded query={current} />
      ) : (
        <TopTabs eager scrolls tabs={tabs} />
      )}
    </Page>
  );
}

const isAccepted = ({ status }: Appointment) => status === 'accepted';
const isPending = ({ status }: Appointment) => status === 'pending';

interface ListProps {
  query: UseQueryResult<Appointment[]>;
  /** Which of the rows show here; all when absent. */
  belongs?: (one: Appointment) => boolean;
}

/**
 * The filter does more than choose rows: it yields a new array, which sort may reorder in place
 * without touching the one in the query cache. Times are compared as text, earliest first, which
 * follows the clock only while they share one format and zone.
 */
const List = ({ query, belongs = () => true }: ListProps) => (
  <Loaded query={query} waiting={<AppointmentCardSkeleton />}>
    {(appointments) => (
      <FlatList
        data={appointments.filter(belongs).sort((a, b) => (a.time < b.time ? -1 : 1))}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <AppointmentCard appointment={item} />}
        ItemSeparatorComponent={RowGap}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<NoRows text="No appointments found" />}
      />
    )}
  </Loaded>
);

const styles = StyleSheet.create({
  list: { padding: SPACE.lg },
});
