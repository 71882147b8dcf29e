import { OAUTH_REDIRECT_URI } from '../../../../core/config/editions';
import { arrive } from '../../../../core/http/arrive';
import { call } from '../../../../core/http/call';
import { path } from '../../../../core/http/path';
import { queryClient } from '../../../../core/http/queryClient';
import { oauth } from '../../../../core/platform/oauth';
import { sendOAuthData } from '../../../../health-sync';

export interface CalendarStatus {
  auth: boolean;
  data?: { email: string; accountId?: number | string | null } | null;
}

/** How the server wants a Google account linked: by the app, or by a web page of its own. */
export type GoogleCalendarConfig =
  { client_id: string; issuer: string; scopes: string[] } | { url: string };

export interface CalendarSyncStatus {
  status: boolean;
  email?: string | null;
}

const fetchCalendarStatus = () => call<CalendarStatus>('/appointment/calendar');
const fetchGoogleConfig = () => call<GoogleCalendarConfig>('/appointment/google/config');

export const calendarStatus = {
  queryKey: ['google_calendar_status'],
  queryFn: fetchCalendarStatus,
};
export const syncStatus = {
  queryKey: ['Synced-Calendars'],
  queryFn: () => call<CalendarSyncStatus>('/appointment/sync/status'),
};

export const linkedAccount = (status: CalendarStatus | null) =>
  (status?.auth && status.data) || undefined;
const isLinked = async () => Boolean(linkedAccount(await fetchCalendarStatus()));

const readAgain = () =>
  Promise.all(
    [calendarStatus, syncStatus].map(({ queryKey }) => queryClient.invalidateQueries({ queryKey })),
  );

/** The user agrees on Google's page, and the server gets what Google answers. */
export async function connectGoogle(): Promise<void> {
  const config = await fetchGoogleConfig();
  if (!config) throw new Error('Something went wrong');
  if ('url' in config) throw new Error('Web OAuth not supported in mobile app');
  const { client_id: clientId, issuer, scopes } = config;
  const redirectUri = OAUTH_REDIRECT_URI;
  const result = await oauth.authorize({ clientId, issuer, scopes, redirectUri });
  await arrive(() => sendOAuthData(result), isLinked);
  await readAgain();
}

export async function disconnectGoogleAccount(accountId?: number | string | null): Promise<void> {
  if (!accountId) throw new Error('No account connected');
  const options = { method: 'DELETE', failure: 'Failed to disconnect' };
  await arrive(
    () => call(path`/oauth/google/${accountId}`, options),
    async () => (await fetchCalendarStatus())?.auth === false,
  );
  await readAgain();
}
