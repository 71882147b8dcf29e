import type { Page } from '@playwright/test';
import type { RouteName, To } from '../app/core/navigation/route';
import type { LocalServer } from '../dev-server/server.ts';
import { AMARA, MAYA } from './chatStory.ts';
import { CLIENT_APP, expect, openScreen, PROVIDER_APP, test } from './story.ts';

// A server changes, and a record can be odd: whatever a single field holds, no screen may fall, and no
// word of the engine may show. `VISITS=40 npm test -- "odd answers"` looks at each screen 40 times.

const VISITS = Number(process.env.VISITS) || 3;

const client = { user_id: MAYA, service_id: 1 };
const SCREENS: Record<string, To<RouteName>[]> = {
  'a client’s care': [
    ['Chat'],
    ['ChatBox', { room_id: 101 }],
    ['Sessions'],
    ['SessionView', { session_id: 1592, type: 'video' }],
    ['Appointments'],
    ['PastAppointments'],
    ['ScheduleAppointment', { providerID: AMARA, serviceID: 1 }],
    ['ProviderProfile', { id: 13, service_id: 1 }],
    ['SwitchList', { service_id: 1 }],
    ['PreferenceForm', { service_id: 1 }],
    ['ViewPreference', { service_id: 1 }],
    ['PathwayActivityList', { serviceId: 1 }],
    ['SelectPathways', { serviceId: 4 }],
    ['Insights'],
  ],
  'a client’s days': [
    ['Home'],
    ['MealTracker'],
    ['MealTracker', { screenName: 'DietPlan' }],
    ['WaterTracker'],
    ['WeightTracker'],
    ['SleepTracker'],
    ['DiabetesTracker'],
    ['BloodPressure'],
    ['PeriodsTracker'],
    ['PregnancyTracker'],
    ['ChallengeHome'],
    ['ChallengeList'],
    ['CreateChallenge'],
    ['FitnessData'],
  ],
  'a client’s account': [
    ['AboutMe'],
    ['Corporate'],
    ['Orders'],
    ['Subscription'],
    ['Security'],
    ['Language'],
    ['VerederHome'],
    ['VerederUserDetails'],
    ['Journal'],
    ['Meditation'],
    ['MediaPlayer', { mediaId: 301 }],
    ['DiscoverMedia'],
    ['Hotline'],
    ['Community', { tag: 'therapy' }],
  ],
  'an expert’s clients': [
    ['Home'],
    ['Chat'],
    ['EHRClients'],
    ['UserDetails', client],
    ['UserStats', client],
    ['SessionNotesList', client],
    ['EHRClientInfo', { clientId: 3001 }],
    ['ClientRequests'],
    ['Sessions', { ...client, tab: 'All' }],
    ['ProviderClientPathwayView', { userId: MAYA, serviceId: 4 }],
    ['UserInsights', { userId: MAYA }],
    ['ProviderMealTracker', { user_id: 11, name: 'Tomas Reyes' }],
  ],
  'an expert’s practice': [
    ['PrescriptionList', { user_id: 11, service_id: 1 }],
    ['EditPrescription', { prescription_id: 493 }],
    ['EditPrescriptionPatient', { prescription_id: 493 }],
    ['AddPrescriptionMedicine', { medicine_id: 710, prescription_id: 493 }],
    ['Availability'],
    ['ViewProfile'],
    ['Billing'],
    ['Earnings'],
    ['Grow'],
    ['Premium'],
  ],
};

/** A generator of Lehmer's, begun by a text. */
function dice(seed: string): (sides: number) => number {
  let state = [...seed].reduce(
    (sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 2_147_483_647,
    7,
  );
  return (sides) => {
    state = ((state + 1) * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

type Field = { holder: Record<string, unknown>; name: string; path: string };
/** The fields of an answer, of long lists only those of the first rows. */
function fieldsOf(value: unknown, path = ''): Field[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.keys(value)
    .slice(0, Array.isArray(value) ? 3 : undefined)
    .flatMap((name) => {
      const holder = value as Record<string, unknown>;
      const here = `${path}.${name}`;
      return [{ holder, name, path: here }, ...fieldsOf(holder[name], here)];
    });
}

const ODD: unknown[] = [
  null,
  undefined,
  '',
  'odd',
  7,
  -1,
  1e12,
  true,
  [],
  {},
  [null],
  '2024-13-45',
];

/**
 * Changes one field of each answer, whichever address answers first: each visit can be repeated. Gives
 * what was changed, for whoever has to find the fault.
 */
function beOdd(server: LocalServer, seed: string): string[] {
  const answered: string[] = [];
  const changed: string[] = [];
  server.faults.alter = (request, answer) => {
    const before = answered.filter((one) => one === request).length;
    answered.push(request);
    const roll = dice(`${seed} ${request} ${before}`);
    const fields = fieldsOf(answer);
    const field = fields[roll(fields.length || 1)];
    const value = ODD[roll(ODD.length)];
    if (!field) return answer;
    changed.push(`${request} ${field.path} = ${JSON.stringify(value)}`);
    field.holder[field.name] = value;
    return answer;
  };
  return changed;
}

const WORDS =
  /\b(undefined|NaN|null|Infinity)\b|\[object |Invalid (Date|time)|is not a function|Cannot read|Darm!!/;

const openFor = (who: string, openApp: (options: object) => Promise<Page>) =>
  openApp(
    who.startsWith('an expert')
      ? { as: 'amara@example.com', edition: PROVIDER_APP }
      : { as: 'maya@example.com', edition: CLIENT_APP },
  );

/** Until nothing is asked for any more, and what came is drawn. */
function watch(page: Page): () => Promise<void> {
  const open = new Set<object>();
  let asked = 0;
  page.on('request', (request) => {
    asked += 1;
    open.add(request);
  });
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(end as 'requestfinished', (request) => void open.delete(request));
  }
  return async () => {
    let before = -1;
    const isAtRest = async () => {
      const isSame = asked === before;
      // What has just come may ask for more once it is drawn.
      before = open.size === 0 ? asked : -1;
      await page.evaluate(() => new Promise((drawn) => requestIdleCallback(drawn)));
      return isSame && open.size === 0;
    };
    await expect.poll(isAtRest, { intervals: [50] }).toBe(true);
  };
}

/** Every value of an answer, changed by what it is and by the name of its field. */
function each(
  answer: unknown,
  change: (value: unknown, name: string) => unknown,
  name = '',
): unknown {
  if (Array.isArray(answer)) return answer.map((one) => each(one, change, name));
  if (typeof answer !== 'object' || answer === null) return change(answer, name);
  const fields = Object.entries(answer).map(([key, value]) => [key, each(value, change, key)]);
  return Object.fromEntries(fields);
}

/** A word of the server's own, such as a state or a unit. Names and sentences begin with a capital letter. */
const isWord = (value: unknown, name: string) =>
  typeof value === 'string' && /^([a-z][a-z_-]*|[A-Z][A-Z_-]+)$/.test(value) && !/code$/.test(name);
const isCount = (value: unknown, name: string) =>
  typeof value === 'number' && !/(^|_)ids?$|I[dD]$/.test(name);

const flagsAsNumbers = (answer: unknown) =>
  each(answer, (value) => (typeof value === 'boolean' ? Number(value) : value));

/** What must not take the place of what nobody knows, and what the product says there by its own choice. */
const UNKNOWN = {
  'a word that nobody knows': {
    change: (value: unknown, name: string) => (isWord(value, name) ? 'unheard' : value),
    isMeant: (word: string) => /[a-z]/i.test(word) && !/unheard/i.test(word),
    may: [
      // Whatever else an appointment is, it does not take place.
      /rejected/i,
      /No appointments found/,
      /No active subscription found/,
      /Get Verified|^Select /,
      // A question whose kind is unknown takes one answer.
      /No preference/,
      // Without somebody's data there is no goal, and they are asked for.
      /Hey, |Help us with|Enter Your Weight|^(Kg|Kilogram|Pound)$/,
    ],
  },
  'a count that is missing': {
    change: (value: unknown, name: string) => (isCount(value, name) ? undefined : value),
    isMeant: (word: string) => /\d/.test(word),
    may: [
      /^• 0 Points$/,
      // A session that has notes has one at least.
      /^1$/,
      /^\+?\$0\.00?$/,
      // Where the trackers begin.
      /^(Target: )?(60\.00 Kg|65\.00 Kg|8h 00m|0\.00 ml)$|^5\.00 Kg more to lose$/,
    ],
  },
};

for (const [who, all] of Object.entries(SCREENS)) {
  test(`flags as 1 and 0, and what nobody knows: ${who}`, async ({ openApp, server }) => {
    // Its people go on walking.
    const screens = all.filter(([name]) => name !== 'FitnessData');
    test.setTimeout(60_000 + screens.length * 20_000);
    const page = await openFor(who, openApp);
    // No minute passes between two looks, and the app's tips are chosen at random.
    await page.clock.setFixedTime(Date.now());
    await page.addInitScript(
      (visits) => {
        Math.random = () => 0.5;
        // The first visits end in questions.
        for (const name of visits) localStorage.setItem(name, '100');
      },
      [`${CLIENT_APP}/visit_count`, `${PROVIDER_APP}/visit_count`],
    );
    const settle = watch(page);
    const read = async (before = ''): Promise<string[]> => {
      await settle();
      const text = await page.locator('body').innerText();
      return text === before ? text.split('\n') : read(text);
    };
    /** What the screens say, by their names. The start has told its part before `alter` begins. */
    const look = async (alter?: LocalServer['faults']['alter'], isFromStart = false) => {
      server.faults.alter = isFromStart ? alter : undefined;
      await page.reload();
      await openScreen(page, 'Home');
      await read();
      server.faults.alter = alter;
      const said: Record<string, string[]> = {};
      for (const [i, screen] of screens.entries()) {
        await openScreen(page, ...screen);
        said[`${i} ${screen[0]}`] = await read();
      }
      return said;
    };
    const plain = await look();
    expect(await look((_, answer) => flagsAsNumbers(answer), true)).toEqual(plain);
    for (const [what, { change, isMeant, may }] of Object.entries(UNKNOWN)) {
      for (const [screen, lines] of Object.entries(
        await look((_, answer) => each(answer, change)),
      )) {
        const known = new Set(plain[screen]?.join(' ').split(/\s+/));
        const isNew = (word: string) => isMeant(word) && !known.has(word);
        const wrong = lines.filter(
          (line) => line.split(/\s+/).some(isNew) && !may.some((one) => one.test(line)),
        );
        expect.soft(wrong, `${screen} with ${what}`).toEqual([]);
      }
    }
  });
}

for (const [who, screens] of Object.entries(SCREENS)) {
  test(`odd answers of the server: ${who}`, async ({ openApp, server }) => {
    test.setTimeout(60_000 + VISITS * screens.length * 5000);
    const page = await openFor(who, openApp);
    const falls: string[] = [];
    page.on('pageerror', ({ message }) => falls.push(`thrown: ${message}`));
    const settle = watch(page);
    await openScreen(page, 'Home');
    await settle();
    for (let visit = 0; visit < VISITS; visit += 1) {
      for (const screen of screens) {
        const seed = `${screen[0]} ${visit}`;
        const changed = beOdd(server, seed);
        await openScreen(page, ...screen);
        await settle();
        const text = await page.locator('body').innerText();
        const line = text.split('\n').find((one) => WORDS.test(one));
        if (line) falls.push(line);
        server.faults.alter = undefined;
        if (falls.length > 0) {
          expect.soft(falls, `${seed}:\n${changed.join('\n')}`).toEqual([]);
          falls.splice(0);
          await page.reload();
          await openScreen(page, 'Home');
        }
      }
    }
  });
}
