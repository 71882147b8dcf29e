import { onSessionEnd } from '../session/endSession';
import { isAfterSession } from './errors';

/**
 * Sends a change whose answer may get lost on the way back. Phones then ask again by themselves, or
 * the user does, and hear that it has been done already. So after a failure what the server holds
 * counts: `hasArrived` looks.
 */
export async function arrive<Answer>(
  send: () => Promise<Answer>,
  hasArrived: () => Promise<boolean>,
): Promise<Answer | undefined> {
  try {
    return await send();
  } catch (error) {
    // The next user's records say nothing about it.
    if (isAfterSession(error) || !(await hasArrived().catch(() => false))) throw error;
  }
}

/** What has been sent without that anybody could look afterwards whether it is there. */
const doubtful = new Set<string>();
onSessionEnd(() => doubtful.clear());

/**
 * The same for what the server takes once and refuses when it is there already: an earlier one does
 * not pass for this one. While the connection is broken nobody can look, so the next try of the same
 * `wish` looks first.
 */
export async function arriveNew<Answer>(
  wish: string,
  send: () => Promise<Answer>,
  isThere: () => Promise<boolean>,
): Promise<Answer | undefined> {
  const mayBeOurs = doubtful.has(wish);
  const wasThere = await isThere().catch((error) => {
    // Without a look the user would hear that it is there already. And what somebody has asked for
    // must not be done for the next user.
    if (mayBeOurs || isAfterSession(error)) throw error;
    return true;
  });
  doubtful.delete(wish);
  if (mayBeOurs && wasThere) return undefined;
  return arrive(send, async () => {
    if (wasThere) return false;
    doubtful.add(wish);
    const isHere = await isThere();
    doubtful.delete(wish);
    return isHere;
  });
}
