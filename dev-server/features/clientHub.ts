import { randomUUID } from 'node:crypto';
import type { Sent } from '../../app/core/kinds';
import type {
  ClientProfile,
  getClientServices,
  getUserStatLink,
} from '../../app/provider/clients/hub/api';
import { type AnswerTo, type Api, done } from '../api.ts';
import { experts } from '../care/experts.ts';
import { meetings } from '../care/meetings.ts';
import { isOver } from '../care/order.ts';
import { endCare, planOf } from '../care/orders.ts';
import { COACHING, serviceOf, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { number } from '../shape.ts';
import { siteAddress } from '../sites/hosts.ts';
import { html } from '../sites/html.ts';
import { page } from '../sites/page.ts';
import { DAY } from '../times.ts';
import { part, type World } from '../world.ts';
import { clientsFor } from './clientRecords.ts';

const hub = part(() => ({
  /** When a client was last asked what they think, by expert, client and service. */
  asked: new Map<string, number>(),
  /** Statistics pages by the key in their address. */
  pages: new Map<string, Care>(),
}));

interface Care {
  name: string;
  client_id: number;
  provider_id: number;
  service_id: number;
}

const findClient = (world: World, me: Person, userId: number) =>
  clientsFor(world, me).find(({ user_id }) => user_id === userId);

/** The client's record, if the expert cares for them in this service. */
function clientIn(world: World, me: Person, userId: number, serviceId: number) {
  const client = findClient(world, me, userId);
  if (!client?.services.includes(serviceId)) throw refuse(404, 'This is not a client of yours');
  return client;
}

const WISHES = [
  [['Sleep', 'Anxiety and panic attacks'], 'Female', 'English', 'Germany'],
  [['Stress at work'], 'Male', 'German', 'Austria'],
  [['Grief', 'A change of career', 'Relationships'], 'Non-Binary', 'French', 'France'],
  [['Burnout'], 'Male', 'Spanish', 'Spain'],
] as const;

function profileOf(
  world: World,
  me: Person,
  userId: number,
  serviceId: number,
): Sent<ClientProfile> {
  const client = clientIn(world, me, userId, serviceId);
  const [wishes, gender, language_name, country_name] =
    WISHES[(userId - 1) % WISHES.length] ?? WISHES[0];
  const order = planOf(world, userId, serviceId)?.order;
  return {
    user: {
      id: userId,
      name: `${client.first_name} ${client.last_name}`.trim(),
      img: world.people.find(({ id }) => id === userId)?.image,
      gender,
      hasActiveOrder: order?.active === true && !isOver(order),
    },
    service: {
      pathway_allowed: serviceId !== COACHING,
      prescription_allowed: serviceId === THERAPY,
    },
    service_preference: {
      specialization: wishes.map((name) => ({ name })),
      language_name,
      country_name,
    },
    session_cost: experts.find(({ id }) => id === me.id)?.price,
  };
}

/** What an expert finds about one client, and does with them. */
export function clientHub(api: Api): void {
  api.on(
    'GET /pathway/provider/clients/:client/services',
    ({ me, world, params }): { data: AnswerTo<typeof getClientServices> } => ({
      data: (findClient(world, me, Number(params.client))?.services ?? []).map((id) => ({
        id,
        display_name: '',
        service_name: serviceOf(id).name,
      })),
    }),
  );

  api.on('GET /user/:client/profile/service/:service', ({ me, world, params }) =>
    profileOf(world, me, Number(params.client), Number(params.service)),
  );

  const client = { user_id: number, service_id: number };
  api.on('POST /provider/request-client-feedback', client, ({ me, world, body }) => {
    const { email } = clientIn(world, me, body.user_id, body.service_id);
    const { asked } = hub(world);
    const key = [me.id, body.user_id, body.service_id].join();
    // Asks a client once a day at most: a repeat may only follow a lost answer.
    if (Date.now() - (asked.get(key) ?? 0) < DAY) return done;
    asked.set(key, Date.now());
    const text = `${me.name} would like to know how you find your sessions`;
    world.send({ to: email, by: 'email', text, code: '' });
    return done;
  });

  api.on('POST /provider/unallocate-client', client, ({ me, world, body }) => {
    const { user_id: client_id, service_id } = body;
    const record = clientIn(world, me, client_id, service_id);
    record.services = record.services.filter((id) => id !== service_id);
    endCare(world, { client_id, provider_id: me.id, service_id });
    return done;
  });

  api.on(
    'POST /chat/user-stats',
    client,
    ({ me, world, body, request }): { status: boolean; data: AnswerTo<typeof getUserStatLink> } => {
      const { user_id: client_id, service_id } = body;
      const { first_name, last_name } = clientIn(world, me, client_id, service_id);
      const name = `${first_name} ${last_name}`.trim();
      const key = randomUUID();
      hub(world).pages.set(key, { name, client_id, provider_id: me.id, service_id });
      return { status: true, data: { link: siteAddress(request, 'statistics', `/${key}`) } };
    },
  );
  statisticsSite(api);
}

/** Opens by a secret address alone, since the app shows it without any session. */
function statisticsSite(api: Api): void {
  api.open('GET /sites/statistics/:key', ({ world, params }) => {
    const look = { name: 'Statistics', accent: '#2954a1', picture: 'fitness' };
    const care = hub(world).pages.get(params.key);
    if (!care) return page({ ...look, title: 'This page does not exist', status: 404 }, html``);
    const held = meetings(world).sessions.filter(
      (one) =>
        one.client_id === care.client_id &&
        one.provider_id === care.provider_id &&
        one.service_id === care.service_id &&
        one.state === 'valid',
    );
    const minutes = held.reduce((sum, { duration }) => sum + (duration ?? 0), 0);
    const rows = [
      ['Sessions held', held.length],
      ['By video', held.filter(({ type }) => type === 'video').length],
      ['Minutes together', minutes],
    ];
    return page(
      { ...look, title: care.name, lead: serviceOf(care.service_id).name },
      html`<section>${rows.map(([title, value]) => html`<p>${title}: <b>${String(value)}</b></p>`)}</section>`,
    );
  });
}
