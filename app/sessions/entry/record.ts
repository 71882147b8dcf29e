import { readableTimeDateString } from '../../core/dates/dates';
import { allRows } from '../../core/http/allRows';
import { isRefusal } from '../../core/http/errors';
import { inTurn } from '../../core/http/inTurn';
import { isSame } from '../../core/http/saveOver';
import { keptDrafts } from '../../core/session/keptDrafts';
import type { SessionState } from '../records';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

const SHORTEST = 30;

/** By client, what has been sent and not answered yet. It outlives the app. */
const unanswered = keptDrafts<HeldSession>('recorded-sessions');
const queue = inTurn();

/** Nobody pays for these, so the same may be entered anew. */
const UNPAID: SessionState[] = ['invalid', 'expired', 'cancelled'];

async function isThere({ type, user_id, service_id, duration, datetime }: HeldSession) {
  const filter = { userId: user_id, serviceId: service_id };
  return (await allRows((page) => getSessions(filter, page))).some(
    (row) =>
      row.type === type &&
      row.duration === Number(duration) &&
      Date.parse(row.time ?? '') === datetime &&
      !UNPAID.includes(row.state),
  );
}

/** Its client pays for a session, so each is looked for before it is sent: it may have arrived without an answer. */
export async function record({ type, ...rest }: Partial<HeldSession> & Omit<HeldSession, 'type'>) {
  if (!type) throw new Error('Please select a session type');
  if (Number(rest.duration) < SHORTEST) throw new Error('Duration value too low');
  const held = { type, ...rest };
  const client = held.user_id;
  await queue('', async () => {
    await unanswered.restore();
    const earlier = unanswered.of(client);
    const isCorrected = earlier && !isSame(earlier, held) && (await isThere(earlier));
    unanswered.change(client, held);
    if (isCorrected) {
      const time = readableTimeDateString(earlier.datetime);
      throw new Error(
        `The session of ${time}, ${earlier.duration} minutes, has been added after all. Do you need this one, too?`,
      );
    }
    try {
      if (!(await isThere(held))) await addManualSession(held);
      unanswered.change(client, null);
    } catch (error) {
      if (isRefusal(error)) unanswered.change(client, null);
      throw error;
    }
  });
}
