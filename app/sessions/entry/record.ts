import { readableTimeDateString } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { mayHaveArrived } from '../../core/http/errors';
import { onSessionEnd } from '../../core/session/endSession';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

const SHORTEST = 30;

/** The answer to the last one got lost, and nobody could look whether it had arrived. */
let doubtful: HeldSession | undefined;
onSessionEnd(() => {
  doubtful = undefined;
});

/** Records a session once, also when the answer gets lost and the expert tries again. */
export async function record({ type, ...rest }: Partial<HeldSession> & Omit<HeldSession, 'type'>) {
  if (!type) throw new Error('Please select a session type');
  if (Number(rest.duration) < SHORTEST) throw new Error('Duration value too low');
  const held = { type, ...rest };
  if (doubtful?.user_id === held.user_id) {
    const earlier = doubtful;
    const isThere = await isRecorded(earlier);
    doubtful = undefined;
    if (isThere && isSame(earlier, held)) return;
    // Who has corrected something would have the client pay for both. Who wants both presses once more.
    if (isThere) {
      const time = readableTimeDateString(earlier.datetime);
      throw new Error(
        `The session of ${time}, ${earlier.duration} minutes, has been added after all. Do you need this one, too?`,
      );
    }
  }
  try {
    await arrive(
      () => addManualSession(held),
      () => isRecorded(held),
    );
  } catch (error) {
    if (mayHaveArrived(error)) doubtful = held;
    throw error;
  }
}

const isSame = (one: HeldSession, other: HeldSession) =>
  one.service_id === other.service_id &&
  one.type === other.type &&
  one.duration === other.duration &&
  one.datetime === other.datetime;

async function isRecorded({ type, user_id, service_id, duration, datetime }: HeldSession) {
  const filter = { userId: user_id, serviceId: service_id };
  const isAmong = async (state?: 'pending') =>
    (await getSessions({ ...filter, state }, 0)).rows.some(
      (row) =>
        row.type === type &&
        row.duration === Number(duration) &&
        Date.parse(row.time ?? '') === datetime,
    );
  // The client may have answered already.
  return (await isAmong('pending')) || (await isAmong());
}
