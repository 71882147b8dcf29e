import { useState } from 'react';
import { type Day, today } from '../core/dates/day';
import { useClock } from '../ui/useClock';

export interface ShownDay {
  day: Day;
  setDate: (day: Day) => void;
  /** The day of an entry that is made now: the screen may not have noticed midnight yet. */
  dayNow: () => Day;
}

/**
 * The day that a tracker shows: today, moving on with the calendar also while the screen is open, or
 * the past one that the user picked. A screen opened from there begins with its day.
 */
export function useShownDay(opened?: Day): ShownDay {
  const unlessToday = (day?: Day) => (day === today() ? undefined : day);
  const [past, setPast] = useState(() => unlessToday(opened));
  const now = useClock(today);
  return {
    day: past ?? now,
    setDate: (day) => setPast(unlessToday(day)),
    dayNow: () => past ?? today(),
  };
}
