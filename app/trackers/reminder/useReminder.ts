import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useFreshQuery } from '../../ui/Loaded';
import { getTrackerReminder, type Tracker, trackerKeys } from '../api';
import { follow } from './ringing';
import type { TrackerName } from './texts';

/** A tracker's reminder as the server has it. */
export function useReminder(trackerName: TrackerName, trackerId: Tracker) {
  const query = useQuery({
    queryKey: trackerKeys.reminder(trackerId),
    queryFn: () => getTrackerReminder(trackerId),
  });
  useFreshQuery(query);
  const { data } = query;
  useEffect(() => {
    if (data) void follow(trackerName, data);
  }, [trackerName, data]);
  return query;
}
