import type { Sent } from '../../app/core/kinds';
import type {
  CountryLanguageLists,
  EhrClient,
  EhrClientPage,
  EhrClientRow,
  EhrService,
} from '../../app/provider/clients/ehrRecords';
import { type Api, done } from '../api.ts';
import { experts } from '../care/experts.ts';
import { isOver } from '../care/order.ts';
import { clientsOf } from '../care/orders.ts';
import { serviceOf } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, number, oneOf, optional, text } from '../shape.ts';
import { part, type World } from '../world.ts';
import { roomBetween } from './chatWorld.ts';
import { type ClientRecord, emptyRecord, seedClients } from './clientSeeds.ts';

const registry = part((world) => ({ clients: seedClients(world) }));

/** An expert's clients, the newest first. Whoever has bought care from the expert has a record, too. */
export function clientsFor(world: World, me: Person): ClientRecord[] {
  const { clients } = registry(world);
  for (const { order, service_id } of clientsOf(world, me.id)) {
    const known = clients.find(
      (one) => one.provider_id === me.id && one.user_id === order.client_id,
    );
    const record = known ?? fromAccount(world, me, order.client_id);
    if (!known) clients.push(record);
    if (!record.services.includes(service_id)) record.services.push(service_id);
    if (!known) record.status = order.active && !isOver(order) ? 'active' : 'inactive';
  }
  return clients.filter(({ provider_id }) => provider_id === me.id).reverse();
}

function fromAccount(world: World, me: Person, clientId: number): ClientRecord {
  const { id, name, email = '', phone = '' } = world.byId(clientId);
  const [first_name = '', ...rest] = name.split(' ');
  return {
    ...emptyRecord({
      id: me.id * 100_000 + id,
      provider_id: me.id,
      first_name,
      last_name: rest.join(' '),
    }),
    email,
    phone,
    user_id: id,
    linked: true,
    joined: true,
  };
}

export function clientOf(world: World, me: Person, id: number | string): ClientRecord {
  const client = clientsFor(world, me).find((one) => one.id === Number(id));
  if (!client) throw refuse(404, 'This client is not in your registry');
  return client;
}

function rowOf(world: World, client: ClientRecord): Sent<EhrClientRow> {
  const { user_id, services, provider_id } = client;
  const rooms = services.map(
    (service_id) => user_id && roomBetween(world, { client_id: user_id, provider_id, service_id }),
  );
  const room = rooms.find((one) => typeof one === 'object');
  return {
    ehrClientId: client.id,
    user_id,
    name: `${client.first_name} ${client.last_name}`.trim(),
    email: client.email,
    inviteStatus: client.invitation,
    orderStatus: client.status,
    isSwitched: client.switched,
    isQuelmoClient: client.linked,
    serviceIds: services,
    room_id: room?.id,
  };
}

/** What the filter of the invited clients stands for. */
const INVITATIONS: Record<string, string[] | undefined> = {
  Joined: ['joined', 'accepted'],
  Expired: ['expired'],
  Invited: ['invited', 'pending', 'invite sent'],
  'Not Sent': [''],
};

function pageOf(
  world: World,
  clients: ClientRecord[],
  query: Record<string, string | undefined>,
): Sent<EhrClientPage> & { pagination: { page: number } } {
  const invitations = query.status === undefined ? undefined : INVITATIONS[query.status];
  if (query.status && !invitations) throw refuse(400, `There is no status "${query.status}"`);
  const sought = (query.query ?? '').trim().toLowerCase();
  const found = clients.filter(
    (one) =>
      `${one.first_name} ${one.last_name}\n${one.email}`.toLowerCase().includes(sought) &&
      (!invitations || invitations.includes(one.invitation.toLowerCase())),
  );
  const page = Number(query.page ?? 1);
  const end = page * Number(query.limit ?? 10);
  const rows = found.slice(end - Number(query.limit ?? 10), end);
  return {
    data: rows.map((client) => rowOf(world, client)),
    pagination: { page, hasNextPage: found.length > end },
  };
}

function invite(world: World, me: Person, client: ClientRecord): void {
  const to = client.email || client.phone;
  if (!to) throw refuse(400, 'Please add an e-mail address or a phone number first');
  Object.assign(client, { invitation: 'Invited', is_invited: true });
  const words = `${me.name} invites you to the app`;
  world.send({ to, by: client.email ? 'email' : 'sms', text: words, code: '' });
}

const regions = new Intl.DisplayNames(['en'], { type: 'region' });
const COUNTRIES =
  'AU AT BR CA CN DK EG FR DE GH GR IN ID IE IT JP KE MX NL NZ NG NO PK PL PT SG ZA ES SE CH TR AE GB US';
const LANGUAGES = { en: 'English', de: 'German', es: 'Spanish', fr: 'French', hi: 'Hindi' };

/** The app sends back what it has read, where empty texts may have been left out. */
const maybe = optional(text);
const edited = {
  id: number,
  first_name: filled,
  last_name: maybe,
  nick_name: maybe,
  dob: maybe,
  email: maybe,
  phone: maybe,
  gender: maybe,
  country_code: maybe,
  street: maybe,
  timezone: maybe,
  preferred_language: maybe,
  remarks: maybe,
  relationship: maybe,
  relative_name: maybe,
  relative_email: maybe,
  relative_phone: maybe,
  billing_type: maybe,
  is_invited: flag,
};

function recordOf(client: ClientRecord): EhrClient {
  const names = Object.keys(edited) as (keyof EhrClient)[];
  return Object.fromEntries(names.map((name) => [name, client[name]])) as unknown as EhrClient;
}

/** An expert's clients: who they are, and how they were invited. */
export function clientRecords(api: Api): void {
  api.on('GET /ehr/client/joined', ({ me, world, query }) => {
    const joined = clientsFor(world, me).filter((one) => one.joined);
    return pageOf(world, joined, query);
  });
  api.on('GET /ehr/client/invited', ({ me, world, query }) => {
    const entered = clientsFor(world, me).filter(
      ({ linked, joined, invitation }) => !linked && (!joined || invitation),
    );
    return pageOf(world, entered, query);
  });

  api.on('GET /ehr/client/:id', ({ me, world, params }) => ({
    data: recordOf(clientOf(world, me, params.id)),
  }));

  api.on('PATCH /ehr/client/:id', edited, ({ me, world, params, body }) => {
    const client = clientOf(world, me, params.id);
    if (body.id !== client.id) throw refuse(400, 'This is the record of another client');
    Object.assign(client, body);
    return done;
  });

  const status = { status: oneOf('Active', 'Inactive', 'Archived', 'Prospective') };
  api.on('PATCH /ehr/client/:id/status', status, ({ me, world, params, body }) => {
    const client = clientOf(world, me, params.id);
    if (client.linked) throw refuse(403, 'The status of this client follows their orders');
    client.status = body.status;
    return done;
  });

  const entry = {
    first_name: filled,
    last_name: text,
    email: optional(filled),
    phone: optional(filled),
    country_code: optional(filled),
    street: optional(filled),
    service_id: number,
    is_invited: flag,
  };
  api.on('POST /ehr/client', entry, ({ me, world, body }) => {
    const { service_id, email = '', phone = '', ...rest } = body;
    if (!servicesOf(me).some(({ id }) => id === service_id)) {
      throw refuse(403, 'You do not offer this service');
    }
    if (email && !/^\S+@\S+\.\S+$/.test(email)) throw refuse(400, 'Invalid email address');
    const isKnown = clientsFor(world, me).some(
      (one) =>
        (email && one.email.toLowerCase() === email.toLowerCase()) ||
        (phone && one.phone === phone),
    );
    if (isKnown) throw refuse(409, 'This client is in your registry already');
    const { first_name, last_name } = body;
    const client: ClientRecord = {
      ...emptyRecord({ id: world.nextId(), provider_id: me.id, first_name, last_name }),
      ...rest,
      email,
      phone,
      services: [service_id],
    };
    invite(world, me, client);
    registry(world).clients.push(client);
    return done;
  });

  const client = { ehr_client_id: number };
  api.on('POST /ehr/client/invite', client, ({ me, world, body }) => {
    invite(world, me, clientOf(world, me, body.ehr_client_id));
    return done;
  });
  api.on('POST /ehr/client/send-email', client, ({ me, world, body }) => {
    const invited = clientOf(world, me, body.ehr_client_id);
    if (!invited.invitation) throw refuse(400, 'This client has not been invited yet');
    invite(world, me, invited);
    return done;
  });

  api.on('GET /ehr/provider/services', ({ me }) => ({ data: servicesOf(me) }));
  api.on('GET /ehr/client/:id/services', ({ me, world, params }) => ({
    data: clientOf(world, me, params.id).services.map(named),
  }));
  api.on('GET /ehr/timezones', () => ({ data: Intl.supportedValuesOf('timeZone') }));
  api.on('GET /ehr/user/preference', () => ({ data: { language_code: 'en' } }));
  api.on('GET /ehr/template/country-language', (): { data: CountryLanguageLists } => ({
    data: {
      countries: COUNTRIES.split(' ').map((code) => ({
        name: regions.of(code) ?? code,
        short_code: code,
      })),
      languages: Object.entries(LANGUAGES).map(([code, name]) => ({ code, name })),
    },
  }));
}

const named = (id: number): EhrService => ({ id, service_name: serviceOf(id).name });

function servicesOf(me: Person): EhrService[] {
  const expert = experts.find(({ id }) => id === me.id);
  if (!expert) throw refuse(403, 'Only experts keep client records');
  return expert.services.map(named);
}
