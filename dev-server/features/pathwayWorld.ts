/*
 * Keeps which pathways each person has chosen and what became of their steps, in one state per
 * world. A plan is made from the chosen pathways: planOf turns their steps into entries and stores
 * those it makes, and history, points and lookups by id read the same entries. Callers get the
 * stored objects themselves, so a change to one shows everywhere. At the end, writer turns
 * pathways and entries into what the app receives, in one of two languages.
 */
import type { Sent } from '../../app/core/kinds';
import type { UserActivity } from '../../app/pathways/records';
import { editionPathways } from '../care/editionPathways.ts';
import { experts } from '../care/experts.ts';
import { plansOf } from '../care/orders.ts';
import {
  categoryIn,
  MEDITATION,
  type Names,
  type PathwaySeed,
  pathwaySeeds,
  type Step,
  WELLNESS,
} from '../care/pathwayCatalogue.ts';
import { FITNESS, NUTRITION, serviceOf, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { siteAddress } from '../sites/hosts.ts';
import { DAY, HOUR } from '../times.ts';
import { part, type World } from '../world.ts';
import { employerOf } from './employers.ts';

/** A step in the plan of one person. */
export interface Entry {
  id: number;
  person: number;
  pathway: PathwaySeed;
  /**
   * The very object from the catalogue, not a copy: planOf finds an entry again by comparing it
   * with ===.
   */
  step: Step;
  completed: boolean;
  skipped: boolean;
  /** When it was done or skipped. */
  at?: number;
  celebrated?: boolean;
}

/** What everybody has chosen, and done. Tests read and change it. */
export const pathwayWorld = part((world) => {
  const chosen = new Map<number, Set<number>>([
    [1, new Set([1, 2, 5, 7, 10])],
    [4, new Set([4, 9])],
    [6, new Set([3])],
    [7, new Set([1, 7])],
    [9, new Set([5, 8])],
    [10, new Set([2, 5, 7, 8, ...editionPathways.map(({ id }) => id)])],
  ]);
  // Experts start with the pathways for experts in their own services, as far as the id is below
  // 160. This replaces a choice listed above under the same id.
  for (const { id, services } of experts) {
    const own = pathwaySeeds.filter(
      (one) => one.for === 'experts' && one.id < 160 && services.includes(one.service_id),
    );
    chosen.set(id, new Set(own.map((one) => one.id)));
  }
  const state = { chosen, entries: [] as Entry[] };
  for (const [person, days] of [
    [1, 12],
    [4, 3],
    [7, 6],
    [11, 7],
    [12, 4],
  ] as const) {
    const steps = pathwaySeeds
      .filter(({ id }) => chosen.get(person)?.has(id))
      .flatMap((pathway) => pathway.steps.map((step) => ({ pathway, step })));
    // Runs from the oldest day to yesterday. With 12 days, the first entry lies 12 days and 2
    // hours back, and days 11 and 5 are the skipped ones.
    for (let day = days; day > 0; day -= 1) {
      // Goes round the steps: with four of them, day 6 takes the one at index 2. Without steps the
      // index is NaN, done is undefined, and no entry is made.
      const done = steps[day % steps.length];
      // Never today, however late it is.
      const at = Date.now() - day * DAY - (day % 5) * HOUR;
      // Now and then a day was not right for it.
      const skipped = day % 6 === 5;
      if (done)
        state.entries.push({
          ...done,
          id: world.nextId(),
          person,
          completed: !skipped,
          skipped,
          at,
          celebrated: true,
        });
    }
  }
  return state;
});

/**
 * An entry without a time is still open and counts as today's, whatever day it was made, so an
 * untouched step carries over. A done or skipped one counts until the date changes; then planOf
 * makes a fresh one.
 */
const isToday = ({ at }: Entry) =>
  at === undefined || new Date(at).toDateString() === new Date().toDateString();
const isOf = (service: number) => (pathway: PathwaySeed) =>
  service === 0 || pathway.service_id === service;

/**
 * Service 0 stands for all services. The order is that of the catalogue, not of choosing, and a
 * person without a choice gets an empty list.
 */
export function chosenBy(world: World, { id }: Person, service = 0): PathwaySeed[] {
  const chosen = pathwayWorld(world).chosen.get(id);
  return pathwaySeeds.filter((one) => chosen?.has(one.id)).filter(isOf(service));
}

/** What a service offers to a person. */
export function catalogueOf(world: World, person: Person, service: number): PathwaySeed[] {
  const kinds =
    person.role === 'provider'
      ? ['experts']
      : ['everybody', ...(employerOf(world, person) ? ['employees'] : [])];
  return pathwaySeeds.filter(isOf(service)).filter((one) => kinds.includes(one.for));
}

/**
 * Replaces the choice within one service and keeps the others: with 1 and 2 in this service and 5
 * in another, the ids [2] leave 5 and 2. An empty list clears the service.
 */
export function choose(world: World, person: Person, service: number, ids: number[]): void {
  const offered = catalogueOf(world, person, service);
  // Service 0 would match every pathway, so nothing would be kept as others. One id that is not
  // offered refuses the whole list, before anything is changed.
  if (service === 0 || !ids.every((id) => offered.some((one) => one.id === id))) {
    throw refuse(400, 'This pathway is not offered here');
  }
  const others = chosenBy(world, person).filter((one) => !isOf(service)(one));
  pathwayWorld(world).chosen.set(person.id, new Set([...others.map(({ id }) => id), ...ids]));
}

/** Today's plan of a person, or all that their pathways ask for. */
export function planOf(world: World, person: Person, service: number, all = false): Entry[] {
  const { entries } = pathwayWorld(world);
  return chosenBy(world, person, service).flatMap((pathway) =>
    pathway.steps
      .filter(({ later }) => all || !later)
      .map((step) => {
        // Reading a plan also writes: a step without an entry for today gets one, and it is stored
        // so that the next reading returns the same id, which entryOf can then find.
        const known = entries.find(
          (one) => one.person === person.id && one.step === step && isToday(one),
        );
        if (known) return known;
        const entry = {
          id: world.nextId(),
          person: person.id,
          pathway,
          step,
          completed: false,
          skipped: false,
        };
        entries.push(entry);
        return entry;
      }),
  );
}

/** What a person has done and skipped, the latest first. */
export const historyOf = (world: World, { id }: Person): Entry[] =>
  pathwayWorld(world)
    .entries.filter((entry) => entry.person === id && entry.at !== undefined)
    .sort((a, b) => (b.at ?? 0) - (a.at ?? 0));

export const pointsOf = ({ completed, step }: Entry) =>
  completed ? (step.engagement_point ?? 0) : 0;

/**
 * Mixes two spans: the activities are counted in today's plan, without the later steps, but the
 * points come from the whole history, including pathways no longer chosen.
 */
export function statsOf(world: World, person: Person, service: number) {
  const plan = planOf(world, person, service);
  const history = historyOf(world, person).filter(({ pathway }) => isOf(service)(pathway));
  return {
    total_activity: plan.length,
    completed_activity: plan.filter(({ completed }) => completed).length,
    total_point: history.reduce((sum, entry) => sum + pointsOf(entry), 0),
  };
}

/**
 * Somebody else's entry gives the same 404 as an unknown id.
 */
export function entryOf(world: World, { id: person }: Person, id: number): Entry {
  const entry = pathwayWorld(world).entries.find((one) => one.id === id && one.person === person);
  if (!entry) throw refuse(404, 'This activity is not in your plan');
  return entry;
}

/** Where a person has pathways, or could have some. */
export function servicesOf(world: World, person: Person): number[] {
  const bought = plansOf(world, person.id).map(({ service_id }) => service_id);
  const chosen = chosenBy(world, person).map(({ service_id }) => service_id);
  // The comparison is needed because sort alone orders numbers as text, with 10 before 9.
  return [...new Set([...chosen, ...bought])].sort((a, b) => a - b);
}

const NAMES: Record<number, Names | undefined> = {
  [THERAPY]: ['Therapy', 'Therapie'],
  [NUTRITION]: ['Nutrition', 'Ernährung'],
  [FITNESS]: ['Fitness', 'Fitness'],
  [WELLNESS]: ['Wellness', 'Wohlbefinden'],
  [MEDITATION]: ['Meditation', 'Meditation'],
};

/** The records as the app gets them, in the language that it names. */
export function writer(request: Request, langCode = request.headers.get('accept-language')) {
  // The match is exact: de picks the second name of each pair, and anything else, a missing header
  // included, the first.
  const language = langCode === 'de' ? 1 : 0;
  const text = (names: Names) => names[language];
  return {
    service: (id: number) => ({
      id,
      service_name: NAMES[id]?.[language] ?? serviceOf(id).name,
    }),
    pathway: ({ id, name, about, img_url }: PathwaySeed) => ({
      id,
      name: text(name),
      description: text(about),
      img_url,
    }),
    activity: ({ id, person, completed, skipped, step }: Entry): Sent<UserActivity> => {
      // Takes out what must not go along as it stands: the pairs of names, the page and medium
      // that become an address or a screen, and the step's own id, since the app has to send back
      // the entry's.
      const { name, about, category, page, medium, later: _, id: __, ...activity } = step;
      return {
        id,
        completed,
        skipped,
        replaced: false,
        activity: {
          ...activity,
          name: text(name),
          description: about && text(about),
          PathwayActivityCategory: categoryIn(category, language),
          url: page && siteAddress(request, ...page),
          ...(medium && {
            screen: 'MediaPlayer',
            params: { mediaId: medium, url: `?upa_id=${id}&uid=${person}` },
          }),
        },
      };
    },
  };
}
