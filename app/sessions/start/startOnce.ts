import { HOUR } from '../../core/dates/dates';
import { isRefusal } from '../../core/http/errors';
import { crypto } from '../../core/platform/crypto';
import { onSessionEnd } from '../../core/session/endSession';
import { getJoinInfo, type JoinInfo } from './api';

/**
 * For each client the start whose answer got lost, until somebody could look. Meanwhile the expert may
 * try the other way, or close the sheet and open it again.
 */
const doubtful = new Map<string, { uuid: string; since: number }>();
onSessionEnd(() => doubtful.clear());

/** Later another session is meant. */
const LASTS = HOUR;

/**
 * Starts one session, which somebody has to pay for, however often it is called: a start that has
 * answered is not repeated, and after one whose answer got lost the server is asked whether it arrived.
 */
export function startOnce<Answer>(
  client: string,
  start: (uuid: string) => Promise<Answer>,
  /** What the start would have answered. */
  from: (info: JoinInfo) => Answer,
): () => Promise<Answer> {
  let started: Answer | undefined;

  async function arrived(): Promise<Answer | undefined> {
    const last = doubtful.get(client);
    if (!last || Date.now() - last.since > LASTS) return undefined;
    try {
      const answer = from(await getJoinInfo(last.uuid));
      doubtful.delete(client);
      return answer;
    } catch (error) {
      if (!isRefusal(error)) throw error;
      doubtful.delete(client);
      return undefined;
    }
  }

  async function startAnew(): Promise<Answer> {
    const uuid = crypto.uuid();
    try {
      return await start(uuid);
    } catch (error) {
      if (isRefusal(error)) throw error;
      doubtful.set(client, { uuid, since: Date.now() });
      const answer = await arrived().catch(() => undefined);
      if (!answer) throw error;
      return answer;
    }
  }

  return async () => {
    started ??= (await arrived()) ?? (await startAnew());
    return started;
  };
}
