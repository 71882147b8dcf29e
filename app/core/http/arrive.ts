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
    if (!(await hasArrived().catch(() => false))) throw error;
  }
}

/**
 * The same for what the server takes once and refuses when it is there already: an earlier one does
 * not pass for this one.
 */
export async function arriveNew<Answer>(
  send: () => Promise<Answer>,
  isThere: () => Promise<boolean>,
): Promise<Answer | undefined> {
  const wasThere = await isThere().catch((error) => {
    // What somebody has asked for must not be done for the next user.
    if (isAfterSession(error)) throw error;
    return true;
  });
  return arrive(send, async () => !wasThere && (await isThere()));
}
