import { STORAGE } from '../core/config/constants/storage';
import { storage } from '../core/platform/storage';
import { clearTraces, endSession } from '../core/session/endSession';
import { clear_auth_tokens, save_auth_tokens } from '../core/session/tokens';
import { appActions, authActions, store, type User } from '../core/store';
import type { AuthReply } from './api';

/**
 * Keeps the tokens and turns the app to its signed-in side. In this order: that side reads the
 * stored tokens.
 */
export async function enter(user: User, token: string, refreshToken?: string): Promise<void> {
  await leaveEarlierSession(user);
  try {
    await save_auth_tokens(token, refreshToken);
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

/** Signs in with the server's answer. One without tokens signs nobody in. */
export async function signIn(
  answer: AuthReply | undefined,
  failure = 'Something failed',
): Promise<void> {
  if (!answer?.token || !answer.refresh_token) throw new Error(failure);
  await enter(answer.user, answer.token, answer.refresh_token);
}
