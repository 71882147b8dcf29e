import { timeout } from '../flow/timeout';
import { onSessionEnd } from '../session/endSession';
import { store } from '../store';
import { LOOK_MS } from './arrive';
import { isAfterSession, isRefusal, SESSION_OVER, ServerError } from './errors';

export type Id = number | string;

interface Ways<Wish, Answer, Found> {
  send: (wish: Wish) => Promise<Answer>;
  /**
   * What the server holds that is the same in all that is sent. Anything less may be another one. Looking
   * again, it is given what there was before the first try.
   */
  alike: (wish: Wish, before?: Id[]) => Promise<Id[]>;
  /** Two wishes about the same are tries of one. Without it only equal wishes are. */
  about?: (wish: Wish) => string;
  /** Stands in for an answer that got lost. */
  found?: (id: Id) => Found;
  /**
   * An earlier try has arrived after all, but the user wants something else by now. A text is told in
   * place of sending that, and asks whether it is needed, too: who wants both presses once more.
   */
  changed?: (earlier: Wish, id: Id) => unknown;
  /** The server refuses a repeat, so a refusal may speak of this very wish: phones repeat by themselves. */
  isTakenOnce?: true;
}

/** What became of an earlier try, told in place of sending another one. */
export class EarlierWish extends Error {}

/** It has left, and nobody knows yet whether it has arrived. */
interface Try<Wish> {
  wish: Wish;
  /** What was alike before, and so is none of it. */
  before: Id[];
}

const textOf = (wish: unknown) => JSON.stringify(wish);

/**
 * Stores no duplicates of what the server would store as often as it is sent: once for each wish, though
 * an answer gets lost and the user tries again. Made outside of screens, so that a try outlives its own.
 *
 * Only what is there now and was not before the first try counts as arrived. So nothing leaves while
 * nobody can look, and the next try looks first. A clear refusal ends a wish, and so does the session.
 */
export function once<Wish, Answer, Found = undefined>(ways: Ways<Wish, Answer, Found>) {
  const { send, alike, about = textOf, found, changed, isTakenOnce } = ways;
  const doubtful = new Map<string, Try<Wish>>();
  const running = new Map<string, { text: string; end: Promise<Answer | Found> }>();
  onSessionEnd(() => {
    doubtful.clear();
    running.clear();
  });

  const arrived = async ({ wish, before }: Try<Wish>) =>
    (await alike(wish, before)).find((id) => !before.includes(id));

  async function make(wish: Wish, isOver: () => boolean): Promise<Answer | Found> {
    const name = about(wish);
    const settle = (id: Id) => {
      doubtful.delete(name);
      return found?.(id) as Found;
    };
    const earlier = doubtful.get(name);
    const isSame = earlier && textOf(earlier.wish) === textOf(wish);
    const id = earlier && (await arrived(earlier));
    if (earlier && id !== undefined) {
      if (isSame) return settle(id);
      const question = await changed?.(earlier.wish, id);
      doubtful.delete(name);
      if (typeof question === 'string') throw new EarlierWish(question);
    }
    const own = { wish, before: isSame ? earlier.before : await alike(wish) };
    // Whoever has signed in meanwhile has not asked for it.
    if (isOver()) throw new ServerError('', 401, SESSION_OVER);
    doubtful.set(name, own);
    try {
      const answer = await send(wish);
      doubtful.delete(name);
      return answer;
    } catch (error) {
      if (isAfterSession(error)) throw error;
      const isRefused = isRefusal(error);
      const stored = isRefused && !isTakenOnce ? undefined : await timeout(LOOK_MS, arrived(own));
      if (stored !== undefined) return settle(stored);
      // What else has not been found may still be on its way.
      if (isRefused) doubtful.delete(name);
      throw error;
    }
  }

  return (wish: Wish): Promise<Answer | Found> => {
    const { session } = store.getState();
    const [name, text] = [about(wish), textOf(wish)];
    const other = running.get(name);
    // Who has left a slow form and fills it in anew means the same.
    if (other?.text === text) return other.end;
    const end = Promise.resolve(other?.end.catch(() => {}))
      .then(() => make(wish, () => store.getState().session !== session))
      .finally(() => {
        if (running.get(name)?.end === end) running.delete(name);
      });
    running.set(name, { text, end });
    return end;
  };
}
