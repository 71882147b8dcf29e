import { useQuery } from '@tanstack/react-query';
import type { Id } from '../../core/store';
import { useFreshQuery } from '../../ui/Loaded';
import { challengeKeys, getChallengeTrackerAggregateData } from '../api';

/** What the user has added to a challenge, day by day. */
export function useProgress(id: Id) {
  const query = useQuery({
    queryKey: challengeKeys.progress(id),
    queryFn: () => getChallengeTrackerAggregateData(id),
  });
  useFreshQuery(query);
  return query;
}
