/*
 * Reads one tracker's reminder through a query keyed by its tracker id, so callers for the same
 * tracker share one cached answer.
 */
import { useQuery } from '@tanstack/react-query';
import { useFreshQuery } from '../../ui/Loaded';
import { trackerKeys } from '../api';
import { readReminder } from './readReminder';
import { reminderTexts, type TrackerName } from './texts';

/** A tracker's reminder as the server has it. */
export function useReminder(trackerName: TrackerName) {
  const query = useQuery({
    queryKey: trackerKeys.reminder(reminderTexts[trackerName].tracker),
    queryFn: () => readReminder(trackerName),
  });
  useFreshQuery(query);
  return query;
}
