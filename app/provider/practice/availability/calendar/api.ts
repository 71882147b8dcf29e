import { OAUTH_REDIRECT_URI } from '../../../../core/config/editions';
import { call } from '../../../../core/http/call';
import { orNone } from '../../../../core/http/orNone';
import { path } from '../../../../core/http/path';
import { readSoon } from '../../../../core/http/readAgain';
import { takeAway } from '../../../../core/http/takeAway';
import { flag, id, list, maybe, type Read, record, text } from '../../../../core/kinds';
import { oauth } from '../../../../core/platform/web/oauth';
import type { Id } from '../../../../core/store';
import { sendOAuthData } from '../../../../health-sync';

/** The account whose calendar the server fills. */
const linked = record({ email: text, accountId: maybe(id) });
const ofStatus = record({ auth: flag, data: maybe(linked) });
export type CalendarStatus = Read<typeof ofStatus>;

/** How the server wants a Google account linked: by the app, or by a web page of its own. */
const googleConfig = record({ client_id: text, issuer: text, scopes: list(text), url: text });
export type GoogleCalendarConfig = Read<typeof googleConfig>;

const ofSync = record({ status: flag, email: text });
export type CalendarSyncStatus = Read<typeof ofSync>;

const fetchCalendarStatus = () => orNone(ofStatus, call('/appointment/calendar'));

export const calendarStatus = {
  queryKey: ['google_calendar_status'],
  queryFn: fetchCalendarStatus,
};
export const syncStatus = {
  queryKey: ['Synced-Calendars'],
  queryFn: () => orNone(ofSync, call('/appointment/sync/status')),
};

export const linkedAccount = ({ auth, data }: CalendarStatus) => (auth ? data : undefined);

/** The answer alone may have got lost: what is on show is read again in any case. */
async function changeLink(change: () => Promise<unknown>): Promise<void> {
  try {
    await change();
  } finally {
    await readSoon(calendarStatus.queryKey, syncStatus.queryKey);
  }
}

/** The user agrees on Google's page, and the server gets what Google answers. */
export async function connectGoogle(): Promise<void> {
  const { url, client_id, issuer, scopes } = googleConfig(await call('/appointment/google/config'));
  if (url) throw new Error('Web OAuth not supported in mobile app');
  const redirectUri = OAUTH_REDIRECT_URI;
  const result = await oauth.authorize({ clientId: client_id, issuer, scopes, redirectUri });
  await changeLink(() => sendOAuthData(result));
}

export async function disconnectGoogleAccount(accountId?: Id): Promise<void> {
  if (!accountId) throw new Error('No account connected');
  const options = { method: 'DELETE', failure: 'Failed to disconnect' };
  await changeLink(() => takeAway(() => call(path`/oauth/google/${accountId}`, options)));
}
