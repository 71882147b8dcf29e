import { STORAGE } from '../core/config/constants/storage';
import { storage } from '../core/platform/storage';
import { clearTraces, endSession } from '../core/session/endSession';
import { clear_auth_tokens, save_auth_tokens } from '../core/session/tokens';
import { appActions, authActions, store, type User } from '../core/store';

interface Entry {
  user: User;
  token: string;
  refresh_token?: string;
}

/** How many ways to sign in were tried since the app was started. */
let tries = 0;

/**
 * Signs in with what `ask` brings, and says whether it did: an answer can come late. Whoever has tried another
 * way since gets in by that one alone: after a stalled line the answers to both come at once. And nobody is
 * signed in who does not want it any more.
 */
export async function signIn(ask: () => Promise<Entry>, isWanted = () => true): Promise<boolean> {
  tries += 1;
  const own = tries;
  const entry = await ask();
  if (own !== tries || !isWanted()) return false;
  await enter(entry);
  return true;
}

/** Turns the app to its signed-in side, which reads the stored tokens. */
async function enter({ user, token, refresh_token }: Entry): Promise<void> {
  await leaveEarlierSession(user);
  try {
    await save_auth_tokens(token, refresh_token);
  } catch (error) {
    // Half a pair must not sign anybody in at the next start.
    await clear_auth_tokens().catch(() => {});
    throw error;
  }
  store.dispatch(authActions.login(token, user));
}

/** A start that the server refused shows the sign-in, and leaves all of the user before as it was. */
async function leaveEarlierSession({ id }: User): Promise<void> {
  const { session, language } = store.getState();
  // It may be the same user, who was writing something.
  if (session !== null) await endSession(undefined, true);
  await clearTraces(id);
  // They have just signed in in this language.
  await storage.set(STORAGE.language, language).catch(() => {});
  store.dispatch(appActions.setlanguage(language));
}
