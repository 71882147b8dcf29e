/*
 * Serves made-up step and calorie figures in the shape of Google Fit data, with rankings among
 * colleagues and among all clients. Steps are computed from a person's id and the day, so nothing
 * but the time of the last fetch is stored and repeated requests agree. Series and leaderboards
 * both build on daysOf; boards add its days up, and rankIn then sorts them. A company is found
 * through the person's employer and decides on the event and the company board.
 */
import type {
  FitnessCorp,
  fetchGlobalLeaderboardData,
  fetchUserAuthInfo,
  SentSeries,
} from '../../app/health-sync/google-fit/api';
import type { AnswerTo, Api } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { DAY, HOUR, MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';
import { links } from './calendarSync.ts';
import { employerOf } from './employers.ts';

/**
 * The employer is matched by name, so it must be spelled as in the employer's own record, or its
 * people count as having no company.
 */
interface Company extends Pick<FitnessCorp, 'id' | 'active' | 'event'> {
  employer: string;
}
const COMPANIES: Company[] = [
  { id: 1, employer: 'Northwind Studios', active: true, event: true },
  { id: 2, employer: 'Open House', active: false, event: false },
];
/**
 * Counted back from now, so the event is always in its tenth day and has about 12 of its 21 days
 * to go.
 */
const EVENT = { began: 9 * DAY, days: 21 };
const TEAMS = [
  { id: 1, name: 'Early Birds', img: '/static/images/team-early-birds.svg' },
  { id: 2, name: 'The Stairs Instead of the Lift', img: '/static/images/team-stairs.svg' },
  { id: 3, name: 'Lunch Walkers', img: '/static/images/team-lunch.svg' },
];
/** Colleagues who use another app of the makers. */
const COLLEAGUES = [
  'Nadia Petrova',
  'Kwame Boateng',
  'Maximiliane Oberhuber-Schwarzenbacher',
  'Diego Fuentes',
  'Yuki Mori',
  'Sean Gallagher',
  'Leila Haddad',
  'Anton Virtanen',
  'Rosa Delgado',
  'Ben Carter',
  'Thandiwe Dube',
].map((name, i) => ({ id: 9001 + i, name, image: '' }));

/** When the server has last heard from Google, by person. */
const fetched = part(() => new Map<number, number>());
/**
 * The figures are never more than three hours old, even for somebody who has not fetched by hand.
 */
const fetchedAt = (world: World, { id }: Person) =>
  Math.max(fetched(world).get(id) ?? 0, Date.now() - 3 * HOUR);

/** What somebody walks on a day: always the same, less at weekends. */
function stepsOn(id: number, moment: number): number {
  // Rounds to the nearest day because a day begins at local midnight. Two hours east of UTC that
  // is 22:00 UTC of the day before, which rounds up to the day meant; the half day added for the
  // weekday below has the same purpose.
  const day = Math.round(moment / DAY);
  // The fraction of a large multiple of a sine serves as a repeatable random number from 0 to
  // below 1. Weekdays thus get 5000 to 12000 steps and weekends 2500 to 9500.
  const chance = Math.abs(Math.sin(id * 12.9898 + day * 78.233) * 43758.5453) % 1;
  const isWeekend = [0, 6].includes(new Date(moment + DAY / 2).getUTCDay());
  return Math.round((isWeekend ? 2500 : 5000) + chance * 7000);
}
/**
 * Rounded to one decimal: 5000 steps give 1450 + 210 = 1660.
 */
const burnt = (steps: number) => Math.round((1450 + steps * 0.042) * 10) / 10;

/** The days from a moment on, as far as they are known; the last one has only begun. */
function daysOf(id: number, start: number, end: number, known: number) {
  const days: { steps: number; calories: number }[] = [];
  for (let day = start; day < Math.min(end, known); day += DAY) {
    // A day that is not over counts by its share. If the figures reach 6 hours into it, 8000 steps
    // become 2000; days that begin after the last fetch are left out by the loop.
    const steps = Math.round(stepsOn(id, day) * Math.min(1, (known - day) / DAY));
    days.push({ steps, calories: burnt(steps) });
  }
  return days;
}

type Walker = Pick<Person, 'id' | 'name' | 'image'>;

/** People by their steps since a moment. Sums come as text, as databases write them. */
function boardOf(people: Walker[], since: number) {
  return people.map(({ id, name, image }) => {
    const days = daysOf(id, since, Date.now(), Date.now());
    const sum = (key: 'steps' | 'calories') => days.reduce((all, day) => all + day[key], 0);
    return { id, name, img: image, steps: sum('steps'), calories: sum('calories').toFixed(1) };
  });
}
function rankIn(rows: ReturnType<typeof boardOf>, me: Person, measure: string): number {
  const figure = (row: (typeof rows)[number]) =>
    Number(measure === 'calories' ? row.calories : row.steps);
  // Sorts the caller's array in place, and the leaderboard routes rely on this to send their rows
  // in order of rank. Somebody who is not among the rows gets rank 0, as findIndex gives -1.
  rows.sort((a, b) => figure(b) - figure(a));
  return rows.findIndex(({ id }) => id === me.id) + 1;
}

const companyOf = (world: World, me: Person) =>
  COMPANIES.find(({ employer }) => employer === employerOf(world, me)?.name);
const clientsOf = (world: World) => world.people.filter(({ role }) => role === 'client');
/**
 * Employers are compared as objects, which works because people of one company share the same one.
 * Without an employer this would gather all other clients without one, so callers use it just
 * after companyOf has found a company.
 */
const colleaguesOf = (world: World, me: Person): Walker[] => [
  ...clientsOf(world).filter((one) => employerOf(world, one) === employerOf(world, me)),
  ...COLLEAGUES,
];
const lastWeek = () => Date.now() - 7 * DAY;

function linkOf(world: World, me: Person) {
  const link = links(world).get(me.id);
  // Being linked is not enough: the link must also cover reading activity, as it may have been
  // made for something else.
  if (!link?.scope.includes('fitness.activity.read')) {
    throw refuse(404, 'Google Fit is not connected', { connected: false });
  }
  return link;
}

/** Reads Google Fit for those who have allowed it, and ranks them. */
export function googleFit(api: Api): void {
  api.on('GET /fitness', ({ me, world, query }): AnswerTo<typeof fetchUserAuthInfo> => {
    // Minutes behind UTC, so places east of it send a negative number, down to -840.
    const behind = Number(query.tz);
    if (!query.tz || !Number.isInteger(behind) || Math.abs(behind) > 14 * 60)
      throw refuse(400, 'Bad request: tz');
    const { token, accountId } = linkOf(world, me);
    const company = companyOf(world, me);
    // The event begins and ends at midnight where the phone is.
    const here = Date.now() - EVENT.began - behind * MINUTE;
    // Moves to local time, cuts to midnight and moves back. With tz -120 and a moment of 01:30
    // UTC, the local 03:30 becomes 00:00, which is 22:00 UTC of the day before.
    const start = here - (here % DAY) + behind * MINUTE;
    const { id, active, event } = company ?? {};
    return {
      connected: true,
      userInfo: { token, token_id: accountId, image: world.byId(accountId).image },
      corp: id
        ? { id, active, event, ...(event && { start, end: start + EVENT.days * DAY }) }
        : null,
    };
  });

  api.on('GET /fitness/:kind', ({ me, world, params, query }): SentSeries => {
    // Called for its refusal alone: without a link no figures are given.
    linkOf(world, me);
    const [start, end] = [Number(query.start), Number(query.end)];
    if (!['step', 'cal'].includes(params.kind)) throw refuse(404, 'There are no such figures');
    // Written as a negated whole so that NaN, from a missing or malformed bound, fails the
    // comparisons and is refused. The limit of 400 days bounds the loop in daysOf.
    if (!(start > 0 && end > start && end - start < 400 * DAY))
      throw refuse(400, 'Bad request: start and end');
    // Must come before fetchedAt, so that the series below already reaches up to now.
    if (query.manual === '1') fetched(world).set(me.id, Date.now());
    const timestamp = fetchedAt(world, me);
    const measure = params.kind === 'cal' ? 'calories' : 'steps';
    const isEmployed = Boolean(companyOf(world, me));
    // The series covers the span asked for, but both ranks are taken over the last seven days.
    return {
      data: daysOf(me.id, start, end, timestamp).map((day) => ({ [measure]: day[measure] })),
      timestamp,
      orgRank: isEmployed
        ? rankIn(boardOf(colleaguesOf(world, me), lastWeek()), me, measure)
        : null,
      globalRank: rankIn(boardOf([...clientsOf(world), ...COLLEAGUES], lastWeek()), me, measure),
    };
  });

  api.on(
    'GET /fitness/leaderboard/:measure',
    ({ me, world, params }): AnswerTo<typeof fetchGlobalLeaderboardData> => {
      if (!['steps', 'calories'].includes(params.measure)) throw refuse(404, 'No such board');
      const data = boardOf([...clientsOf(world), ...COLLEAGUES], lastWeek());
      return { rank: rankIn(data, me, params.measure), data };
    },
  );

  api.on(
    'GET /fitness/corporate/:id/leaderboard',
    ({ me, world, params, query }): AnswerTo<typeof fetchGlobalLeaderboardData> => {
      const company = companyOf(world, me);
      // Also refuses people without a company, as undefined equals no number; below this line the
      // company is known to exist.
      if (company?.id !== Number(params.id)) throw refuse(403, 'You belong to another company');
      const isLive = query.live === '1';
      if (!isLive && !company.event) throw refuse(409, 'This company runs no event');
      const since = isLive ? lastWeek() : Date.now() - EVENT.began;
      const data = boardOf(colleaguesOf(world, me), since);
      // Has to run before the rows are copied into the answer, since it puts them in order. The
      // team follows from the id: 9001 leaves 1 when divided by 3 and so belongs to team "2".
      const rank = rankIn(data, me, 'steps');
      return {
        rank,
        data: data.map((row) => ({ ...row, teamID: String((row.id % TEAMS.length) + 1) })),
        teams: TEAMS,
      };
    },
  );
}
