/*
 * Checks what a new run or a new window takes over from the last one, using the real store and
 * token functions. Both tests write tokens first and then read the state back.
 */
import { STORAGE } from '../config/constants/storage';
import { storage } from '../platform/storage';
import { get_refresh_token, save_auth_tokens } from '../session/tokens';
import { authActions, store } from '../store';
import { getInitialState, hydrateStore } from './hydrate';

const language = { display: 'German', prefix: 'de' };

test('who installs the app again is not signed in as whoever had deleted it', async () => {
  await save_auth_tokens('token', 'refresh');
  await storage.set(STORAGE.language, language);
  expect(await getInitialState()).toEqual({ token: 'token', language });

  // With the read failing once, stored is null rather than empty, so the tokens are kept.
  jest.spyOn(storage, 'all').mockRejectedValueOnce(new Error('The disk is busy'));
  expect((await getInitialState()).token).toBe('token');

  // An empty store counts as a new installation, and both tokens go.
  await storage.clear();
  expect((await getInitialState()).token).toBeNull();
  expect(await get_refresh_token()).toBeUndefined();
});

test('a session goes on in a new window, though its token was renewed', async () => {
  store.dispatch(authActions.login('first', { id: 7 }));
  // Renewal changes the token but not the session's name, and hydrateStore returns early because a
  // session exists.
  store.dispatch(authActions.setToken('second'));
  await save_auth_tokens('second', 'refresh');
  await hydrateStore();
  expect(store.getState()).toMatchObject({ session: 'first', token: 'second', user: { id: 7 } });
});
