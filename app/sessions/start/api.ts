import { call, post } from '../../core/http/call';
import { path } from '../../core/http/path';

/** What opens a video channel to one person. */
export interface ChannelAccess {
  /** The session's, which is the channel's name, too. */
  uuid: string;
  /** The person's number in the channel. */
  uid: number;
  token: string;
}

/** A session as those who join it see it. */
export interface JoinInfo extends ChannelAccess {
  id: number;
  start?: string | number | null;
  /** Held in a web meeting at `url`, not in the app. */
  jitsi?: boolean | null;
  url?: string | null;
  user?: { name: string } | null;
  provider?: { name: string } | null;
  user_id: number;
  provider_id: number;
  service_id: number;
}

const failure = 'Something bugged';

/** An answer without what the screen goes on with is a failure. */
async function whole<Answer>(asked: Promise<Answer | null>, has: (answer: Answer) => unknown) {
  const answer = await asked;
  if (!answer || !has(answer)) throw new Error(failure);
  return answer;
}

/** Starts a session in the app. The answer names the uuid that the call goes by. */
export const startInAppSession = (uuid: string, user_id: number, service_id: number) =>
  whole(
    post<{ data: ChannelAccess }>('/session/start', { uuid, service_id, user_id }, failure),
    ({ data }) => data,
  );

/** Starts a session in a web meeting. */
export const startWebSession = (uuid: string, user_id: number, service_id: number) =>
  whole(post<{ url: string }>('/meet', { uuid, user_id, service_id }, failure), ({ url }) => url);

export const getJoinInfo = async (uuid: string) =>
  whole(call<JoinInfo>(path`/session/uuid/${uuid}`, { failure }), ({ id }) => id);

/** What the client pays for a video session. */
export const getSessionCost = (user_id: number, service_id: number) =>
  post<{ session?: { price?: number | null } | null }>('/user/session/price', {
    user_id,
    service_id,
    session_type: 'video',
  });
