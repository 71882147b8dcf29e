import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { STORAGE } from '../../core/config/constants/storage';
import { storage } from '../../core/platform/storage';
import { onSessionEnd } from '../../core/session/endSession';
import { isUnderWay } from '../activities/completions';
import { isOpen, type UserActivity } from '../records';
import { useAutoOpenActivityContext } from './AutoOpenActivityProvider';

/** Changes with what the user does, but neither with the language nor with a reload. */
const stateOf = (activities: UserActivity[]) =>
  activities.map((entry) => `${entry.id}${isOpen(entry) ? '' : '!'}`).join();

const featuredOf = (activities: UserActivity[]) =>
  activities.find((entry) => entry.activity.auto_open && isOpen(entry) && !isUnderWay(entry.id));

/**
 * The plans that have greeted the user, the latest first. A page that comes back each time it is closed
 * is a nuisance, also when the phone has closed the app meanwhile.
 */
let greeted: string[] | undefined;
onSessionEnd(() => {
  greeted = undefined;
});
const REMEMBERED = 10;

async function hasGreeted(plan: string): Promise<boolean> {
  greeted ??= (await storage.get<string[]>(STORAGE.greetedPlans).catch(() => null)) ?? [];
  return greeted.includes(plan);
}
function remember(plan: string): void {
  greeted = [plan, ...(greeted ?? [])].slice(0, REMEMBERED);
  storage.set(STORAGE.greetedPlans, greeted).catch(() => {});
}

/**
 * For a home: opens the featured activity of its list by itself. While other screens lie over the home
 * it waits, so that nothing slides over a journal or a call.
 */
export function useFeaturedActivity(activities: UserActivity[] | undefined): void {
  const { setSelectedActivity } = useAutoOpenActivityContext();
  const isFocused = useIsFocused();
  useEffect(() => {
    const featured = isFocused && activities && featuredOf(activities);
    if (!featured) return;
    let isOver = false;
    const plan = stateOf(activities);
    void hasGreeted(plan).then((isKnown) => {
      if (isKnown || isOver) return;
      remember(plan);
      setSelectedActivity(featured);
    });
    return () => {
      isOver = true;
    };
  }, [isFocused, activities, setSelectedActivity]);
}
