import { timeout } from '../flow/timeout';
import { isAfterSession, isMissing, ServerError } from './errors';

/** So long we look at most whether something has arrived: nobody waits longer to learn of a failure. */
export const LOOK_MS = 10_000;

/**
 * Makes a change idempotent, since its answer may get lost on the way back. Phones then ask again by
 * themselves, or the user does, and hear that it has been done already. So after a failure what the
 * server holds counts: `hasArrived` looks.
 */
export async function arrive<Answer>(
  send: () => Promise<Answer>,
  hasArrived: () => Promise<boolean>,
): Promise<Answer | undefined> {
  try {
    return await send();
  } catch (error) {
    // The next user's records say nothing about it.
    if (isAfterSession(error) || !(await timeout(LOOK_MS, hasArrived()))) throw error;
  }
}

/** For `arrive`: whether a record was taken away, or is no longer the user's. Nothing else proves it. */
export const isGone = (look: Promise<unknown>): Promise<boolean> =>
  look.then(
    () => false,
    (error) => {
      const isForbidden = error instanceof ServerError && error.statusCode === 403;
      if (isForbidden || isMissing(error)) return true;
      throw error;
    },
  );

/** Takes something away. Where it can't be looked for, it is taken away once more: what is gone is not there. */
export const takeAway = <Answer>(send: () => Promise<Answer>): Promise<Answer | undefined> =>
  arrive(send, () => send().then(() => true, isMissing));
