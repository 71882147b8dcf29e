import { api } from '../core/config/servers';
import { call, readJson } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { FetchError } from '../core/http/errors';
import type { Read } from '../core/kinds';
import { plans } from '../core/session/api';
import type { ActiveService } from '../core/store';

/**
 * For what is asked of invite codes: a refusal carries the server's whole answer, whose `errorCode`
 * may say what is wrong with the code.
 */
export async function askOfCode<Answer extends object>(
  path: string,
  { body, failure = '' }: { body?: object; failure?: string } = {},
): Promise<Partial<Answer>> {
  const response = await makeRequest(api + path, body ? 'POST' : 'GET', body);
  type Reply = Partial<Answer> & { message?: string; status?: unknown };
  const answer = (await readJson(response, !body)) as Reply | null;
  if (!response.ok || answer?.status === false) {
    const message = answer?.message || failure;
    throw new FetchError({ body: answer, message, statusCode: response.status });
  }
  return answer ?? {};
}

/** Joins the corporate plan of an invite code. */
export const subscribePlan = (coupon: string) =>
  askOfCode<{ activeServices: ActiveService[] }>('/user/corporate/order', { body: { coupon } });

/** What the account has bought, without the rest of the start's answer. */
export async function getSubscriptions(): Promise<Read<typeof plans> | undefined> {
  const answer = await call('/user/active-sub', { failure: 'Failed to fetch subscriptions' });
  // Without its plans it says nothing, and taken for none it would empty the homes.
  return Array.isArray((answer as { sub?: unknown } | null)?.sub) ? plans(answer) : undefined;
}
