/*
 * Keeps each person's choice of notices, and shows or ends the places where they are signed in.
 * The choices live in a map for each world, where a missing entry means that nobody has chosen
 * yet: GET then answers 404, and POST or PUT fills it. Sign-ins belong to the world itself, and
 * this code only lists them, adds two for show and ends them on request.
 */
import type { NotificationPreference } from '../../app/account/notices/api';
import type { ActiveSession } from '../../app/account/security/api';
import deployment from '../../deployment.json' with { type: 'json' };
import { type Api, done } from '../api.ts';
import { refuse } from '../refusal.ts';
import { filled, flag } from '../shape.ts';
import { DAY, HOUR } from '../times.ts';
import { part, type World } from '../world.ts';

/** Which notices people want. Who has never chosen has no record. */
const preferences = part(
  () =>
    new Map<number, NotificationPreference>([
      [
        1,
        {
          appointment_reminder: true,
          session_summary: false,
          plan_expiry_alert: true,
          new_resources: true,
          promotional_offers: false,
          weekly_progress_report: false,
        },
      ],
    ]),
);
/**
 * Everybody who takes the defaults shares this one object. That works because PUT puts a new
 * record into the map and does not change the old one.
 */
const usual: NotificationPreference = {
  appointment_reminder: true,
  session_summary: true,
  plan_expiry_alert: true,
  new_resources: false,
  promotional_offers: false,
  weekly_progress_report: true,
};

/**
 * The wider type allows a lookup by any application id and makes the reader deal with one that has
 * no edition.
 */
const editions: Record<string, { name: string } | undefined> = deployment.editions;

/** Maya has used the app elsewhere, too. */
const otherPhones = part((world: World) => {
  const maya = world.byId(1);
  const since = (ms: number) => Date.now() - ms;
  world.signIn(maya, 'org.zevanor.therapy', { device: 'Pixel 8', lastActive: since(5 * HOUR) });
  world.signIn(maya, 'org.zevanor.quelmo.app', { lastActive: since(40 * DAY) });
  return {};
});

/** What the account's owner decides about notices and sessions. */
export function settings(api: Api): void {
  api.on('GET /user/notification-preference', ({ me, world }) => {
    const preference = preferences(world).get(me.id);
    if (!preference) throw refuse(404, 'There are no preferences yet');
    return preference;
  });
  // Without preferences the usual ones are set.
  api.on('POST /user/notification-preference', {}, ({ me, world }) => {
    preferences(world).set(me.id, usual);
    return done;
  });
  api.on(
    'PUT /user/notification-preference',
    {
      appointment_reminder: flag,
      session_summary: flag,
      plan_expiry_alert: flag,
      new_resources: flag,
      promotional_offers: flag,
      weekly_progress_report: flag,
    },
    ({ me, world, body }) => {
      preferences(world).set(me.id, body);
      return done;
    },
  );

  api.on('GET /user/active-sessions', ({ me, world, token }): ActiveSession[] => {
    // Has to run before the sessions are read, or the first list would lack the two extra
    // sign-ins.
    otherPhones(world);
    const own = world.whoHas(token);
    // An application without an edition appears under its raw id. The ip is the same constant for
    // every row, and is_current marks the session whose token made this request.
    return world.sessionsOf(me).map(({ id, device, application, lastActive }) => ({
      id,
      device,
      ip: '203.0.113.24',
      app_name: editions[application]?.name ?? application,
      last_active: new Date(lastActive).toISOString(),
      is_current: id === own.id,
    }));
  });
  api.on('POST /user/revoke-session', { session_id: filled }, ({ me, world, body }) => {
    // Looks among the caller's own sessions only, so the id of somebody else's gets the same 404
    // as one that has ended.
    const session = world.sessionsOf(me).find(({ id }) => id === body.session_id);
    if (!session) throw refuse(404, 'This session has ended already');
    world.endSession(session.id);
    return done;
  });
}
