import { readableTimeDateString } from '../../core/dates/dates';
import { allRows } from '../../core/http/allRows';
import { isRefusal } from '../../core/http/errors';
import { inTurn } from '../../core/http/inTurn';
import { isSame } from '../../core/http/saveOver';
import { keptDrafts } from '../../core/session/keptDrafts';
import type { SessionState } from '../records';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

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
export function record(held: HeldSession): Promise<void> {
  const client = held.user_id;
  return queue('', async () => {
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
