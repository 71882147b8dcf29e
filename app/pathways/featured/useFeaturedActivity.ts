import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { isOpen, type UserActivity } from '../records';
import { useAutoOpenActivityContext } from './AutoOpenActivityProvider';

/** A list stays the same object while its reloads bring the same, so it greets the user only once. */
const seen = new WeakSet<UserActivity[]>();

/** Only the word true counts. */
export const featuredOf = (activities: UserActivity[]) =>
  activities.find((entry) => entry.activity.auto_open === true && isOpen(entry));

/**
 * For a home: opens the featured activity of its list by itself. While other screens lie over the home
 * it waits, so that nothing slides over a journal or a call.
 */
export function useFeaturedActivity(activities: UserActivity[] | undefined): void {
  const { setSelectedActivity } = useAutoOpenActivityContext();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || !activities || seen.has(activities)) return;
    seen.add(activities);
    const featured = featuredOf(activities);
    if (featured) setSelectedActivity(featured);
  }, [isFocused, activities, setSelectedActivity]);
}
