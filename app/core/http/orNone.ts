import type { QueryKey } from '@tanstack/react-query';
import type { Kind } from '../kinds';
import { isMissing } from './errors';
import { queryClient } from './queryClient';

/**
 * For what a user may not have yet. That the server knows of no such thing, or answers without content, says
 * so and is no failure: the first one can be entered. What the reading has for a missing value stands in.
 *
 * `saved` names the query of what is saved whole, and never taken away: once it was there, it stays. A
 * gateway that has lost its server says 404 as well, and the next save would replace it by its changes alone.
 */
export async function orNone<T>(
  reading: Kind<T>,
  asked: Promise<unknown>,
  saved?: QueryKey,
): Promise<T> {
  const answer = await asked.catch((error) => {
    if (isMissing(error)) return null;
    throw error;
  });
  if (answer !== null) return reading(answer);
  return (saved && queryClient.getQueryData<T>(saved)) ?? reading.otherwise();
}
