import type { QueryKey } from '@tanstack/react-query';
import { isMissing, mayHaveArrived } from './errors';
import { queryClient } from './queryClient';

/**
 * Takes something away: that the server has no such thing counts as success. Where no answer came, the lists
 * are read again, and show what is left.
 */
export async function takeAway<Answer>(
  send: () => Promise<Answer>,
  ...lists: QueryKey[]
): Promise<Answer | undefined> {
  try {
    return await send();
  } catch (error) {
    if (isMissing(error)) return undefined;
    if (mayHaveArrived(error)) {
      for (const queryKey of lists) void queryClient.invalidateQueries({ queryKey });
    }
    throw error;
  }
}
