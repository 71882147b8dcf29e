import { HOUR } from '../../core/dates/dates';
import { timeout } from '../../core/flow/timeout';
import {
  ConnectivityError,
  inTime,
  isAfterSession,
  isRefusal,
  ServerError,
} from '../../core/http/errors';
import { inTurn } from '../../core/http/inTurn';
import { LOOK_MS } from '../../core/http/takeAway';
import { crypto } from '../../core/platform/crypto';
import { keptDrafts } from '../../core/session/keptDrafts';
import { getSession } from '../sessionApi';
import { getJoinInfo, type JoinInfo } from './api';

interface Start {
  uuid: string;
  since: number;
  isJoined?: true;
}
/**
 * For each client and way the session that was started last, or may have been: its answer may have got
 * lost, the meeting may not have opened, the call may have broken off.
 */
const started = keptDrafts<Start>('started-sessions');

const queue = inTurn();

/** On a dead connection the expert can try again after this: a client is waiting. */
const START_MS = 15_000;

/** Later another session is meant. One that has begun may run over, and break off then. */
const isOld = ({ since, isJoined }: Start) => Date.now() - since > (isJoined ? 2 : 1) * HOUR;

/** No answer. An error of the server itself is one: there is no session to lead into. */
const isUnheard = (error: unknown) =>
  error instanceof ConnectivityError || (error instanceof ServerError && error.statusCode > 500);

/** The user is in this session. Until it is over, another start of theirs leads back into it. */
export async function joined(uuid: string): Promise<void> {
  await started.restore();
  for (const start of started.names()) {
    if (started.of(start)?.uuid === uuid) {
      started.change(start, { uuid, since: Date.now(), isJoined: true });
    }
  }
}

/** Nothing when it is over, still on its way, or cannot be entered: only a new one reaches the client then. */
async function find<Answer>(start: string, from: (info: JoinInfo) => Answer | undefined) {
  await started.restore();
  const last = started.of(start);
  if (!last || isOld(last)) return undefined;
  try {
    const info = await getJoinInfo(last.uuid);
    if (last.isJoined) {
      const { active, state } = await getSession(info.id, 'video');
      // The expert was there alone, and the client is still expected.
      if (!active && state !== 'created') return undefined;
    }
    return from(info);
  } catch (error) {
    // The next user of the phone has not asked for a session.
    if (isUnheard(error) || isAfterSession(error)) throw error;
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
  /** What the start would have answered; nothing where that leads nowhere. */
  from: (info: JoinInfo) => Answer | undefined,
): Promise<Answer> => queue(name, () => begin(name, start, from));

async function begin<Answer extends { uuid: string }>(
  name: string,
  start: (uuid: string) => Promise<Answer>,
  from: (info: JoinInfo) => Answer | undefined,
): Promise<Answer> {
  const earlier = await inTime(find(name, from), LOOK_MS);
  if (earlier) return earlier;
  const remember = (uuid: string) => started.change(name, { uuid, since: Date.now() });
  const uuid = crypto.uuid();
  remember(uuid);
  try {
    const sent = start(uuid).then((answer) => {
      // The server may have given it a name of its own.
      if (started.of(name)?.uuid === uuid) remember(answer.uuid);
      return answer;
    });
    return await inTime(sent, START_MS);
  } catch (error) {
    if (isAfterSession(error)) throw error;
    if (isRefusal(error)) started.change(name, null);
    const arrived = await timeout(LOOK_MS, find(name, from));
    if (!arrived) throw error;
    return arrived;
  }
}
