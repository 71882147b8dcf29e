import { arrive } from '../../../core/http/arrive';
import { changeCached } from '../../../core/http/changeCached';
import { mayHaveArrived } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { within } from '../../../core/platform/within';
import {
  appointmentKeys,
  deleteDayoff,
  deleteSlot,
  fetchDaysOff,
  fetchTimeslots,
} from '../../../sessions';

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

/**
 * The expert's profile shows the hours as well, and experts book for their clients, too. On a bad
 * connection nobody waits for it: the change is made.
 */
const readAgain = (queryKey: string[]) =>
  within(
    4000,
    Promise.all(
      [queryKey, ['FullProviderProfile'], appointmentKeys.allSlots()].map((stale) =>
        queryClient.invalidateQueries({ queryKey: stale }),
      ),
    ),
  );

// When an answer gets lost, the list tells whether the change has arrived: nothing is entered twice,
// and what is gone is no failure.

/**
 * Adds what one form holds. The promise waits until the list shows it. While the connection is broken
 * nobody can look, so the next try looks first.
 */
export function adderTo<Entry extends { id: number }>({ queryKey, queryFn }: EntryList<Entry>) {
  let doubtful: { wish: string; known: Entry[] } | undefined;

  return async <Values extends unknown[]>(
    count: number,
    add: (...values: Values) => Promise<unknown>,
    ...values: Values
  ): Promise<void> => {
    const wish = JSON.stringify(values);
    const earlier = doubtful?.wish === wish ? doubtful : undefined;
    // Only a list that holds what was added last: that must not pass for this one.
    const known =
      earlier?.known ??
      (await queryClient
        .fetchQuery({ queryKey, queryFn, staleTime: Number.POSITIVE_INFINITY })
        .catch(() => undefined));
    const isThere = async () => {
      if (!known) return false;
      const ids = known.map(({ id }) => id);
      return (await queryFn()).filter(({ id }) => !ids.includes(id)).length >= count;
    };
    if (!earlier || !(await isThere())) {
      try {
        await arrive(() => add(...values), isThere);
      } catch (error) {
        doubtful = known && mayHaveArrived(error) ? { wish, known } : undefined;
        throw error;
      }
    }
    doubtful = undefined;
    await readAgain(queryKey);
  };
}

/** It leaves the list at once, and the promise waits until that has been read again. */
export async function removeFrom<Entry extends { id: number }>(
  { queryKey, queryFn, remove }: EntryList<Entry>,
  id: number,
): Promise<void> {
  await arrive(
    () => remove(id),
    async () => !(await queryFn()).some((entry) => entry.id === id),
  );
  void changeCached<Entry[]>({ queryKey }, (all) => all?.filter((entry) => entry.id !== id));
  await readAgain(queryKey);
}
