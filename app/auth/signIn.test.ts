/*
 * Runs `signIn` and `finishSignOn` against the real store, storage and query cache, and looks at
 * what the next user would find there. That state is shared by the tests, so each one first
 * dispatches the start that it needs. Only the server's answers are made up, by `asNoah` or a
 * replaced `fetch`.
 */
import { queryClient } from '../core/http/queryClient';
import { phone } from '../core/platform/phone.web';
import { storage } from '../core/platform/storage';
import { cookies } from '../core/platform/web/cookies';
import { get_refresh_token, save_auth_tokens, write_secret } from '../core/session/tokens';
import { appActions, authActions, store } from '../core/store';
import { signIn } from './signIn';
import { finishSignOn } from './sso/finishSignOn';
import { VERIFIER } from './sso/initiateSSO';

/**
 * Has another id than the writer of the stored drafts, user 1, so those drafts must not survive
 * this sign-in.
 */
const noah = { id: 2, name: 'Noah', email: '', image: '', pendingCorporateOrders: [] };
const asNoah = async () => ({ user: noah, token: 'second', refresh_token: 'refresh-2' });

test.each([
  ['while the app ran', authActions.login('first', { id: 1 })],
  ['as the app started', appActions.setInitial({ token: 'first' })],
])(
  'who signs in after a session that was refused %s meets nothing of the user before',
  async (_, start) => {
    store.dispatch(start);
    store.dispatch(appActions.setlanguage({ prefix: 'de', display: 'German' }));
    await save_auth_tokens('first', 'refresh-1');
    await storage.set('visit_count', 3);
    await storage.set('written/chat', { userId: 1, drafts: { 7: { text: 'For my therapist' } } });
    queryClient.setQueryData(['journal'], 'written by the first user');

    await signIn(asNoah);
    expect(queryClient.getQueryData(['journal'])).toBeUndefined();
    expect([store.getState().user?.id, store.getState().session]).toEqual([2, 'second']);
    expect(await get_refresh_token()).toBe('refresh-2');
    // But the language stays, in which the sign-in was read just now.
    const language = { prefix: 'de', display: 'German' };
    // Compares the whole storage and not single keys, so anything else left behind fails the test,
    // be it the visit count or the draft.
    expect(await storage.all()).toEqual({ language });
    expect(store.getState().language).toEqual(language);
  },
);

test('an app that was closed while it signed somebody out leaves nothing to the next', async () => {
  // Starts without a session, so `signIn` skips `endSession` and the draft, the notification and
  // the cookies have to go by `clearTraces`.
  store.dispatch(appActions.setInitial({ token: null }));
  await storage.set('written/chat', { userId: 1, drafts: { 7: { text: 'For my therapist' } } });
  phone.show({ by: 'system', id: 'a', title: 'You have a new message', body: '', data: {} });
  const forget = jest.spyOn(cookies, 'clear');
  await signIn(asNoah);
  expect(Object.keys(await storage.all())).toEqual(['language']);
  expect(phone.notifications).toEqual([]);
  expect(forget).toHaveBeenCalled();
});

test('a sign-on is finished after a refused start, too', async () => {
  store.dispatch(appActions.setInitial({ token: 'first' }));
  // `finishSignOn` reads this before it asks the server, and throws when it is missing.
  await write_secret(VERIFIER, 'secret');
  const answer = { token: 'third', refresh_token: 'refresh-3', user: noah };
  global.fetch = jest.fn(async () => Response.json(answer));
  // The first call enters its work in the map before it waits for anything, so the second finds it
  // and joins. Hence one request for two calls.
  await Promise.all([finishSignOn('code'), finishSignOn('code')]);
  expect(store.getState().session).toBe('third');
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('answers that come at once, after a stalled line, let in who has signed in by the last way', async () => {
  store.dispatch(appActions.resetStore());
  const given = { user: { ...noah, id: 3 }, token: 'given-up', refresh_token: 'refresh-given-up' };
  // Both calls raise the counter before either answer is read. The first then holds a number one
  // below the current count and returns false without storing its tokens.
  expect(await Promise.all([signIn(async () => given), signIn(asNoah)])).toEqual([false, true]);
  expect([store.getState().session, await get_refresh_token()]).toEqual(['second', 'refresh-2']);
});
