// Two phones of one user on bad networks. Answers get lost, come late or refuse; people try again, think
// of something else or sign out in between, and both phones may add the same. Each seed is another day:
// DAYS=10000 plays more of them, and DAY=17 that one alone.

const { DAYS = 100, DAY } = process.env;
const seeds = DAY ? [Number(DAY)] : Array.from({ length: Number(DAYS) }, (_, seed) => seed);

/** Chance that comes again with the same seed. */
function diceOf(seed: number) {
  let state = seed * 7919 + 1;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    const once = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((once ^ (once >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (count: number) => Math.floor(next() * count);
  const of = <Item>(all: Item[]) => all[below(all.length)] as Item;
  return { below, of, chance: (part: number) => next() < part };
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The app's modules, anew for each phone: every one has a session and a memory of its own. */
function modulesOf(edition: string) {
  Object.assign(window, { location: new URL(`http://localhost/?app=${edition}`) });
  const load = () => ({
    ...(require('../http/errors') as typeof import('../http/errors')),
    ...(require('../http/once') as typeof import('../http/once')),
    ...(require('../session/endSession') as typeof import('../session/endSession')),
    ...(require('../store') as typeof import('../store')),
  });
  let modules: ReturnType<typeof load> | undefined;
  jest.isolateModules(() => {
    modules = load();
  });
  if (!modules) throw new Error('No modules');
  return modules;
}

/** What somebody wants to have on the server. The same text with another note is a correction. */
interface Wish {
  text: string;
  note: number;
}
interface Stored extends Wish {
  id: number;
  owner: number;
  at: number;
}
const isAlike = (one: Wish) => (other: Wish) => one.text === other.text && one.note === other.note;

/** One day: what the server holds, and what becomes of each request. */
class Day {
  readonly dice;
  stored: Stored[] = [];
  faults: string[] = [];
  constructor(seed: number) {
    this.dice = diceOf(seed);
  }
  add(owner: number, { text, note }: Wish) {
    // Ids say nothing about the order.
    this.stored.push({ id: this.dice.below(1e9), owner, at: Date.now(), text, note });
  }
  /** Nor does the list. */
  idsOf(owner: number, wish: Wish) {
    const ids = this.stored.filter(isAlike(wish)).filter((one) => one.owner === owner);
    return ids.map(({ id }) => id).sort();
  }
}

class Phone {
  readonly app;
  isOffline = false;
  /** The server's last word on a wish that it has refused or taken. */
  isRefused = false;
  day = new Day(0);
  constructor(edition: string) {
    this.app = modulesOf(edition);
  }

  get owner(): number {
    return this.app.store.getState().user?.id ?? 0;
  }

  async begin(day: Day, owner: number) {
    Object.assign(this, { day, isOffline: false, isRefused: false });
    await this.app.endSession();
    this.app.store.dispatch(
      this.app.authActions.login(String(this.day.dice.below(1e9)), { id: owner }),
    );
  }

  async ask<Answer>(work: (owner: number) => Answer, isChange = false): Promise<Answer> {
    const { ConnectivityError, ServerError, SESSION_OVER, store } = this.app;
    const { dice } = this.day;
    const { session } = store.getState();
    const { owner } = this;
    const end = async (error?: Error) => {
      await pause(dice.below(200));
      if (store.getState().session !== session) throw new ServerError('', 401, SESSION_OVER);
      if (error) throw error;
    };
    const broken = new ConnectivityError('Unable to reach services');
    await pause(dice.below(200));
    const fate = dice.of([
      ...['answered', 'answered', 'answered', 'cut', 'in trouble', 'slow'],
      ...(isChange ? ['refused', 'late', 'lost', 'lost', 'stored, in trouble'] : ['answered']),
    ]);
    if (this.isOffline || fate === 'cut') await end(broken);
    if (fate === 'in trouble') await end(new ServerError('In trouble', 502));
    if (fate === 'late') {
      // It arrives, though its connection has broken. People need a moment to press again.
      setTimeout(() => work(owner), 500);
      await end(broken);
    }
    this.isRefused = fate === 'refused';
    if (fate === 'refused') await end(new ServerError('No', 400));
    const answer = work(owner);
    if (fate === 'stored, in trouble') await end(new ServerError('In trouble', 504));
    if (fate === 'lost') {
      this.isOffline = dice.chance(0.5);
      await end(broken);
    }
    if (fate === 'slow') await pause(dice.below(60_000));
    await end();
    return answer;
  }
}

type Add = (wish: Wish) => Promise<unknown>;

/** What one person wants, as often as they do: tries of one wish are one. */
interface Meant extends Wish {
  owner: number;
  since: number;
  isOpen: boolean;
}

/** Somebody who presses until it is stored, or wants something else by now. */
async function use(phone: Phone, day: Day, add: Add, all: Meant[]): Promise<void> {
  const { dice } = day;
  const { owner } = phone;
  const { session } = phone.app.store.getState();
  const own: Meant[] = [];
  const meantBy = (wish: Wish) => {
    const open = own.find((one) => one.isOpen && isAlike(one)(wish));
    if (open) return open;
    const meant = { ...wish, owner, since: Date.now(), isOpen: true };
    own.push(meant);
    all.push(meant);
    return meant;
  };
  const told = (meant: Meant) => {
    meant.isOpen = false;
    const isThere = day.stored.some(
      (one) => one.owner === owner && one.at >= meant.since && isAlike(meant)(one),
    );
    if (!isThere) day.faults.push('told as stored');
  };
  // Until somebody else has the phone.
  const isHere = () => phone.app.store.getState().session === session;
  for (let press = 0; press < 12 && isHere(); press += 1) {
    const last = own.at(-1);
    const isAgain = last?.isOpen && dice.chance(0.7);
    const wish = isAgain
      ? { text: last.text, note: last.note }
      : { text: dice.of(['a', 'b']), note: dice.below(2) };
    const meant = meantBy(wish);
    phone.isRefused = false;
    const failure = await add(wish).then(
      () => undefined,
      (error: Error) => error,
    );
    if (!isHere()) return;
    const [, text, note] = /^(.)(.) is there/.exec(failure?.message ?? '') ?? [];
    if (text) told(meantBy({ text, note: Number(note) }));
    else if (phone.isRefused) {
      meant.isOpen = false;
      if (!failure) day.faults.push('refused, and told as done');
    } else if (!failure) told(meant);
    await pause(1000 + dice.below(5000));
    phone.isOffline = dice.chance(0.2);
  }
}

async function play(seed: number, phones: Phone[], adderFor: (phone: Phone) => Add) {
  const day = new Day(seed);
  const { dice } = day;
  const all: Meant[] = [];
  const live = async (phone: Phone) => {
    const add = adderFor(phone);
    for (const owner of [1, dice.of([1, 2]), 1]) {
      await phone.begin(day, owner);
      await Promise.race([use(phone, day, add, all), pause(dice.below(200_000))]);
    }
  };
  let isOver = false;
  void Promise.all(phones.map(live)).then(() => {
    isOver = true;
  });
  while (!isOver) await jest.advanceTimersToNextTimerAsync();
  // What is still on its way belongs to this day.
  await jest.advanceTimersByTimeAsync(300_000);
  for (const one of day.stored) {
    const isSame = (other: Wish & { owner: number }) =>
      isAlike(one)(other) && one.owner === other.owner;
    const count = day.stored.filter(isSame).length;
    const wished = all.filter(isSame).length;
    if (count > wished) day.faults.push(`${count} for ${wished}`);
  }
  return day.faults;
}

jest.useFakeTimers();
const phones = ['org.zevanor.quelmo.app', 'org.zevanor.therapy'].map(
  (edition) => new Phone(edition),
);

test('what is added is there once, whatever the network does', async () => {
  const faults: [number, string[]][] = [];
  for (const seed of seeds) {
    const found = await play(seed, phones, (phone) => {
      const send = (wish: Wish) => phone.ask((owner) => phone.day.add(owner, wish), true);
      return phone.app.once<Wish, void>({
        send,
        alike: (wish) => phone.ask((owner) => phone.day.idsOf(owner, wish)),
        about: ({ text }) => text,
        changed: ({ text, note }) => `${text}${note} is there. This one, too?`,
      });
    });
    if (found.length > 0) faults.push([seed, [...new Set(found)]]);
  }
  expect(faults).toEqual([]);
}, 600_000);
