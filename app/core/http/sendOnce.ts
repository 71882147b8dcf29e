import { MINUTE } from '../dates/dates';
import { store } from '../store';
import { mayHaveArrived } from './errors';
import { lookIfAllowed, lookInTime } from './look';

interface Options<Wish, Answer, Found, Before> {
  send: (wish: Wish) => Promise<Answer>;
  /** What the server holds that is equal to the wish. It stands in for the answer that got lost. */
  find: (wish: Wish, before: Before) => Promise<Found | undefined>;
  /**
   * What was there already. Only for what people do wish the same twice, such as another apple: it is read
   * before anything is sent, and `find` leaves it out.
   */
  before?: (wish: Wish) => Promise<Before>;
}

/** So long the same wish counts as another try of one that may have arrived. */
const DOUBT_MS = 5 * MINUTE;

/**
 * Makes a change idempotent: the server would store it as often as it is sent. Where no answer comes, this
 * looks once whether the wish has arrived. If that is not known either, it fails, and only the same wish
 * looks before it is sent again. Make it outside of screens, so that it also holds for a form that was left
 * and is filled in anew.
 */
export function sendOnce<Wish, Answer, Found = Answer, Before = undefined>({
  send,
  find,
  before,
}: Options<Wish, Answer, Found, Before>) {
  /** By session and wish, what was there before its first try, and until when that counts. */
  const doubts = new Map<string, { before: Before; until: number }>();
  const running = new Map<string, Promise<Answer | Found>>();
  const nameOf = (wish: Wish) => JSON.stringify([store.getState().session, wish]);
  const doubtOf = (wish: Wish) => {
    const doubt = doubts.get(nameOf(wish));
    return doubt && doubt.until > Date.now() ? doubt : undefined;
  };
  const lookBefore = async (wish: Wish) => ({ before: (await before?.(wish)) as Before });
  /** What has arrived of a try of which no answer came. */
  const arrived = async (wish: Wish) => {
    const doubt = doubtOf(wish);
    return doubt && lookIfAllowed(find(wish, doubt.before));
  };

  async function make(name: string, wish: Wish): Promise<Answer | Found> {
    const doubt = doubtOf(wish);
    const stored = await arrived(wish);
    const known = doubt ?? (await lookIfAllowed(lookBefore(wish)));
    doubts.delete(name);
    if (stored !== undefined) return stored;
    try {
      return await send(wish);
    } catch (error) {
      if (!known || !mayHaveArrived(error)) throw error;
      const found = await lookInTime(find(wish, known.before)).catch(() => undefined);
      if (found !== undefined) return found;
      // It may still be on its way.
      doubts.set(name, { before: known.before, until: Date.now() + DOUBT_MS });
      throw error;
    }
  }

  const once = (wish: Wish): Promise<Answer | Found> => {
    const name = nameOf(wish);
    const end = running.get(name) ?? make(name, wish).finally(() => running.delete(name));
    running.set(name, end);
    return end;
  };
  return Object.assign(once, { arrived });
}
