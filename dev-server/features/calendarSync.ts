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

/** Whose appointments go to which Google account. */
const links = part(() => new Map<number, { email: string; accountId: number }>());

export function calendarSync(api: Api): void {
  api.on('GET /appointment/calendar', ({ me, world }): CalendarStatus => {
    const data = links(world).get(me.id);
    return { auth: Boolean(data), data };
  });

  api.on('GET /appointment/sync/status', ({ me, world }): CalendarSyncStatus => {
    const link = links(world).get(me.id);
    return { status: Boolean(link), email: link?.email };
  });

  api.on(
    'GET /appointment/google/config',
    ({ request }): GoogleCalendarConfig => ({
      client_id: deployment.editions['org.zevanor.partner.app'].googleClientId,
      issuer: new URL('/google', request.url).href,
      scopes: ['openid', 'profile', 'email', 'calendar.events'],
    }),
  );

  // The app passes on whatever Google answered.
  api.on('POST /oauth/google', fields, ({ me, world, body }) => {
    const owner = googleTokens(world).get(String(body.access_token));
    if (!owner) throw refuse(401, 'Google does not know this sign-in');
    links(world).set(me.id, { email: owner.email ?? '', accountId: owner.id });
    return done;
  });

  api.on('DELETE /oauth/google/:accountId', ({ me, world, params }) => {
    if (links(world).get(me.id)?.accountId !== Number(params.accountId)) {
      throw refuse(404, 'This account is not linked');
    }
    links(world).delete(me.id);
    return done;
  });
}
