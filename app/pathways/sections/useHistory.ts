import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { typedUseSelector } from '../../core/store';
import { useFreshQuery } from '../../ui/Loaded';
import { showFailure } from '../../ui/snackbar';
import {
  fetchCompletedClientPathwayUserActivity,
  fetchCompletedPathwayUserActivity,
  pathwayKeys,
} from '../api';
import type { CompletedPage } from '../records';

export type SetPage = (next: (page: number) => number) => void;

/**
 * A page of what somebody has done: a client, or the user. Until it is there the one before stays on
 * show, and for good when it fails: the page number then goes back, so that the way on is still open.
 */
export function useHistory(page: number, setPage: SetPage, clientId?: number) {
  const language = typedUseSelector((state) => state.language.prefix);
  const query = useQuery({
    queryKey:
      clientId === undefined
        ? pathwayKeys.completed(page, language)
        : pathwayKeys.clientCompleted(page, clientId, language),
    queryFn: () =>
      clientId === undefined
        ? fetchCompletedPathwayUserActivity(page, language)
        : fetchCompletedClientPathwayUserActivity(page, clientId, language),
    placeholderData: keepPreviousData,
  });
  useFreshQuery(query);

  const { data, error, isPlaceholderData } = query;
  const [last, setLast] = useState<{ page: number; data: CompletedPage }>();
  if (data && !isPlaceholderData && data !== last?.data) setLast({ page, data });

  const failure = data ? null : error;
  const lastPage = last?.page;
  useEffect(() => {
    if (!failure || lastPage === undefined) return;
    showFailure(messageOf(failure));
    setPage(() => lastPage);
  }, [failure, lastPage, setPage]);

  return { query, shown: data ?? last?.data, isTurning: isPlaceholderData };
}
