import { orNothing } from '../flow/within';
import { followSession } from '../store';
import { mayHaveArrived, SESSION_OVER, ServerError } from './errors';

/** So long what has broken off may still be on its way to the server. */
const LATE_MS = 1000;
const landed = (error: unknown) =>
  mayHaveArrived(error) && new Promise((resolve) => setTimeout(resolve, LATE_MS));

/**
 * A queue for each name: the next work of a name begins when the one before has ended, however. What waits
 * when its user signs out is not done any more: whoever has signed in meanwhile has not asked for it. With a
 * `longest` time, the next work does not wait longer for one that hangs.
 */
export function inTurn(longest?: number) {
  const last = new Map<string, Promise<unknown>>();
  return <Answer>(name: string, work: () => Promise<Answer>): Promise<Answer> => {
    const goesOn = followSession();
    const turn = Promise.resolve(last.get(name));
    const answer = turn.then(() => {
      if (!goesOn()) throw new ServerError('', 401, SESSION_OVER);
      return work();
    });
    const ended = answer.catch(landed);
    const end = turn
      .then(() => (longest ? orNothing(longest, ended) : ended))
      .finally(() => {
        if (last.get(name) === end) last.delete(name);
      });
    last.set(name, end);
    return answer;
  };
}
