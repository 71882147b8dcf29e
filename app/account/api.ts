import { api } from '../core/config/servers';
import { post, readJson } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { FetchError } from '../core/http/errors';

/** Without any preference the server sets the usual ones. */
export const createNotificationPreference = (preference: object) =>
  post<unknown>(
    '/user/notification-preference',
    preference,
    'Failed to create notification preferences',
  );

/** Joins the corporate plan of an invite code. */
export async function subscribePlan(coupon: string): Promise<{ activeServices?: unknown[] }> {
  const response = await makeRequest(`${api}/user/corporate/order`, 'POST', { coupon });
  const body = (await readJson(response)) as {
    message?: string;
    activeServices?: unknown[];
  } | null;
  if (!response.ok) {
    throw new FetchError({ body, message: body?.message ?? '', statusCode: response.status });
  }
  return body ?? {};
}
