/**
 * Sends a change whose answer may get lost on the way back. Phones then ask again by themselves, or
 * the user does, and hear that it has been done already. So after a failure what the server holds
 * counts: `hasArrived` looks.
 */
export async function arrive(
  send: () => Promise<unknown>,
  hasArrived: () => Promise<boolean>,
): Promise<void> {
  try {
    await send();
  } catch (error) {
    if (!(await hasArrived().catch(() => false))) throw error;
  }
}
