import type { Kind } from '../kinds';
import { isMissing } from './errors';

/**
 * For what a user may not have yet. That the server knows of no such thing, or answers without content, says
 * so and is no failure: the first one can be entered. What the reading has for a missing value stands in.
 */
export async function orNone<T>(reading: Kind<T>, asked: Promise<unknown>): Promise<T> {
  const answer = await asked.catch((error) => {
    if (isMissing(error)) return null;
    throw error;
  });
  return answer === null ? reading.otherwise() : reading(answer);
}
