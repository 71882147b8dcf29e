import { formatDate, WEEKDAYS_FULL } from '../../../core/dates/dates';
import { addDays } from '../../../core/dates/day';
import { inZone } from '../../../core/dates/zones';
import type { AvailabilitySlot } from '../../../sessions';
import type { EntryGroup } from './entries';

/**
 * Hours repeat every week and are stored without a date, so one week has to lend its zone rules. The
 * server reckons with that of Sunday, 4 January 1970; any other would shift the hours that were typed.
 */
function inReferenceWeek(zone: string, stored: string, weekday?: number) {
  // Some zones were a few seconds off the minute then.
  const [, time] = /T(\d\d:\d\d(?::\d\d)?)/.exec(stored) ?? [];
  const isKnown = time && weekday !== undefined;
  return isKnown ? inZone(zone, `${addDays('1970-01-04', weekday)}T${time}Z`) : undefined;
}

function periodIn(zone: string, slot: AvailabilitySlot) {
  const start = inReferenceWeek(zone, slot.start, slot.start_week_day);
  const end = inReferenceWeek(zone, slot.end, slot.end_week_day);
  return start && end && { start, end };
}

/** Hours as they are typed: times such as "09:30:00" on the clocks of a zone, on days from 0 for Sunday. */
export interface TypedHours {
  startTime: string;
  endTime: string;
  days: number[];
  timezone: string;
}

/** Those that hold what was typed for one of the days. */
export const slotsOn = (
  day: number,
  { startTime, endTime, timezone }: TypedHours,
  slots: AvailabilitySlot[],
) =>
  slots.filter((slot) => {
    const period = periodIn(timezone, slot);
    return (
      period?.start.dayOfWeek === (day || 7) &&
      formatDate(period.start, 'HH:mm:00') === startTime &&
      formatDate(period.end, 'HH:mm:00') === endTime
    );
  });

/** An expert's weekly hours by weekday, on the clocks of a zone. Those past midnight stand under both days. */
export function hoursIn(zone: string, slots: AvailabilitySlot[]): EntryGroup[] {
  const rows = slots.flatMap((slot) => {
    const { id } = slot;
    const { start, end } = periodIn(zone, slot) ?? {};
    if (!start || !end) return [];
    const from = formatDate(start, 'h:mm A');
    const to = formatDate(end, 'h:mm A');
    const firstDay = start.dayOfWeek % 7;
    const lastDay = end.dayOfWeek % 7;
    if (firstDay === lastDay) return { id, weekday: firstDay, text: `${from} - ${to}` };
    const evening = { id, weekday: firstDay, text: `${from} - 12:00 AM` };
    const isOverAtMidnight = to === '12:00 AM';
    return isOverAtMidnight
      ? evening
      : [evening, { id, weekday: lastDay, text: `12:00 AM - ${to}` }];
  });
  return WEEKDAYS_FULL.map((title, day) => ({
    title,
    rows: rows.filter(({ weekday }) => weekday === day).map(({ id, text }) => ({ id, text })),
  })).filter((group) => group.rows.length > 0);
}
