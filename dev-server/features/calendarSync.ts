/*
 * Keeps track of which Google account each person has linked, and serves the routes that show,
 * create and remove that link. The links sit in one map per world, keyed by the id of the person
 * here. A link is made from an access token, which must already be known to googleTokens, the
 * store shared with signOn.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  CalendarStatus,
  CalendarSyncStatus,
  GoogleCalendarConfig,
} from '../../app/provider/practice/availability/calendar/api';
import deployment from '../../deployment.json' with { type: 'json' };
import { type Api, done } from '../api.ts';
import { refuse } from '../refusal.ts';
import { fields } from '../shape.ts';
import { part } from '../world.ts';
import { googleTokens } from './signOn.ts';

/**
 * accountId is the id of whoever owns the token, which need not be the person who made the link.
 */
interface GoogleLink {
  email: string;
  accountId: number;
  token: string;
  scope: string;
}
/** What the server may do at Google, by person: fill an expert's calendar, read a client's steps. */
export const links = part((world) => {
  // Two people start out linked, if the world has them. Their tokens are entered in googleTokens
  // as well, so that they lead to an owner just like tokens from a sign-in.
  const all = new Map<number, GoogleLink>();
  for (const name of ['maya@example.com', 'tomas@corp.example']) {
    const person = world.person(name);
    if (!person) continue;
    const token = `google-fit-${person.id}`;
    googleTokens(world).set(token, person);
    const scope = 'openid profile email fitness.activity.read';
    all.set(person.id, { email: name, accountId: person.id, token, scope });
  }
  return all;
});

export function calendarSync(api: Api): void {
  api.on('GET /appointment/calendar', ({ me, world }): Sent<CalendarStatus> => {
    // Without a link data is undefined and auth is false.
    const data = links(world).get(me.id);
    return { auth: Boolean(data), data };
  });

  api.on('GET /appointment/sync/status', ({ me, world }): Sent<CalendarSyncStatus> => {
    const link = links(world).get(me.id);
    return { status: Boolean(link), email: link?.email };
  });

  // The issuer is the path /google on the host of this request, so the app is sent to this server
  // for the sign-in.
  api.on(
    'GET /appointment/google/config',
    ({ request }): Sent<GoogleCalendarConfig> => ({
      client_id: deployment.editions['org.zevanor.partner.app'].googleClientId,
      issuer: new URL('/google', request.url).href,
      scopes: ['openid', 'profile', 'email', 'calendar.events'],
    }),
  );

  // The app passes on whatever Google answered.
  api.on('POST /oauth/google', fields, ({ me, world, body }) => {
    // The app sends both spellings. Signing in reads the other one.
    const token = String(body.accessToken);
    // The token alone tells whose account is being linked. A missing one becomes the text
    // "undefined", which finds no owner and ends in the 401.
    const owner = googleTokens(world).get(token);
    if (!owner) throw refuse(401, 'Google does not know this sign-in');
    const { id: accountId, email = '' } = owner;
    // Keyed by the person signed in here, so linking again replaces the former link.
    links(world).set(me.id, { email, accountId, token, scope: String(body.scope) });
    return done;
  });

  api.on('DELETE /oauth/google/:accountId', ({ me, world, params }) => {
    // Somebody without a link gets the 404 too, since undefined never equals a number. An id that
    // is no number becomes NaN, which equals nothing.
    if (links(world).get(me.id)?.accountId !== Number(params.accountId)) {
      throw refuse(404, 'This account is not linked');
    }
    links(world).delete(me.id);
    return done;
  });
}
