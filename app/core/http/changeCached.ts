import type { QueryFilters } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/**
 * Shows a change that the server has taken wherever it was read, and asks again. A read under way may
 * have been answered before the change and would take it back, so it ends first. What is still on its
 * way to the server is no such change: show it from the mutation's `variables`.
 *
 * `'ended'` asks again only for what was being read or out of date already, where the server would tell
 * nothing else, but a reload could rearrange what the user looks at.
 */
export function changeCached<Data>(
  which: QueryFilters,
  change: (data: Data | undefined) => Data | undefined,
  again: 'all' | 'ended' = 'all',
): Promise<void> {
  const behind = queryClient
    .getQueryCache()
    .findAll(which)
    .filter(({ state }) => state.fetchStatus !== 'idle' || state.isInvalidated);
  // Ends them at once; its promise only tells of that. An ended read takes back what was written since
  // it began, so all who write come through here.
  void queryClient.cancelQueries(which);
  queryClient.setQueriesData<Data>(which, change);
  return queryClient.invalidateQueries(
    again === 'all' ? which : { predicate: (query) => behind.includes(query) },
  );
}
