/*
 * Shows the appointments that match the filter, between a heading and a link to the past ones. The
 * query feeds the list, and each row gets a function that reads the list again. A notice about an
 * appointment given up without a new time stands outside the part that waits for the query, so it
 * is visible during loading and after a failure too.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { RowGap } from '../../ui/RowGap';
import { SPACE } from '../../ui/theme';
import { useGivenUp } from '../booking/givenUp';
import { type Filter, getAppointments, sessionKeys } from '../sessionApi';
import { AppointmentListItem } from './AppointmentListItem';
import { cards, meetingKey } from './CardList';
import { FootLink, failedList, Heading } from './ListParts';
import { Missed } from './Missed';
import { SkeletonCards } from './SessionCard';

/** Appointments that are still to come or under way. */
export function UpcomingTab({ filter }: { filter: Filter }) {
  const navigation = useNavigation();
  // The key is compared by content, so a filter object built anew on each render does not cause
  // another read as long as its values are the same.
  const query = useQuery({
    queryKey: sessionKeys.appointmentsOf(filter),
    queryFn: () => getAppointments(filter),
  });
  const { refetch } = query;
  // Rows get one and the same function from render to render while refetch stays the same. The
  // void drops the promise, as a row has no use for the result.
  const reload = useCallback(() => void refetch(), [refetch]);
  // Empty when nothing waits for a new time; the notice is then left out.
  const missed = useGivenUp();

  return (
    <>
      <Heading
        text={`Appointments with ${isProviderEdition ? 'Clients' : 'Providers'}`}
        style={styles.heading}
      />
      {/* In sight however far the list is scrolled. */}
      {missed && <Missed appointment={missed} />}
      <Loaded query={query} waiting={<SkeletonCards />} failed={failedList}>
        {(rows) => (
          <FlatList
            // Another list begins at its top.
            key={filter.serviceId}
            data={rows}
            keyExtractor={meetingKey}
            renderItem={({ item }) => <AppointmentListItem appointment={item} onReload={reload} />}
            ItemSeparatorComponent={RowGap}
            ListEmptyComponent={<Notice title="No Appointments found" />}
            style={cards.list}
            contentContainerStyle={[cards.content, styles.rows]}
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

/**
 * Part of the space under the heading belongs to the heading and part to the scrolling content.
 * flexGrow lets the content fill the list even with few rows or none.
 */
const styles = StyleSheet.create({
  heading: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.md, paddingBottom: SPACE.sm },
  // The rest of the gap stays when the cards scroll.
  rows: { flexGrow: 1, paddingTop: SPACE.sm },
});
