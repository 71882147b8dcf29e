import { ServerError } from '../../core/http/errors';
import { crypto } from '../../core/platform/crypto';
import { getJoinInfo, type JoinInfo } from './api';

const isRefusal = (error: unknown) => error instanceof ServerError && error.statusCode < 500;

/**
 * Starts one session, which somebody has to pay for, however often it is called: a start that has
 * answered is not repeated, and after one whose answer got lost the server is asked whether it arrived.
 */
export function startOnce<Answer>(
  start: (uuid: string) => Promise<Answer>,
  /** What the start would have answered. */
  from: (info: JoinInfo) => Answer,
): () => Promise<Answer> {
  let started: Answer | undefined;
  let doubtful: string | undefined;

  async function arrived(): Promise<Answer | undefined> {
    if (!doubtful) return undefined;
    try {
      return from(await getJoinInfo(doubtful));
    } catch (error) {
      if (!isRefusal(error)) throw error;
      doubtful = undefined;
      return undefined;
    }
  }

  async function startAnew(): Promise<Answer> {
    const uuid = crypto.uuid();
    try {
      return await start(uuid);
    } catch (error) {
      if (isRefusal(error)) throw error;
      doubtful = uuid;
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
