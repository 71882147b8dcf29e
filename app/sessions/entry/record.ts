import { lookIfAllowed } from '../../core/http/look';
import type { SessionRow, SessionState } from '../records';
import { getSessions } from '../sessionApi';
import { addManualSession, type HeldSession } from '../sessionService';

/** Nobody pays for these, so the same may be entered anew. */
const UNPAID: SessionState[] = ['invalid', 'expired', 'cancelled'];

/** Looks from the newest on, as far as it can be. */
async function isRecorded(held: HeldSession): Promise<boolean> {
  const { type, user_id, service_id, duration, datetime } = held;
  const timeOf = (row?: SessionRow) => Date.parse(row?.time ?? '');
  const isMeant = (row: SessionRow) =>
    row.type === type &&
    row.duration === Number(duration) &&
    timeOf(row) === datetime &&
    !UNPAID.includes(row.state);
  for (let page = 0; ; page += 1) {
    const { rows, isLast } = await getSessions({ userId: user_id, serviceId: service_id }, page);
    if (rows.some(isMeant)) return true;
    if (isLast || timeOf(rows.at(-1)) < datetime) return false;
  }
}

/**
 * Its client pays for a session, so each is looked for before it is sent: it may have arrived without an
 * answer, also before the app was closed.
 */
export async function record(held: HeldSession): Promise<void> {
  if (!(await lookIfAllowed(isRecorded(held)))) await addManualSession(held);
}
