import { useNavigation } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { PagedList } from '../../ui/PagedList';
import { type Filter, getSessions, type RowFilter, type RowPage, sessionKeys } from '../sessionApi';
import { cards, FootLink, failedList, Heading, NoRows } from './ListParts';
import { newestFirst } from './newestFirst';
import { SkeletonCards } from './SessionCard';
import { Legend, SessionListItem } from './SessionListItem';

interface Content {
  state?: RowFilter['state'];
  above?: ReactElement;
}
export const CONTENTS = {
  Pending: {
    state: 'pending',
    above: <Heading text="Sessions not yet approved by client" />,
  },
  Done: { state: 'valid' },
  Invalid: { state: 'invalid' },
  All: { above: <Legend /> },
} as const satisfies Record<string, Content>;

interface Props {
  filter: Filter;
  tab: keyof typeof CONTENTS;
}

/** Sessions that were held, page by page. */
export function SessionsTab({ filter, tab }: Props) {
  const { state, above }: Content = CONTENTS[tab];
  const navigation = useNavigation();
  const rowFilter = { ...filter, state };
  const query = useInfiniteQuery({
    queryKey: sessionKeys.rows(rowFilter),
    queryFn: ({ pageParam }) => getSessions(rowFilter, pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ isLast }: RowPage, pages: RowPage[]) =>
      isLast ? undefined : pages.length,
  });
  const hasRows = query.data?.pages.some(({ rows }) => rows.length > 0);
  const { serviceId, userId } = filter;

  return (
    <>
      <PagedList
        query={query}
        rowsOf={({ rows }) => rows}
        keyOf={({ type, id }) => `${type}-${id}`}
        compare={newestFirst}
        renderItem={({ item }) => <SessionListItem session={item} />}
        waiting={<SkeletonCards />}
        failed={failedList}
        empty={<NoRows text="No Session found" />}
        ListHeaderComponent={hasRows ? above : undefined}
        style={cards.list}
        contentContainerStyle={hasRows && cards.content}
      />
      {userId !== undefined && serviceId !== 0 && (
        <FootLink
          icon="plus"
          text="Did we miss any session?"
          onPress={() =>
            navigation.navigate('AddSession', { user_id: userId, service_id: serviceId })
          }
        />
      )}
    </>
  );
}
