import type { UseQueryResult } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { today } from '../core/dates/day';
import { useFreshQuery } from '../ui/Loaded';
import { useClock } from '../ui/useClock';

type Query = Pick<UseQueryResult, 'error' | 'isFetching' | 'isStale' | 'refetch'>;

/**
 * For what is another one tomorrow: reads it again when the user comes back, and when the day turns.
 * The old plan stays on show until the new one is there.
 */
export function useDaily(query: Query): void {
  useFreshQuery(query);
  const { isStale, refetch } = query;
  const day = useClock(today);
  const read = useRef(day);
  useEffect(() => {
    if (read.current === day) return;
    read.current = day;
    if (isStale) void refetch({ cancelRefetch: false });
  }, [day, isStale, refetch]);
}
