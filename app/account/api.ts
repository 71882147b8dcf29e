import { api } from '../core/config/servers';
import { call, post, readJson } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { FetchError } from '../core/http/errors';
import type { SubscriptionInfo } from '../core/session/bootstrap';
import type { ActiveService } from '../core/store';

/** Without any preference the server sets the usual ones. */
export const createNotificationPreference = (preference: object) =>
  post<unknown>(
    '/user/notification-preference',
    preference,
    'Failed to create notification preferences',
  );

/** Joins the corporate plan of an invite code. */
export async function subscribePlan(coupon: string): Promise<{ activeServices?: ActiveService[] }> {
  const response = await makeRequest(`${api}/user/corporate/order`, 'POST', { coupon });
  const body = (await readJson(response)) as {
    message?: string;
    activeServices?: ActiveService[];
  } | null;
  if (!response.ok) {
    throw new FetchError({ body, message: body?.message ?? '', statusCode: response.status });
  }
  return body ?? {};
}

/** What the account has bought, without the rest of the start's answer. */
export const getSubscriptions = () =>
  call<Partial<Pick<SubscriptionInfo, 'sub' | 'tiles' | 'services'>> | null>('/user/active-sub', {
    failure: 'Failed to fetch subscriptions',
  });
