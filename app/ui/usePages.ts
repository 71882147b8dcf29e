import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { Page } from '../core/http/pages';
import { queryClient } from '../core/http/queryClient';

type Data<Row, More = unknown> = InfiniteData<Page<Row> & More, number>;

interface Options<Row, More>
  extends Pick<
    UseInfiniteQueryOptions<Page<Row> & More, Error, Data<Row, More>, QueryKey, number>,
    'staleTime' | 'refetchOnMount'
  > {
  queryKey: QueryKey;
  /** Pages count from 0. What else a page tells is there in `data.pages`. */
  read: (page: number) => Promise<Page<Row> & More>;
}

export type Pages<Row, More = unknown> = UseInfiniteQueryResult<Data<Row, More>> & {
  /** The list tells which rows are on show. */
  onViewableItemsChanged: (seen: { viewableItems: { item: Row }[] }) => void;
};

/**
 * The pagination that a `PagedList` shows. A reload asks for the pages on show alone, or who comes back
 * to a list that is scrolled far down would wait for dozens; the others follow when they come into sight.
 */
export function usePages<Row, More = unknown>({
  queryKey,
  read,
  ...options
}: Options<Row, More>): Pages<Row, More> {
  const known = () => queryClient.getQueryData<Data<Row, More>>(queryKey)?.pages ?? [];
  const latest = useRef(known);
  useEffect(() => {
    latest.current = known;
  });

  const [shown, setShown] = useState({ first: 0, last: 0 });
  const isShown = (place: number) => shown.first <= place && place <= shown.last;
  // A list takes one function for good.
  const onViewableItemsChanged = useCallback<Pages<Row>['onViewableItemsChanged']>((seen) => {
    const pages = latest.current();
    const places = seen.viewableItems
      .map(({ item }) => pages.findIndex(({ rows }) => rows.includes(item)))
      .filter((place) => place >= 0);
    if (places.length === 0) return;
    const [first, last] = [Math.min(...places), Math.max(...places)];
    setShown((now) => (now.first === first && now.last === last ? now : { first, last }));
  }, []);

  // Left out by a reload.
  const [old] = useState(() => new WeakSet<Page<Row>>());
  const isCatchingUp = useRef(false);
  const query = useInfiniteQuery({
    ...options,
    queryKey,
    queryFn: async ({ pageParam }) => {
      const before = known()[pageParam];
      if (before && !isShown(pageParam)) {
        if (!isCatchingUp.current) old.add(before);
        return before;
      }
      const page = await read(pageParam);
      if (before) old.delete(before);
      return page;
    },
    initialPageParam: 0,
    getNextPageParam: ({ isLast }, pages) => (isLast ? undefined : pages.length),
  });

  const { data, isFetching, isError, refetch } = query;
  const isBehind =
    !isFetching && !isError && data?.pages.some((page, place) => isShown(place) && old.has(page));
  useEffect(() => {
    if (!isBehind) return;
    isCatchingUp.current = true;
    void refetch().finally(() => {
      isCatchingUp.current = false;
    });
  }, [isBehind, refetch]);

  return { ...query, onViewableItemsChanged };
}
