import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { messageOf } from '../core/http/errors';
import { NotLoaded, RetryLine, type Stages, useFreshQuery } from './Loaded';
import { FooterLoader } from './loaders';
import { NoRows } from './NoRows';
import { showFailure } from './snackbar';
import { COLUMN } from './theme';
import type { Pages } from './usePages';

type Managed =
  | 'data'
  | 'keyExtractor'
  | 'onEndReached'
  | 'onRefresh'
  | 'refreshing'
  | 'onViewableItemsChanged'
  | 'onLayout'
  | 'onContentSizeChange'
  | 'ListEmptyComponent'
  | 'ListFooterComponent';

interface Props<Row> extends Stages, Omit<FlatListProps<Row>, Managed> {
  query: Pages<Row>;
  keyOf: (row: Row) => string | number;
  /** Where the pages do not come in the order in which all rows are shown. */
  compare?: (a: Row, b: Row) => number;
  /** Leaves rows out that the server cannot. Pages go on loading until one of theirs is left. */
  isShown?: (row: Row) => boolean;
  /** What is said, or stands, in place of rows when there are none. */
  empty?: string | ReactElement;
  /** Stands beneath the last row while no further page loads. */
  end?: ReactElement;
  /** Pulling the list down reads it again. */
  canPull?: boolean;
}

/** The rows of a new page come a few at a time; only then it shows whether they fill the list. */
const DRAWN_MS = 100;

/**
 * Infinite scroll: a list that comes page by page (`usePages`), with all that `Loaded` does. When a
 * further page fails, the rows stay, and the foot of the list offers to try again. Room between the rows
 * is made by `ItemSeparatorComponent`: a `gap` is not reckoned with, and quick scrolling would end in a
 * blank.
 */
export function PagedList<Row>(props: Props<Row>) {
  const {
    query,
    keyOf,
    compare,
    isShown,
    waiting,
    failed,
    empty,
    end,
    canPull = false,
    ...list
  } = props;
  const { data, error, hasNextPage, isFetching, isFetchingNextPage, isFetchNextPageError } = query;
  useFreshQuery(query);
  const [isPulled, setIsPulled] = useState(false);

  const loadMore = async () => {
    if (!hasNextPage || isFetchingNextPage) return;
    let answer: Awaited<ReturnType<typeof query.fetchNextPage>>;
    // A reload may answer instead, or a change end the read; and the list tells of its end only once.
    do answer = await query.fetchNextPage({ cancelRefetch: false });
    while (!answer.error && answer.hasNextPage && answer.data?.pages.length === data?.pages.length);
  };
  const pull = async () => {
    setIsPulled(true);
    const answer = await query.refetch();
    setIsPulled(false);
    if (answer.error) showFailure(messageOf(answer.error));
  };

  const rows =
    data &&
    once(
      data.pages.flatMap(({ rows }) => (isShown ? rows.filter(isShown) : rows)),
      keyOf,
    );
  if (compare) rows?.sort(compare);

  // Neither a list without rows nor one that ends in sight has an end to scroll to.
  const heights = useRef({ list: 0, content: 0 });
  const [isShort, setShort] = useState(false);
  // Either may be told first, and the other not again: short contents are as high as the list.
  const measure = (height: { list: number } | { content: number }) => {
    const { list, content } = Object.assign(heights.current, height);
    setShort(content > 0 && content <= list);
  };
  const wantsMore =
    (rows?.length === 0 || isShort) && hasNextPage && !isFetching && !isFetchNextPageError;
  const goOn = useEffectEvent(loadMore);
  useEffect(() => {
    if (!wantsMore) return;
    const timer = setTimeout(() => void goOn(), DRAWN_MS);
    return () => clearTimeout(timer);
  }, [wantsMore]);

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
      onLayout={({ nativeEvent }) => measure({ list: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => measure({ content })}
      contentContainerStyle={[styles.content, list.contentContainerStyle]}
      ListEmptyComponent={
        !data ? (
          <View style={styles.rest}>
            <NotLoaded query={query} waiting={waiting ?? <FooterLoader />} failed={failed} />
          </View>
        ) : hasNextPage ? undefined : typeof empty === 'string' ? (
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
        ) : rows?.length ? (
          end
        ) : undefined
      }
    />
  );
}

/**
 * A row that moved while the pages were read comes with two of them. The first counts: a reload may have
 * brought it, and left the page out on which the row stood before.
 */
function once<Row>(rows: Row[], keyOf: (row: Row) => string | number): Row[] {
  const seen = new Set<string | number>();
  return rows.filter((row) => {
    const key = keyOf(row);
    return !seen.has(key) && seen.add(key);
  });
}

const styles = StyleSheet.create({
  // What stands in place of rows takes the room that is left.
  content: { flexGrow: 1, ...COLUMN },
  rest: { flexGrow: 1, justifyContent: 'center' },
});
