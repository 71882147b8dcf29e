// For tests of what must hold whatever a network does: phones, each with the app's modules of its own, and
// a server that they reach or not.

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

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The app's modules, anew for each phone: every one has a session and a memory of its own. */
function modulesOf(edition: string) {
  Object.assign(window, { location: new URL(`http://localhost/?app=${edition}`) });
  const load = () => ({
    ...(require('../app/provider/clients/templates/saver') as typeof import('../app/provider/clients/templates/saver')),
    ...(require('../app/trackers/unsent/unsentChanges') as typeof import('../app/trackers/unsent/unsentChanges')),
    ...(require('../app/core/http/errors') as typeof import('../app/core/http/errors')),
    ...(require('../app/core/http/saveOver') as typeof import('../app/core/http/saveOver')),
    ...(require('../app/core/platform/storage') as typeof import('../app/core/platform/storage')),
    ...(require('../app/core/session/endSession') as typeof import('../app/core/session/endSession')),
    ...(require('../app/core/store') as typeof import('../app/core/store')),
  });
  let modules: ReturnType<typeof load> | undefined;
  jest.isolateModules(() => {
    modules = load();
  });
  if (!modules) throw new Error('No modules');
  return modules;
}

/** What somebody wants to have on the server. */
export interface Wish {
  text: string;
  note: number;
}
interface Stored extends Wish {
  id: number;
  owner: number;
  at: number;
}

/** One day on bad networks: what the server holds, and what becomes of each request. */
export class Day {
  readonly dice;
  stored: Stored[] = [];
  faults: string[] = [];
  /** From now on every request is answered. */
  isCalm = false;
  constructor(seed: number) {
    this.dice = diceOf(seed);
  }
  add(owner: number, { text, note }: Wish) {
    // Ids say nothing about the order.
    this.stored.push({ id: this.dice.below(1e9), owner, at: Date.now(), text, note });
  }
}

export class Phone {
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
    const fate = this.day.isCalm
      ? 'answered'
      : dice.of([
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

/** Plays a day to its end. Jest's clock is a false one. */
export async function toItsEnd(...lives: Promise<unknown>[]): Promise<void> {
  let isOver = false;
  void Promise.all(lives).then(() => {
    isOver = true;
  });
  while (!isOver) await jest.advanceTimersToNextTimerAsync();
  // What is still on its way belongs to this day.
  await jest.advanceTimersByTimeAsync(300_000);
}
