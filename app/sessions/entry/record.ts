import { readableTimeDateString } from '../../core/dates/dates';
import { allRows } from '../../core/http/allRows';
import { once } from '../../core/http/once';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

const SHORTEST = 30;

const add = once({
  send: addManualSession,
  async alike({ type, user_id, service_id, duration, datetime }: HeldSession) {
    // In any state: the client may have answered already.
    const filter = { userId: user_id, serviceId: service_id };
    return (await allRows((page) => getSessions(filter, page)))
      .filter(
        (row) =>
          row.type === type &&
          row.duration === Number(duration) &&
          Date.parse(row.time ?? '') === datetime,
      )
      .map(({ id }) => id);
  },
  about: ({ user_id }) => String(user_id),
  // Who has corrected something would have the client pay for both.
  changed: ({ datetime, duration }) =>
    `The session of ${readableTimeDateString(datetime)}, ${duration} minutes, has been added after all. Do you need this one, too?`,
});

/** Records a session once, also when the answer gets lost and the expert tries again. */
export async function record({ type, ...rest }: Partial<HeldSession> & Omit<HeldSession, 'type'>) {
  if (!type) throw new Error('Please select a session type');
  if (Number(rest.duration) < SHORTEST) throw new Error('Duration value too low');
  await add({ type, ...rest });
}
