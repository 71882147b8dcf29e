import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Notice } from '../../ui/Notice';
import { PagedList } from '../../ui/PagedList';
import { RowGap } from '../../ui/RowGap';
import { SPACE } from '../../ui/theme';
import type { Pages } from '../../ui/usePages';
import { SkeletonCards } from './SessionCard';

interface Meeting {
  id: number;
  type?: string;
  time?: string;
  /** Takes the place of an empty time. */
  requested?: string;
}

/** An unreadable time counts as the oldest. */
const timeOf = ({ time, requested }: Meeting) => Date.parse(time || requested || '') || 0;

interface Props<Row> extends Pick<ComponentProps<typeof PagedList<Row>>, 'renderItem' | 'failed'> {
  query: Pages<Row>;
  /** Scrolls away with the cards, and stands only where there are some. */
  above?: ReactElement;
  /** What is said when there are none. */
  none: string;
}

/** Sessions or appointments page by page, the last one first. */
export function CardList<Row extends Meeting>({ query, above, none, ...list }: Props<Row>) {
  const hasRows = query.data?.pages.some(({ rows }) => rows.length > 0);
  return (
    <PagedList
      {...list}
      query={query}
      keyOf={meetingKey}
      compare={(a, b) => timeOf(b) - timeOf(a)}
      waiting={<SkeletonCards />}
      empty={<Notice title={none} />}
      ListHeaderComponent={hasRows && above ? <View style={styles.above}>{above}</View> : undefined}
      ItemSeparatorComponent={RowGap}
      style={cards.list}
      contentContainerStyle={hasRows && cards.content}
    />
  );
}

/** Sessions by video and by chat are counted apart. */
export const meetingKey = ({ type, id }: Meeting) => `${type}-${id}`;

export const cards = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: SPACE.lg },
});

const styles = StyleSheet.create({
  above: { marginBottom: SPACE.md },
});
