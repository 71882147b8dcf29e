import { STORAGE } from '../config/constants/storage';
import { storage } from '../platform/storage';
import { clear_auth_tokens, get_access_token } from '../session/tokens';
import { appActions, initialState, type LanguagePref, type StoreState, store } from '../store';

/** What outlives a run: the session and the chosen language. */
export async function getInitialState(): Promise<Pick<StoreState, 'token' | 'language'>> {
  // Nobody is signed out because the store cannot be read.
  const stored = await storage.all().catch(() => null);
  // An iPhone keeps the tokens of an app that was deleted, and whoever installs it again may be somebody
  // else. Of the store it keeps nothing, and each sign-in writes the language there.
  if (stored && Object.keys(stored).length === 0) await clear_auth_tokens();
  return {
    token: (await get_access_token()) ?? null,
    language: (stored?.[STORAGE.language] as LanguagePref | undefined) ?? initialState.language,
  };
}

export async function hydrateStore(): Promise<void> {
  // A new window of an Android app finds it alive, with requests under way that know the session by its name.
  if (store.getState().session !== null) return;
  store.dispatch(appActions.setInitial(await getInitialState()));
}
