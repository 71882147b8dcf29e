/*
 * Lists the partner's services, keeps the details that the partner has of each person, and hands
 * out a service's address with a token. The details sit in records, by person id: POST writes
 * them, and the other two routes about a person read them. An address is refused until all
 * required fields are filled, so whoever has gaps must send the details first.
 */
import type {
  getVerederWebViewUrl,
  VerederDetails,
  VerederService,
} from '../../app/account/partner/api';
import { type AnswerTo, type Api, done } from '../api.ts';
import { refuse } from '../refusal.ts';
import { type Check, fields, filled } from '../shape.ts';
import { siteAddress } from '../sites/hosts.ts';
import { part } from '../world.ts';

/**
 * The url serves twice: as the end of the API path that asks for the service, and as the path on
 * the partner's site.
 */
const SERVICES: VerederService[] = [
  {
    name: 'Lab tests',
    description: 'Blood work at home or in a practice near you',
    url: 'lab-tests',
    icon_image: '/static/images/service-1.png',
    background_image: '/static/tiles/diabetes.png',
  },
  {
    name: 'Pharmacy',
    description: 'Your prescriptions, brought to your door',
    url: 'pharmacy/delivery?to=home',
    icon_image: '/static/images/service-4.png',
    background_image: '/static/tiles/therapy.png',
  },
  {
    name: 'Physiotherapy and rehabilitation',
    description: 'Find a practice, or meet online',
    url: 'physiotherapy',
    icon_image: '/static/images/service-10.png',
    background_image: '/static/tiles/fitness.png',
  },
];

/** What the partner knows of people. Maya has signed up before it asked for birthdays. */
const records = part(
  () =>
    new Map<number, Partial<VerederDetails> & { memberId?: string }>([
      [
        1,
        {
          memberId: 'V-20417',
          firstName: 'Maya',
          lastName: 'Lindqvist',
          email: 'maya@example.com',
          mobileNumber: '2025550101',
          gender: 'Female',
        },
      ],
    ]),
);

const REQUIRED = ['firstName', 'lastName', 'email', 'mobileNumber', 'dateOfBirth'] as const;

/**
 * fields has to come first: a person without a record gives undefined, and reading a field of that
 * would throw.
 */
const isWhole: Check<VerederDetails> = (value): value is VerederDetails =>
  fields(value) && REQUIRED.every((field) => filled(value[field]));

/** The partner's health services, as the API server hands them on. */
export function partnerServices(api: Api): void {
  api.on('GET /healthcare/vereder/services', ({ request }) => ({
    data: SERVICES.map(({ icon_image, background_image, ...service }) => ({
      ...service,
      icon_image: new URL(icon_image, request.url).href,
      background_image: new URL(background_image, request.url).href,
    })),
  }));

  api.on('GET /healthcare/vereder', ({ me, world }) => ({ data: records(world).get(me.id) }));

  api.on('POST /healthcare/vereder', isWhole, ({ me, world, body }) => {
    // The entry is replaced, not merged, so what the body leaves out is gone.
    records(world).set(me.id, body);
    return done;
  });

  api.on(
    'GET /healthcare/vereder/:url*',
    ({ me, world, request }): AnswerTo<typeof getVerederWebViewUrl> => {
      // Compares the end of the whole address, because one url carries a query:
      // pharmacy/delivery?to=home matches, and the same with another parameter behind it ends in
      // 404.
      const service = SERVICES.find(({ url }) =>
        request.url.endsWith(`/healthcare/vereder/${url}`),
      );
      if (!service) throw refuse(404, 'The partner has no such service');
      if (!isWhole(records(world).get(me.id))) throw refuse(403, 'The partner does not know you');
      return {
        redirectionUrl: siteAddress(request, 'partner', `/${service.url}`),
        authToken: `partner-${me.id}`,
      };
    },
  );
}
