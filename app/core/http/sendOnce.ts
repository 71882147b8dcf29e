import { timeout } from '../flow/timeout';
import { onSessionEnd } from '../session/endSession';
import { mayHaveArrived } from './errors';
import { inTurn } from './inTurn';
import { LOOK_MS } from './takeAway';

interface Options<Wish, Answer, Found, Before> {
  send: (wish: Wish) => Promise<Answer>;
  /** What the server holds that is equal to the wish. It stands in for the answer that got lost. */
  find: (wish: Wish, before: Before) => Promise<Found | undefined>;
  /**
   * What was there already. Only for what people do wish the same twice, such as another apple: it is read
   * before anything is sent, and `find` leaves it out.
   */
  before?: (wish: Wish) => Promise<Before>;
  /** Where it serves several, whom or what a wish is for: nobody is asked about another client's. */
  about?: (wish: Wish) => unknown;
}

/** Told in place of sending: an earlier wish has arrived after all, and its user wants another by now. */
export class EarlierWish extends Error {
  /** The one that has arrived. */
  wish: unknown;
  constructor(wish: unknown) {
    super('What you sent before has arrived after all. Do you need this, too?');
    this.wish = wish;
  }
}

/**
 * Sends what the server would store as often as it is sent, and stores it once. Where no answer comes, it
 * looks whether the wish has arrived; if that is not known either, the next press looks before it sends.
 * Make it outside of screens, so that it also holds for a form that was left and is filled in anew.
 */
export function sendOnce<Wish, Answer, Found = Answer, Before = undefined>({
  send,
  find,
  before,
  about,
}: Options<Wish, Answer, Found, Before>) {
  /** Wishes that have left, of which nobody knows whether they have arrived. */
  const doubts = new Map<string, { wish: Wish; before: Before }>();
  const running = new Map<string, Promise<Answer | Found>>();
  const queue = inTurn();
  const subjectOf = (wish: Wish) => JSON.stringify(about?.(wish)) ?? '';
  onSessionEnd(() => {
    doubts.clear();
    running.clear();
  });

  async function make(name: string, wish: Wish): Promise<Answer | Found> {
    const own = doubts.get(name);
    const stored = own && (await find(wish, own.before));
    if (stored !== undefined) {
      doubts.delete(name);
      return stored;
    }
    for (const [other, doubt] of doubts) {
      if (other === name || subjectOf(doubt.wish) !== subjectOf(wish)) continue;
      const hasArrived = (await find(doubt.wish, doubt.before)) !== undefined;
      doubts.delete(other);
      if (hasArrived) throw new EarlierWish(doubt.wish);
    }
    const doubt = own ?? { wish, before: (await before?.(wish)) as Before };
    doubts.set(name, doubt);
    try {
      const answer = await send(wish);
      doubts.delete(name);
      return answer;
    } catch (error) {
      const found = mayHaveArrived(error)
        ? await timeout(LOOK_MS, find(wish, doubt.before))
        : undefined;
      // What has not been found may still be on its way.
      if (found !== undefined || !mayHaveArrived(error)) doubts.delete(name);
      if (found === undefined) throw error;
      return found;
    }
  }

  return (wish: Wish): Promise<Answer | Found> => {
    const name = JSON.stringify(wish);
    const end =
      running.get(name) ??
      queue(subjectOf(wish), () => make(name, wish)).finally(() => {
        if (running.get(name) === end) running.delete(name);
      });
    running.set(name, end);
    return end;
  };
}
