import { HOUR } from '../../core/dates/dates';
import { timeout } from '../../core/flow/timeout';
import { LOOK_MS } from '../../core/http/arrive';
import { isRefusal } from '../../core/http/errors';
import { crypto } from '../../core/platform/crypto';
import { onSessionEnd } from '../../core/session/endSession';
import { getJoinInfo, type JoinInfo } from './api';

/**
 * For each client the session that was started, or may have been, and that its expert has not joined yet:
 * the sheet may have been closed, its answer lost, or the meeting may not have opened.
 */
const waiting = new Map<string, { uuid: string; since: number }>();
onSessionEnd(() => waiting.clear());

/** Later another session is meant. */
const LASTS = HOUR;

/** The user is in this session: if they have started it, their next start means another one. */
export function joined(uuid: string): void {
  for (const [client, started] of waiting) if (started.uuid === uuid) waiting.delete(client);
}

async function find<Answer>(client: string, from: (info: JoinInfo) => Answer) {
  const last = waiting.get(client);
  if (!last || Date.now() - last.since > LASTS) return undefined;
  try {
    return from(await getJoinInfo(last.uuid));
  } catch (error) {
    // It is over, or still on its way: the next start looks for it again.
    if (!isRefusal(error)) throw error;
    return undefined;
  }
}

/**
 * Starts one session, which somebody has to pay for, however often it is called: until it is `joined`,
 * another start, whichever way, leads into the same one.
 */
export async function startOnce<Answer extends { uuid: string }>(
  client: string,
  start: (uuid: string) => Promise<Answer>,
  /** What the start would have answered. */
  from: (info: JoinInfo) => Answer,
): Promise<Answer> {
  const earlier = await find(client, from);
  if (earlier) return earlier;
  const uuid = crypto.uuid();
  waiting.set(client, { uuid, since: Date.now() });
  try {
    const answer = await start(uuid);
    // The server may have given it a name of its own.
    waiting.set(client, { uuid: answer.uuid, since: Date.now() });
    return answer;
  } catch (error) {
    if (isRefusal(error)) waiting.delete(client);
    const arrived = await timeout(LOOK_MS, find(client, from));
    if (!arrived) throw error;
    return arrived;
  }
}
