/*
 * Supplies the home screens with updates, tiles, the employer's picture, a quote of the day and
 * static pictures. Updates are worked out at each request from the appointments and sessions of
 * the world, and tiles from the fixed list here together with the person's plans, so this module
 * stores nothing between requests. The picture endpoints are registered with open and turn the
 * requested path into a name that found looks up.
 */
import { join } from 'node:path';
import type { getTileNames } from '../../app/core/i18n/api';
import type { Sent } from '../../app/core/kinds';
import type { Tile } from '../../app/core/store';
import type { getCorporateInfo, getQuote, getUpdates, UserUpdate } from '../../app/homes/api';
import type { AnswerTo, Api } from '../api.ts';
import { type Appointment, isPast, type Session } from '../care/meeting.ts';
import { appointmentsOf, meetings } from '../care/meetings.ts';
import { plansOf } from '../care/orders.ts';
import type { Person } from '../people.ts';
import { DAY, HOUR } from '../times.ts';
import type { World } from '../world.ts';
import { roomBetween } from './chatWorld.ts';
import { employerOf } from './employers.ts';
import { found } from './pictures.ts';

/** What goes on, by the service whose home shows it too. */
type Update = Sent<UserUpdate> & { service_id: number };

interface TileSeed extends Omit<Tile, 'active'> {
  /** Its name in other languages. */
  names?: Record<string, string>;
  /** Open to everybody, but part of nobody's plan. */
  isExtra?: true;
}

/**
 * One picture name gives both paths: 'yoga' becomes yoga.png and yoga-small.png under
 * /static/tiles. The endpoint for these paths takes the ending off again before it calls found.
 */
const tile = (
  id: number,
  name: string,
  de: string,
  picture: string,
  screen_name: string,
): TileSeed => ({
  id,
  name,
  names: { de },
  image: `/static/tiles/${picture}.png`,
  fallback_img: `/static/tiles/${picture}-small.png`,
  screen_name,
});

const TILES: TileSeed[] = [
  tile(1, 'Emotional wellbeing', 'Seelisches Wohlbefinden', 'therapy', 'EmotionalWellBeing'),
  tile(2, 'Diabetes care', 'Leben mit Diabetes', 'diabetes', 'Diabetes'),
  tile(3, 'Fitness', 'Fitness', 'fitness', 'Fit'),
  tile(4, 'Yoga', 'Yoga', 'yoga', 'Yoga'),
  {
    ...tile(5, 'Step challenge', 'Schritte zählen', 'challenge', 'ChallengeHome'),
    isExtra: true,
  },
];

/** The appointments that begin soon or have begun, then the sessions under way. */
function updatesOf(world: World, { id: me }: Person): Update[] {
  // Appointments and sessions both carry provider_id and service_id, so one helper does for the
  // two. Without a chat room between the two people its id stays undefined.
  const about = (of: Appointment | Session) => {
    const { name, image } = world.byId(of.provider_id);
    return {
      service_id: of.service_id,
      chat_room_id: roomBetween(world, of)?.id,
      provider: { name, img: image },
    };
  };
  // An appointment whose session is active is left out, as the second half shows that session. The
  // difference to now turns negative once the time has come, so a begun appointment stays until
  // isPast says otherwise; one at 10:00 first appears just after 9:30.
  return [
    ...appointmentsOf(world, me)
      .filter((one) => one.status === 'accepted' && !isPast(one) && one.session?.state !== 'active')
      .filter(({ time }) => Date.parse(time) - Date.now() < HOUR / 2)
      .map((one) => ({ type: 'appointment' as const, time: one.time, ...about(one) })),
    ...meetings(world)
      .sessions.filter((one) => one.client_id === me && one.state === 'active')
      .map((one) => ({
        type: 'session' as const,
        session_type: one.type,
        uuid: one.uuid,
        ...about(one),
      })),
  ];
}

/** In the language of the request. Who has no plan has no active tile. */
export function tilesOf(world: World, person: Person, request: Request): Tile[] {
  // The whole header is the key: 'de' finds the German name, while a value without an entry, such
  // as 'fr', keeps the English one.
  const language = request.headers.get('accept-language') ?? '';
  // Any one plan makes the first four tiles active; the step challenge is an extra and stays
  // inactive. Both helper fields are taken out, so they do not reach the client.
  return TILES.map(({ names, isExtra, ...rest }) => ({
    ...rest,
    name: names?.[language] ?? rest.name,
    active: plansOf(world, person.id).length > 0 && !isExtra,
  }));
}

const QUOTES = [
  '“You do not have to see the whole path to take the next step.”',
  '“Rest is part of the work.”',
  '“Be as kind to yourself as you would be to a friend.”',
];

/** The app brings small copies of these along. */
const BANNERS: Record<string, string | undefined> = {
  homeBack: 'homeBack-min',
  care: 'plans-thumb',
  3: '3-min',
  cah: 'challenges-home',
};
/**
 * Found from this module's own folder, so it does not matter in which directory the server is
 * started.
 */
const APP_PICTURES = join(import.meta.dirname, '..', '..', 'app', 'images', 'home');

export function homes(api: Api): void {
  // Without a service_id in the query all updates pass.
  api.on(
    'GET /user/updates',
    ({ me, world, query }): AnswerTo<typeof getUpdates> => ({
      updates: updatesOf(world, me).filter(
        ({ service_id }) => !query.service_id || service_id === Number(query.service_id),
      ),
    }),
  );

  api.on(
    'GET /user/tiles-details',
    ({ me, world, request }): AnswerTo<typeof getTileNames> =>
      tilesOf(world, me, request).map(({ id, name }) => ({ id, name })),
  );

  // The employer's picture stands for the user's own.
  api.on(
    'GET /homescreen/homepage/getcorporate-info',
    ({ me, world }): AnswerTo<typeof getCorporateInfo> => {
      const employer = employerOf(world, me);
      return employer ? { data: { image: employer.image } } : {};
    },
  );

  // The number of days since 1970 picks the quote: day 20000 leaves 2 when divided by 3, which is
  // the third one. Everybody gets the same, and it changes at midnight UTC.
  api.on(
    'GET /homescreen/homepage/getquote/:application',
    (): AnswerTo<typeof getQuote> => ({
      Quote: QUOTES[Math.floor(Date.now() / DAY) % QUOTES.length],
    }),
  );

  // Makes one fixed route per entry, so a request for homeBack.png looks for homeBack-min in the
  // app's own folder.
  for (const [name, own = ''] of Object.entries(BANNERS)) {
    api.open(`GET /static/images/${name}.png`, () => found(own, APP_PICTURES));
  }
  api.open('GET /static/tiles/:file', ({ params }) =>
    found(`tiles/${params.file.replace('.png', '')}`),
  );
  api.open('GET /sites/assets/static/plan/:name', ({ params }) => found(`plan/${params.name}`));
  // Where it hurts.
  api.open('GET /sites/therapy/wp-content/uploads/2023/03/:file', ({ params }) =>
    found(`pain/${params.file.replace('.png', '').toLowerCase()}`),
  );
}
