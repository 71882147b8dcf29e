import { HOUR } from '../../core/dates/dates';
import { timeout } from '../../core/flow/timeout';
import { isAfterSession, isRefusal } from '../../core/http/errors';
import { inTurn } from '../../core/http/inTurn';
import { LOOK_MS } from '../../core/http/takeAway';
import { crypto } from '../../core/platform/crypto';
import { keptDrafts } from '../../core/session/keptDrafts';
import { getSession } from '../sessionApi';
import { getJoinInfo, type JoinInfo } from './api';

/**
 * For each client and way the session that was started last, or may have been: its answer may have got
 * lost, the meeting may not have opened, the call may have broken off.
 */
const started = keptDrafts<{ uuid: string; since: number; isJoined?: true }>('started-sessions');

const queue = inTurn();

/** Later another session is meant. */
const LASTS = HOUR;

/** The user is in this session. Until it is over, another start of theirs leads back into it. */
export async function joined(uuid: string): Promise<void> {
  await started.restore();
  for (const start of started.names()) {
    if (started.of(start)?.uuid === uuid) {
      started.change(start, { uuid, since: Date.now(), isJoined: true });
    }
  }
}

async function find<Answer>(start: string, from: (info: JoinInfo) => Answer) {
  await started.restore();
  const last = started.of(start);
  if (!last || Date.now() - last.since > LASTS) return undefined;
  try {
    const info = await getJoinInfo(last.uuid);
    if (last.isJoined && !(await getSession(info.id, 'video')).active) return undefined;
    return from(info);
  } catch (error) {
    // Whoever has signed in meanwhile has not asked for a session.
    if (!isRefusal(error) || isAfterSession(error)) throw error;
    // It is over, or still on its way: the next start looks for it again.
    return undefined;
  }
}

/**
 * Starts one session, which somebody has to pay for, however often it is called: as long as that one is
 * not over, another start by the same `name` leads into it.
 */
export const startOnce = <Answer extends { uuid: string }>(
  name: string,
  start: (uuid: string) => Promise<Answer>,
  /** What the start would have answered. */
  from: (info: JoinInfo) => Answer,
): Promise<Answer> => queue(name, () => begin(name, start, from));

async function begin<Answer extends { uuid: string }>(
  name: string,
  start: (uuid: string) => Promise<Answer>,
  from: (info: JoinInfo) => Answer,
): Promise<Answer> {
  const earlier = await find(name, from);
  if (earlier) return earlier;
  const remember = (uuid: string) => started.change(name, { uuid, since: Date.now() });
  const uuid = crypto.uuid();
  remember(uuid);
  try {
    const answer = await start(uuid);
    // The server may have given it a name of its own.
    remember(answer.uuid);
    return answer;
  } catch (error) {
    if (isAfterSession(error)) throw error;
    if (isRefusal(error)) started.change(name, null);
    const arrived = await timeout(LOOK_MS, find(name, from));
    if (!arrived) throw error;
    return arrived;
  }
}
