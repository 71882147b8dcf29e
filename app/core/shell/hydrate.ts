import { STORAGE } from '../config/constants/storage';
import { storage } from '../platform/storage';
import { get_access_token } from '../session/tokens';
import { appActions, initialState, type LanguagePref, type StoreState, store } from '../store';

/** What outlives a run: the session and the chosen language. */
export async function getInitialState(): Promise<Pick<StoreState, 'token' | 'language'>> {
  // Nobody is signed out because the language cannot be read.
  const stored = await storage.all().catch((): Record<string, unknown> => ({}));
  return {
    token: (await get_access_token()) ?? null,
    language: (stored[STORAGE.language] as LanguagePref | undefined) ?? initialState.language,
  };
}

export async function hydrateStore(): Promise<void> {
  store.dispatch(appActions.setInitial(await getInitialState()));
}
