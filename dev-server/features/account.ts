/*
 * Answers what the app asks about an account and about itself. The main request, POST /user/sub,
 * checks the app, keeps its push token and gathers in one answer the user, the orders with what is
 * left of them, the tiles, the settings and all that waits for a reply. The other routes take a
 * push token, a reported event and the question about the version. Tokens and events are kept in
 * one part of the world, which the handlers reach through reports.
 */
import type { Sent } from '../../app/core/kinds';
import type { SubscriptionInfo } from '../../app/core/session/api';
import type { get_app_version } from '../../app/core/shell/appUpdate';
import type { PlanOrder } from '../../app/core/store';
import { type AnswerTo, type Api, done } from '../api.ts';
import { isOver, left } from '../care/order.ts';
import { ordersOf } from '../care/orders.ts';
import { services } from '../care/services.ts';
import type { Person } from '../people.ts';
import { fields, filled, nullable, oneOf, text } from '../shape.ts';
import { part, type World } from '../world.ts';
import { checkApp, userRecord } from './auth.ts';
import { pendingRequests } from './clientRequests.ts';
import { pendingOrdersOf } from './employers.ts';
import { tilesOf } from './homes.ts';
import { questionsFor } from './sessions.ts';

/** Push tokens by person, and the failures that the app reported. */
const reports = part(() => ({
  pushTokens: new Map<number, Set<string>>(),
  events: [] as { event: string; data: object }[],
}));

/** What a client has bought, and what the homes offer for it. */
export const subscriptionsOf = (world: World, person: Person, request: Request) => ({
  sub: ordersOf(world, person.id).map(
    ({ order, plans }): PlanOrder => ({
      id: order.id,
      active: order.active && !isOver(order),
      services: plans.map(({ service_id, chat, video }) => ({
        service_id,
        sessions_remaining: left(video),
        chats_remaining: left(chat),
      })),
    }),
  ),
  tiles: tilesOf(world, person, request),
  services,
});

export function account(api: Api): void {
  api.on(
    'POST /user/sub',
    { token: nullable(text), appVersion: text },
    ({ me, world, body, application, request }): Sent<SubscriptionInfo> => {
      // Comes before the token is kept, so a refusal here leaves nothing behind.
      checkApp(me, application);
      // The token may be null, and then none is added. A set keeps the same token once, however
      // often the app sends it.
      if (body.token) pushTokensOf(me.id).add(body.token);
      return {
        user: userRecord(me),
        ...subscriptionsOf(world, me, request),
        appConfig: {
          pathwayEnabled: true,
          trackers: ['water', 'blood_pressure', 'diabetes', 'weight', 'sleep', 'diet', 'challenge'],
          buyPlanEnabled: true,
          referEarnEnabled: true,
        },
        pendingCorporateOrders: pendingOrdersOf(world, me),
        screenshotsEnabled: true,
        pendingClientRequests: pendingRequests(world, me),
        ...questionsFor(world, me),
      };

      // Stands below the return, which works because function declarations are hoisted. A new set
      // goes into the map at once; otherwise the token added by the caller would be lost.
      function pushTokensOf(id: number): Set<string> {
        const { pushTokens } = reports(world);
        const tokens = pushTokens.get(id) ?? new Set<string>();
        pushTokens.set(id, tokens);
        return tokens;
      }
    },
  );

  // Only the form of the body is checked, and nothing is kept. Tokens are remembered by POST
  // /user/sub.
  api.on(
    'POST /push-token/add',
    { token: filled, type: oneOf('FCM'), platform: oneOf('android', 'ios'), device: text },
    () => done,
  );

  // Kept in the order of arrival, and printed too, so that a failure in the app shows up in the
  // server's console.
  api.open('POST /event', { event: filled, data: fields }, ({ world, body }) => {
    reports(world).events.push(body);
    console.log(`  ! the app reports ${body.event}: ${JSON.stringify(body.data)}`);
    return done;
  });

  // The same answer for every app, as nothing is read from the request.
  api.open(
    'GET /app/package/version',
    (): AnswerTo<typeof get_app_version> => ({ is_strict: false }),
  );
}
