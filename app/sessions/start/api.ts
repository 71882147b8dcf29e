import { ask, call, post } from '../../core/http/call';
import { path } from '../../core/http/path';
import { flag, instant, maybe, number, type Read, record, text } from '../../core/kinds';

/** What opens a video channel to one person. */
const access = {
  /** The session's, which is the channel's name, too. */
  uuid: text,
  /** The person's number in the channel. */
  uid: number,
  token: text,
};
const channelAccess = record(access);
export type ChannelAccess = Read<typeof channelAccess>;

/** A session as those who join it see it. */
const joinInfo = record({
  ...access,
  id: number,
  start: maybe(instant),
  /** Held in a web meeting at `url`, not in the app. */
  jitsi: flag,
  url: text,
  user: maybe(record({ name: text })),
  provider: maybe(record({ name: text })),
  user_id: number,
  provider_id: number,
  service_id: number,
});
export type JoinInfo = Read<typeof joinInfo>;

const failure = 'Something bugged';

/** An answer without what the screen goes on with is a failure. */
function having<Answer>(answer: Answer | undefined, has: unknown): Answer {
  if (!answer || !has) throw new Error(failure);
  return answer;
}

const started = record({ data: channelAccess });
/** Starts a session in the app. The answer names the uuid that the call goes by. */
export async function startInAppSession(
  uuid: string,
  user_id: number,
  service_id: number,
): Promise<{ data: ChannelAccess }> {
  const answer = started.read(await post('/session/start', { uuid, service_id, user_id }, failure));
  return having(answer, answer?.data.token);
}

const meeting = record({ url: text });
/** Starts a session in a web meeting. */
export async function startWebSession(
  uuid: string,
  user_id: number,
  service_id: number,
): Promise<{ url: string }> {
  const answer = meeting.read(await post('/meet', { uuid, user_id, service_id }, failure));
  return having(answer, answer?.url);
}

export async function getJoinInfo(uuid: string): Promise<JoinInfo> {
  const answer = joinInfo.read(await call(path`/session/uuid/${uuid}`, { failure }));
  return having(answer, answer?.id);
}

const cost = record({ session: record({ price: maybe(number) }) });
/** What the client pays for a video session. */
export const getSessionCost = async (user_id: number, service_id: number) =>
  cost(await ask('/user/session/price', { user_id, service_id, session_type: 'video' }));
