import { queryOptions } from '@tanstack/react-query';
import { call, post } from '../../core/http/call';
import { isMissing } from '../../core/http/errors';
import type { Newest } from '../../core/http/saveOver';

/** Which notices the user gets, by e-mail and push. */
export interface NotificationPreference {
  appointment_reminder: boolean;
  session_summary: boolean;
  plan_expiry_alert: boolean;
  new_resources: boolean;
  promotional_offers: boolean;
  weekly_progress_report: boolean;
}

const path = '/user/notification-preference';

export const noticesKey = ['notification-preference'];

/** Nothing while the server keeps no record for the account, to which the usual notices go then. */
export async function getNotificationPreference(): Promise<Partial<NotificationPreference> | null> {
  try {
    return await call<Partial<NotificationPreference>>(path, {
      failure: 'Failed to get notification preferences',
    });
  } catch (error) {
    if (isMissing(error)) return null;
    throw error;
  }
}

export const noticesQuery = queryOptions({
  queryKey: noticesKey,
  queryFn: getNotificationPreference,
});

/** Without any preference the server sets the usual ones. */
export const createNotificationPreference = (preference: Partial<NotificationPreference>) =>
  post<unknown>(path, preference, 'Failed to create notification preferences');

export const updateNotificationPreference = (preference: Newest<NotificationPreference>) =>
  call<unknown>(path, {
    method: 'PUT',
    body: preference,
    failure: 'Failed to update notification preferences',
  });
