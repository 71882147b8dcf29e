import { arrive } from '../../core/http/arrive';
import { mayHaveArrived } from '../../core/http/errors';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

const SHORTEST = 30;

/** The answer to the last one got lost, and nobody could look whether it had arrived. */
let isDoubtful = false;

/** Records a session once, also when the answer gets lost and the expert tries again. */
export async function record({ type, ...rest }: Partial<HeldSession> & Omit<HeldSession, 'type'>) {
  if (!type) throw new Error('Please select a session type');
  if (Number(rest.duration) < SHORTEST) throw new Error('Duration value too low');
  const held = { type, ...rest };
  if (!isDoubtful || !(await isRecorded(held))) {
    try {
      await arrive(
        () => addManualSession(held),
        () => isRecorded(held),
      );
    } catch (error) {
      isDoubtful = mayHaveArrived(error);
      throw error;
    }
  }
  isDoubtful = false;
}

async function isRecorded({ type, user_id, service_id, duration, datetime }: HeldSession) {
  const filter = { userId: user_id, serviceId: service_id, state: 'pending' } as const;
  const { rows } = await getSessions(filter, 0);
  return rows.some(
    (row) =>
      row.type === type &&
      row.duration === Number(duration) &&
      Date.parse(row.time ?? '') === datetime,
  );
}
