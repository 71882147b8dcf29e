import { useState } from 'react';
import { useClock } from '../../ui/useClock';
import { getLatestPeriod, type Period, type PeriodWindow } from './periods';

/**
 * The window on show: the latest one, which moves on at midnight, until the user goes back to another.
 * That one belongs to its zone.
 */
export function useDates(period: Period, zone: string) {
  const [older, setOlder] = useState<{ dates: PeriodWindow; zone: string }>();
  const latestEnd = useClock(() => getLatestPeriod(period, zone).end);
  const dates = older?.zone === zone ? older.dates : getLatestPeriod(period, zone);
  const setDates = (chosen: PeriodWindow | undefined) =>
    setOlder(chosen && chosen.end !== latestEnd ? { dates: chosen, zone } : undefined);
  return { dates, setDates };
}
