import type { UseQueryResult } from '@tanstack/react-query';

type Query = Pick<UseQueryResult, 'data' | 'error' | 'refetch'>;

/** When nothing of a page could be loaded: one way to try again is then enough for all its parts. */
export function failureOf(...queries: Query[]) {
  const error =
    queries.every(({ data, error }) => data === undefined && error) && queries[0]?.error;
  if (!error) return undefined;
  return {
    error,
    retry: () => {
      for (const { refetch } of queries) void refetch();
    },
  };
}
