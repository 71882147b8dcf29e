import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * A record for a form that changes it, as it is when the form opens: an older copy would be saved over
 * newer answers. What is loaded later does not touch the form.
 */
export function useOpened<Answer>(
  queryKey: QueryKey,
  queryFn: () => Promise<Answer>,
  enabled = true,
) {
  const query = useQuery({ queryKey, queryFn, enabled, refetchOnMount: 'always' });
  const { data, isFetchedAfterMount, isFetching, isSuccess } = query;
  const [opened, setOpened] = useState<Answer>();
  if (opened === undefined && isFetchedAfterMount && isSuccess && !isFetching) setOpened(data);
  return { opened, query };
}
