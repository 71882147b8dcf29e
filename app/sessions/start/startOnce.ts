import { HOUR } from '../../core/dates/dates';
import { timeout } from '../../core/flow/timeout';
import { LOOK_MS } from '../../core/http/arrive';
import { isAfterSession, isRefusal } from '../../core/http/errors';
import { crypto } from '../../core/platform/crypto';
import { keptDrafts } from '../../core/session/keptDrafts';
import { getJoinInfo, type JoinInfo } from './api';

/**
 * For each client the session that was started, or may have been, and that its expert has not joined yet:
 * the sheet or the app may have been closed, its answer lost, or the meeting may not have opened.
 */
const waiting = keptDrafts<{ uuid: string; since: number }>('started-sessions');
const wait = (client: string, uuid: string) => waiting.change(client, { uuid, since: Date.now() });

/** Later another session is meant. */
const LASTS = HOUR;

/** The user is in this session: if they have started it, their next start means another one. */
export async function joined(uuid: string): Promise<void> {
  await waiting.restore();
  for (const client of waiting.names()) {
    if (waiting.of(client)?.uuid === uuid) waiting.change(client, null);
  }
}

async function find<Answer>(client: string, from: (info: JoinInfo) => Answer) {
  await waiting.restore();
  const last = waiting.of(client);
  if (!last || Date.now() - last.since > LASTS) return undefined;
  try {
    return from(await getJoinInfo(last.uuid));
  } catch (error) {
    // Whoever has signed in meanwhile has not asked for a session.
    if (!isRefusal(error) || isAfterSession(error)) throw error;
    // It is over, or still on its way: the next start looks for it again.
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
  wait(client, uuid);
  try {
    const answer = await start(uuid);
    // The server may have given it a name of its own.
    wait(client, answer.uuid);
    return answer;
  } catch (error) {
    if (isAfterSession(error)) throw error;
    if (isRefusal(error)) waiting.change(client, null);
    const arrived = await timeout(LOOK_MS, find(client, from));
    if (!arrived) throw error;
    return arrived;
  }
}
