import { addDays } from '../../core/dates/day';
import { dayIn, inZone, momentIn } from '../../core/dates/zones';
import type { ClientTimeslot, ClientTimeslotRequest } from '../records';

/** The times of day that a client can choose, in hours of the chosen zone's clock. */
export const timeslotOptions = [
  { id: 'early-morning', label: 'Early Morning', range: '5 AM - 8 AM', start: 5, end: 8 },
  { id: 'morning', label: 'Morning', range: '8 AM - 11 AM', start: 8, end: 11 },
  { id: 'late-morning', label: 'Late Morning', range: '11 AM - 2 PM', start: 11, end: 14 },
  { id: 'afternoon', label: 'Afternoon', range: '2 PM - 5 PM', start: 14, end: 17 },
  { id: 'early-evening', label: 'Early Evening', range: '5 PM - 8 PM', start: 17, end: 20 },
  { id: 'evening', label: 'Evening', range: '8 PM - 11 PM', start: 20, end: 23 },
  { id: 'late-night', label: 'Late Night', range: '11 PM - 2 AM', start: 23, end: 2 },
  { id: 'overnight', label: 'Overnight', range: '2 AM - 5 AM', start: 2, end: 5 },
] as const;

export type SlotId = (typeof timeslotOptions)[number]['id'];

export const allSlots: SlotId[] = timeslotOptions.map(({ id }) => id);

/** The times of day that saved slots stand for; all of them where none is known. */
export function slotsFrom(saved: readonly ClientTimeslot[], zone: string): SlotId[] {
  const hours = saved.map(({ start }) => inZone(zone, start).hour);
  const known = timeslotOptions.filter(({ start }) => hours.includes(start)).map(({ id }) => id);
  return known.length > 0 ? known : allSlots;
}

/** The chosen times of day as moments of today. What lies after midnight belongs to the next day. */
export function slotTimes(
  chosen: readonly SlotId[],
  zone: string,
  now = Date.now(),
): ClientTimeslotRequest['slots'] {
  const today = dayIn(zone, now);
  const at = (hour: number, isNextDay: boolean) =>
    momentIn(zone, isNextDay ? addDays(today, 1) : today, `${hour}`.padStart(2, '0')).toISOString();
  return timeslotOptions
    .filter(({ id }) => chosen.includes(id))
    .map(({ id, start, end }) => ({
      startTime: at(start, id === 'overnight'),
      endTime: at(end, id === 'overnight' || id === 'late-night'),
    }));
}
