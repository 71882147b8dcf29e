/*
 * Tests the link paths, the logout and above all the refresh of an expired access token, with
 * `fetch` replaced by a fake. The refresh cases go through `makeRequest`, so they cover the way
 * from a refused request over `refreshAccessToken` to what is left in the store, the token storage
 * and the saved draft.
 */
import { makeRequest, setRefresh } from '../core/http/client';
import { storage } from '../core/platform/storage';
import { get_refresh_token, save_auth_tokens } from '../core/session/tokens';
import { authActions, store } from '../core/store';
import { logout, magicLinkPath, refreshAccessToken } from './api';

// `a%2Fb` is decoded and encoded again, so it comes out as it went in, while the slashes of
// `a/../../user` become `%2F` and cannot climb out of `/auth/token/`.
test.each([
  ['abc', '/auth/token/abc'],
  ['a%2Fb', '/auth/token/a%2Fb'],
  ['a/../../user', '/auth/token/a%2F..%2F..%2Fuser'],
  ['100%', '/auth/token/100%25'],
])('the link token %s is one segment', (token, path) => {
  expect(magicLinkPath(token)).toBe(path);
});

test.each(['', '.', '..', '%2E%2E'])('the link token "%s" leads nowhere', (token) => {
  expect(() => magicLinkPath(token)).toThrow('Something went wrong');
});

test('the server may say goodbye with a page', async () => {
  // The body is no JSON and the status is 200 by default; that status alone makes it a success.
  global.fetch = jest.fn(async () => new Response('<p>Bye'));
  expect(await logout()).toBe(true);
});

describe('when the access token has expired', () => {
  const draft = { 7: { text: 'What I have not sent yet' } };
  /** What the server says to the refresh; all else it refuses until the token is new. */
  function refreshBy(refresh: (init?: RequestInit) => Promise<Response>) {
    // Only the refresh address gets the reply under test. Other requests are answered by their
    // `x-auth-token`: 200 for `new`, 401 for anything else, which is what sets off the refresh.
    global.fetch = jest.fn(async (url, init) => {
      if (String(url).endsWith('/auth/refresh')) return refresh(init);
      const isNew = new Headers(init?.headers).get('x-auth-token') === 'new';
      return isNew ? Response.json({}) : Response.json({ error: 'EXPIRED' }, { status: 401 });
    });
  }
  const state = async () => ({
    token: store.getState().token,
    refreshToken: await get_refresh_token(),
    draft: await storage.get('draft'),
  });

  beforeEach(async () => {
    setRefresh(refreshAccessToken);
    await save_auth_tokens('old', 'refresh');
    await storage.set('draft', draft);
    store.dispatch(authActions.login('old', { id: 1 }));
  });

  test.each([400, 401, 403])('a refresh refused with %i ends the session', async (status) => {
    refreshBy(async () => Response.json({ message: 'jwt malformed' }, { status }));
    expect((await makeRequest('/things')).status).toBe(401);
    expect(await state()).toEqual({ token: null, refreshToken: undefined, draft: null });
  });

  const page = '<html>Hotel Wi-Fi</html>';
  test.each<[string, () => Promise<Response>]>([
    ['404', async () => new Response('', { status: 404 })],
    ['429', async () => Response.json({ message: 'Too many requests' }, { status: 429 })],
    ['500', async () => Response.json({ message: 'Oops' }, { status: 500 })],
    ['520', async () => new Response(page, { status: 520 })],
    ['the page of a network', async () => new Response(page)],
    ['a success without tokens', async () => Response.json({})],
    ['no answer', () => Promise.reject(new TypeError('Network request failed'))],
  ])('a refresh that meets %s keeps the session and what was written', async (_, refresh) => {
    refreshBy(refresh);
    await expect(makeRequest('/things')).rejects.toThrow('Unable to reach services');
    expect(await state()).toEqual({ token: 'old', refreshToken: 'refresh', draft });
  });

  test('a refresh that stalls is given up, and the next request asks for another', async () => {
    jest.useFakeTimers();
    // This fetch never answers by itself; it fails only when the client aborts the signal that it
    // passed along.
    refreshBy((init) => new Promise((_, fail) => init?.signal?.addEventListener('abort', fail)));
    // The expectation is attached before the clock moves, so the rejection already has a handler
    // when it comes.
    const first = expect(makeRequest('/things')).rejects.toThrow('Unable to reach services');
    await jest.advanceTimersByTimeAsync(60_000);
    await first;
    refreshBy(async () => Response.json({ token: 'new', refresh_token: 'refresh-2' }));
    expect((await makeRequest('/things')).status).toBe(200);
    jest.useRealTimers();
  });
});
