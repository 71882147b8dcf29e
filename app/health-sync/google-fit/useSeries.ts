import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { queryClient } from '../../core/http/queryClient';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { getData, type SeriesKind } from './api';
import { readLeadersAgain } from './useLeaders';
import type { Span, Window } from './windows';

const ofThisAccount = { isGoogleFitSeries: true };

/** For the end of a connection: the next one may be to another account. */
export const forgetSeries = () =>
  queryClient.removeQueries({ predicate: ({ meta }) => meta === ofThisAccount });

/** The figures of a window, which stay good while the user steps about. */
export function useSeries({ start, end }: Window, measure: SeriesKind, span: Span) {
  const queryKey = [start, measure, span];
  const resynced = useRef<string>(undefined);
  const query = useQuery({
    queryKey,
    // A second try, after a lost connection, asks for the same.
    queryFn: () => getData(start, end, measure, resynced.current === String(queryKey)),
    staleTime: Number.POSITIVE_INFINITY,
    meta: ofThisAccount,
  });
  useFreshData(query.refetch);

  /** Has the server ask Google now, rather than when it would by itself. */
  async function resync() {
    const only = { queryKey, exact: true };
    resynced.current = String(queryKey);
    try {
      // An ordinary request under way would be taken for this one.
      await queryClient.cancelQueries(only);
      await queryClient.refetchQueries(only, { throwOnError: true });
    } finally {
      resynced.current = undefined;
      void readLeadersAgain();
    }
  }
  return { query, resync };
}
