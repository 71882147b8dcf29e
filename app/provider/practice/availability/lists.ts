import { readableTimeDateString } from '../../../core/dates/dates';
import { takeAway } from '../../../core/http/arrive';
import { changeCached } from '../../../core/http/changeCached';
import { once } from '../../../core/http/once';
import { readSoon } from '../../../core/http/readAgain';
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
const show = (queryKey: string[]) => readSoon(queryKey, ownProfileKey, appointmentKeys.allSlots());

const storeHours = once({
  send: ({ startTime, endTime, days, timezone }: TypedHours) =>
    createTimeslots(startTime, endTime, days, timezone),
  async alike(hours) {
    const slots = await fetchTimeslots();
    const ids = hours.days.map((day) =>
      slotsOn(day, hours, slots)
        .map(({ id }) => id)
        .sort((a, b) => a - b),
    );
    // All days are entered together, so each has one for every time.
    const [first = []] = ids;
    return first
      .map((_, time) => ids.map((day) => day[time] ?? ''))
      .filter((day) => !day.includes(''))
      .map(String);
  },
  about: () => 'hours',
  changed: ({ startTime, endTime }) =>
    `Your hours from ${startTime.slice(0, 5)} to ${endTime.slice(0, 5)} have been added after all. Do you need these, too?`,
});

/** Opens hours. The promise waits until the list shows them. */
export async function addHours(hours: TypedHours): Promise<void> {
  await storeHours(hours);
  await show(weeklyHours.queryKey);
}

type DayOff = Omit<DayOffEntry, 'id'>;

const storeDayOff = once({
  send: ({ start, end, repeat }: DayOff) => addDayOff(start, end, repeat),
  alike: async ({ start, end, repeat }) =>
    (await fetchDaysOff())
      .filter(
        (one) =>
          Date.parse(one.start) === Date.parse(start) &&
          Date.parse(one.end) === Date.parse(end) &&
          one.repeat === repeat,
      )
      .map(({ id }) => id),
  about: () => 'day off',
  changed: ({ start }) =>
    `Your time off from ${readableTimeDateString(start)} has been added after all. Do you need this one, too?`,
});

/** The promise waits until the list shows it. */
export async function takeOff(day: DayOff): Promise<void> {
  await storeDayOff(day);
  await show(daysOff.queryKey);
}

/** It leaves the list at once, and the promise waits until that has been read again. */
export async function removeFrom<Entry extends { id: number }>(
  { queryKey, remove }: EntryList<Entry>,
  id: number,
): Promise<void> {
  await takeAway(() => remove(id));
  void changeCached<Entry[]>({ queryKey }, (all) => all?.filter((entry) => entry.id !== id));
  await show(queryKey);
}
