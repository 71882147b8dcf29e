import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { onSessionEnd } from '../../core/session/endSession';
import { isOpen, type UserActivity } from '../records';
import { useAutoOpenActivityContext } from './AutoOpenActivityProvider';

/** The lists that have greeted the user. A page that comes back each time it is closed is a nuisance. */
const greeted = new Set<string>();
onSessionEnd(() => greeted.clear());

/** Changes with what the user does, but neither with the language nor with a reload. */
const stateOf = (activities: UserActivity[]) =>
  activities.map((entry) => `${entry.id}${isOpen(entry) ? '' : '!'}`).join();

/** Only the word true counts. */
const featuredOf = (activities: UserActivity[]) =>
  activities.find((entry) => entry.activity.auto_open === true && isOpen(entry));

/**
 * For a home: opens the featured activity of its list by itself. While other screens lie over the home
 * it waits, so that nothing slides over a journal or a call.
 */
export function useFeaturedActivity(activities: UserActivity[] | undefined): void {
  const { setSelectedActivity } = useAutoOpenActivityContext();
  const isFocused = useIsFocused();
  useEffect(() => {
    const featured = isFocused && activities && featuredOf(activities);
    if (!featured || greeted.has(stateOf(activities))) return;
    greeted.add(stateOf(activities));
    setSelectedActivity(featured);
  }, [isFocused, activities, setSelectedActivity]);
}
