import { queryOptions } from '@tanstack/react-query';
import { call, post } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import type { Newest } from '../../core/http/saveOver';
import { flag, maybe, record } from '../../core/kinds';

/** Which notices the user gets, by e-mail and push. */
export interface NotificationPreference {
  appointment_reminder: boolean;
  session_summary: boolean;
  plan_expiry_alert: boolean;
  new_resources: boolean;
  promotional_offers: boolean;
  weekly_progress_report: boolean;
}
const chosen = maybe(flag);
const preference = record({
  appointment_reminder: chosen,
  session_summary: chosen,
  plan_expiry_alert: chosen,
  new_resources: chosen,
  promotional_offers: chosen,
  weekly_progress_report: chosen,
});

const path = '/user/notification-preference';

export const noticesKey = ['notification-preference'];

/** Empty while the server keeps no record for the account, to which the usual notices go then. */
export const getNotificationPreference = (): Promise<Partial<NotificationPreference>> =>
  orNone(preference, call(path, { failure: 'Failed to get notification preferences' }), noticesKey);

export const noticesQuery = queryOptions({
  queryKey: noticesKey,
  queryFn: getNotificationPreference,
});

/** Without any preference the server sets the usual ones. */
export const createNotificationPreference = (preference: Partial<NotificationPreference>) =>
  post(path, preference, 'Failed to create notification preferences');

export const updateNotificationPreference = (preference: Newest<NotificationPreference>) =>
  call(path, {
    method: 'PUT',
    body: preference,
    failure: 'Failed to update notification preferences',
  });
