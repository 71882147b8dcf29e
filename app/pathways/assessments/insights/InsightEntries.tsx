import { useInfiniteQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../../../core/config/constants/colors';
import { InfoPop } from '../../../ui/InfoPop';
import { PagedList } from '../../../ui/PagedList';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { assessmentKeys, getEntries } from '../api';
import { columns } from './columns';
import { InsightEntryRow } from './InsightEntryRow';
import { useShownService } from './shownService';

/** The assessments of a service that were taken, page by page. */
export function InsightEntries() {
  const { service, userId } = useShownService();
  const query = useInfiniteQuery({
    queryKey: assessmentKeys.entries(service.id, { userId }),
    queryFn: ({ pageParam }) => getEntries(service.id, pageParam, { userId }),
    initialPageParam: 0,
    getNextPageParam: ({ isLast }, pages) => (isLast ? undefined : pages.length),
  });
  return (
    <PagedList
      query={query}
      rowsOf={({ rows }) => rows}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <InsightEntryRow item={item} />}
      ListHeaderComponent={<Head />}
      stickyHeaderIndices={[0]}
      empty={
        <BoldText size={16} style={styles.none}>
          No entry found
        </BoldText>
      }
    />
  );
}

const Head = () => (
  <View style={styles.head}>
    <BoldText size={13} color="white" style={columns.date}>
      Date
    </BoldText>
    <BoldText size={13} color="white" style={columns.name}>
      Assessment
    </BoldText>
    <InfoPop
      label="Share"
      text="Share your test result with experts / providers"
      color="white"
      size={14}
      style={columns.actions}
    >
      <BoldText size={13} color="white">
        Share
      </BoldText>
    </InfoPop>
  </View>
);

const styles = StyleSheet.create({
  head: { ...StyleSheet.flatten(columns.row), backgroundColor: COLORS.blueLight },
  none: { margin: 'auto', padding: SPACE.xl, textAlign: 'center' },
});
