import { isMissing, mayHaveArrived } from './errors';

/** So long we look at most whether something has arrived: nobody waits longer to learn of a failure. */
export const LOOK_MS = 10_000;

/**
 * Takes something away. Sends it once more where no answer came, but never after a refusal. That the server
 * has no such thing counts as success: it has gone.
 */
export async function takeAway<Answer>(send: () => Promise<Answer>): Promise<Answer | undefined> {
  const isGone = (error: unknown) => {
    if (!isMissing(error)) throw error;
    return undefined;
  };
  try {
    return await send();
  } catch (error) {
    return mayHaveArrived(error) ? send().catch(isGone) : isGone(error);
  }
}
