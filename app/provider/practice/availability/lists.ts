import { changeCached } from '../../../core/http/changeCached';
import { readAgain, readSoon } from '../../../core/http/readAgain';
import { sendOnce } from '../../../core/http/sendOnce';
import { takeAway } from '../../../core/http/takeAway';
import {
  addDayOff,
  appointmentKeys,
  createTimeslots,
  type DayOffEntry,
  deleteDayoff,
  deleteSlot,
  fetchDaysOff,
  fetchTimeslots,
} from '../../../sessions';
import { ownProfileKey } from '../profile/api';
import { slotsOn, type TypedHours } from './weeklyHours';

/** What an expert has entered, as the server keeps it. */
export interface EntryList<Entry extends { id: number }> {
  queryKey: string[];
  queryFn: () => Promise<Entry[]>;
  remove: (id: number) => Promise<unknown>;
  removed: string;
}

export const weeklyHours = {
  queryKey: ['Availability'],
  queryFn: fetchTimeslots,
  remove: deleteSlot,
  removed: 'Successfully removed timeslot',
};
export const daysOff = {
  queryKey: ['DaysOff'],
  queryFn: fetchDaysOff,
  remove: deleteDayoff,
  removed: 'Successfully removed day-off',
};

/** The expert's profile shows the hours as well, and experts book for their clients, too. */
const affected = [ownProfileKey, appointmentKeys.allSlots()];
const show = (queryKey: string[]) => readSoon(queryKey, ...affected);

const storeHours = sendOnce({
  send: ({ startTime, endTime, days, timezone }: TypedHours) =>
    createTimeslots(startTime, endTime, days, timezone),
  // All days are entered together.
  async find(hours) {
    const slots = await fetchTimeslots();
    return hours.days.every((day) => slotsOn(day, hours, slots).length > 0) || undefined;
  },
});

/** Opens hours. The promise waits until the list shows them. */
export async function addHours(hours: TypedHours): Promise<void> {
  await storeHours(hours);
  await show(weeklyHours.queryKey);
}

type DayOff = Omit<DayOffEntry, 'id'>;

const storeDayOff = sendOnce({
  send: ({ start, end, repeat }: DayOff) => addDayOff(start, end, repeat),
  find: async ({ start, end, repeat }) =>
    (await fetchDaysOff()).find(
      (one) =>
        Date.parse(one.start) === Date.parse(start) &&
        Date.parse(one.end) === Date.parse(end) &&
        one.repeat === repeat,
    ),
});

/** The promise waits until the list shows it. */
export async function takeOff(day: DayOff): Promise<void> {
  await storeDayOff(day);
  await show(daysOff.queryKey);
}

/**
 * Its row says so until the list is read again, most often when the expert comes back to it: the next one
 * must not slide under the finger.
 */
export async function removeFrom<Entry extends { id: number }>(
  { queryKey, remove }: EntryList<Entry>,
  id: number,
): Promise<void> {
  await takeAway(() => remove(id), queryKey);
  const marked = (entry: Entry) => (entry.id === id ? { ...entry, isRemoved: true } : entry);
  void changeCached<Entry[]>({ queryKey }, (all) => all?.map(marked), 'ended');
  void readAgain(...affected);
}

export const isRemoved = (entry: object): boolean => 'isRemoved' in entry;
