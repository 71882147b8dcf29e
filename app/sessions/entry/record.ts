import { arrive } from '../../core/http/arrive';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

const SHORTEST = 30;

/** Records a session once, also when the answer gets lost and the expert tries again. */
export async function record({ type, ...held }: Partial<HeldSession> & Omit<HeldSession, 'type'>) {
  if (!type) throw new Error('Please select a session type');
  if (Number(held.duration) < SHORTEST) throw new Error('Duration value too low');
  const { user_id: userId, service_id: serviceId, duration, datetime } = held;
  await arrive(
    () => addManualSession({ type, ...held }),
    async () => {
      const { rows } = await getSessions({ userId, serviceId, state: 'pending' }, 0);
      return rows.some(
        (row) =>
          row.type === type &&
          row.duration === Number(duration) &&
          Date.parse(row.time ?? '') === datetime,
      );
    },
  );
}
