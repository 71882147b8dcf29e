import type { get_app_version, SubscriptionInfo } from '../../app/core/session/bootstrap';
import type { Service } from '../../app/core/store';
import { type AnswerTo, type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { fields, filled, nullable, oneOf, text } from '../shape.ts';
import { part, type World } from '../world.ts';
import { checkApp, userRecord } from './auth.ts';
import { chatWorld } from './chatWorld.ts';
import { pendingOrdersOf } from './employers.ts';
import { tilesOf } from './homes.ts';

const service = (id: number, name: string, role: string): Service => ({
  id,
  name,
  role,
  default_img: `/static/images/service-${id}.svg`,
  translated_name: name,
});

export const services = [
  service(1, 'Therapy', 'Therapist'),
  service(4, 'Nutrition', 'Dietitian'),
  service(10, 'Fitness', 'Fitness coach'),
  service(28, 'Coaching', 'Coach'),
];

/** Push tokens by person, and the failures that the app reported. */
const reports = part(() => ({
  pushTokens: new Map<number, Set<string>>(),
  events: [] as { event: string; data: object }[],
}));

/** What a client has bought, and what the homes offer for it. */
export const subscriptionsOf = (world: World, person: Person, request: Request) => ({
  sub: chatWorld(world)
    .plans.filter(({ client_id }) => client_id === person.id)
    .map(({ service_id, active, daysLeft, videoSession, chatSession }) => ({
      id: 500 + service_id,
      active: active && daysLeft >= 0,
      services: [{ service_id, sessions_remaining: videoSession, chats_remaining: chatSession }],
    })),
  tiles: tilesOf(world, person, request),
  services,
});

export function account(api: Api): void {
  api.on(
    'POST /user/sub',
    { token: nullable(text), appVersion: text },
    ({ me, world, body, application, request }): SubscriptionInfo => {
      checkApp(me, application);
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
        pendingClientRequests: [],
        pendingSessions: 0,
      };

      function pushTokensOf(id: number): Set<string> {
        const { pushTokens } = reports(world);
        const tokens = pushTokens.get(id) ?? new Set<string>();
        pushTokens.set(id, tokens);
        return tokens;
      }
    },
  );

  api.on(
    'POST /push-token/add',
    { token: filled, type: oneOf('FCM'), platform: oneOf('android', 'ios'), device: text },
    () => done,
  );

  api.open('POST /event', { event: filled, data: fields }, ({ world, body }) => {
    reports(world).events.push(body);
    console.log(`  ! the app reports ${body.event}: ${JSON.stringify(body.data)}`);
    return done;
  });

  api.open(
    'GET /app/package/version',
    (): AnswerTo<typeof get_app_version> => ({ is_strict: false }),
  );
}
