/*
 * Reads a tracker's goal for one day under a cache key made of both, and passes the query through
 * useFreshQuery before returning it.
 */
import { useQuery } from '@tanstack/react-query';
import type { Day } from '../core/dates/day';
import { useFreshQuery } from '../ui/Loaded';
import { getTrackerTarget, type Tracker, trackerKeys } from './api';

/** The goal that holds on a day. */
export function useTarget(tracker: Tracker, day: Day) {
  const query = useQuery({
    queryKey: trackerKeys.target(tracker, day),
    queryFn: () => getTrackerTarget(tracker, day),
  });
  useFreshQuery(query);
  return query;
}
