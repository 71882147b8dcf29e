import { type ReactElement, useState } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { messageOf } from '../core/http/errors';
import { NotLoaded, RetryLine, type Stages, useFreshQuery } from './Loaded';
import { FooterLoader } from './loaders';
import { NoRows } from './NoRows';
import { showSnackbar } from './snackbar';
import type { Pages } from './usePages';

type Managed =
  | 'data'
  | 'keyExtractor'
  | 'onEndReached'
  | 'onRefresh'
  | 'refreshing'
  | 'onViewableItemsChanged'
  | 'ListEmptyComponent'
  | 'ListFooterComponent';

interface Props<Row> extends Stages, Omit<FlatListProps<Row>, Managed> {
  query: Pages<Row>;
  keyOf: (row: Row) => string | number;
  /** Where the pages do not come in the order in which all rows are shown. */
  compare?: (a: Row, b: Row) => number;
  /** What is said, or stands, in place of rows when there are none. */
  empty?: string | ReactElement;
  /** Pulling the list down reads it again. */
  canPull?: boolean;
}

/**
 * A list that the server gives page by page (`usePages`), with all that `Loaded` does. When a further
 * page fails, the rows stay, and the foot of the list offers to try again. Room between the rows is made
 * by `ItemSeparatorComponent`: a `gap` is not reckoned with, and quick scrolling would end in a blank.
 */
export function PagedList<Row>(props: Props<Row>) {
  const { query, keyOf, compare, waiting, failed, empty, canPull = false, ...list } = props;
  const { data, error, hasNextPage, isFetching, isFetchingNextPage, isFetchNextPageError } = query;
  useFreshQuery(query);
  const [isPulled, setIsPulled] = useState(false);

  const loadMore = async () => {
    if (!hasNextPage || isFetchingNextPage) return;
    const next = () => query.fetchNextPage({ cancelRefetch: false });
    const answer = await next();
    // A reload under way has answered instead, and the list tells of its end only once.
    if (!answer.error && answer.data?.pages.length === data?.pages.length) await next();
  };
  const pull = async () => {
    setIsPulled(true);
    const answer = await query.refetch();
    setIsPulled(false);
    if (answer.error) showSnackbar(messageOf(answer.error));
  };

  const rows =
    data &&
    once(
      data.pages.flatMap(({ rows }) => rows),
      keyOf,
    );
  if (compare) rows?.sort(compare);

  return (
    <FlatList
      onEndReachedThreshold={0.5}
      {...list}
      data={rows}
      onViewableItemsChanged={query.onViewableItemsChanged}
      keyExtractor={(row) => String(keyOf(row))}
      // The sign of a failure makes the list longer, which would count as reaching its end again.
      onEndReached={isFetchNextPageError ? undefined : () => void loadMore()}
      onRefresh={canPull ? () => void pull() : undefined}
      refreshing={isPulled}
      contentContainerStyle={[styles.content, list.contentContainerStyle]}
      ListEmptyComponent={
        !data ? (
          <View style={styles.rest}>
            <NotLoaded query={query} waiting={waiting ?? <FooterLoader />} failed={failed} />
          </View>
        ) : typeof empty === 'string' ? (
          <NoRows text={empty} />
        ) : (
          empty
        )
      }
      ListFooterComponent={
        isFetchingNextPage ? (
          <FooterLoader loadSize={40} />
        ) : isFetchNextPageError && !isFetching ? (
          <RetryLine error={error} retry={() => void loadMore()} />
        ) : undefined
      }
    />
  );
}

/** A row that moved while the pages were read comes with two of them: it keeps its first place. */
const once = <Row,>(rows: Row[], keyOf: (row: Row) => string | number) => [
  ...new Map(rows.map((row) => [keyOf(row), row])).values(),
];

const styles = StyleSheet.create({
  // What stands in place of rows takes the room that is left.
  content: { flexGrow: 1 },
  rest: { flexGrow: 1, justifyContent: 'center' },
});
