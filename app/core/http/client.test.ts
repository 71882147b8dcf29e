/*
 * Sends requests through a mocked `fetch` and checks what becomes of them when a token expires, a
 * session ends or the line is dead. Before each test the same user is signed in, with the tokens
 * in storage and the access token in the store as well; `setRefresh` then supplies the way to new
 * ones. The later tests run on a fake clock to measure how long a request is waited for. They must
 * start that clock before they send, or the client's timers would run on the real one.
 */
import { waitFor } from '@testing-library/react-native';
import { phone } from '../platform/phone.web';
import { storage } from '../platform/storage';
import { cookies } from '../platform/web/cookies';
import { endSession } from '../session/endSession';
import { get_access_token, get_refresh_token, save_auth_tokens } from '../session/tokens';
import { appActions, authActions, store } from '../store';
import { makeRequest, makeRequestFormData, setRefresh, type TokenPair } from './client';
import { ConnectivityError } from './errors';
import { askAnew } from './limited';
import { queryClient } from './queryClient';

const URL = 'http://localhost/things';
/**
 * The reason in the body matters as much as the status: a 401 without it leads to no refresh, as a
 * test below shows.
 */
const expired = () => Response.json({ error: 'EXPIRED' }, { status: 401 });
const sentTokens = () =>
  jest.mocked(fetch).mock.calls.map(([, init]) => new Headers(init?.headers).get('x-auth-token'));

beforeEach(async () => {
  // A new mock for each test, so that counts of calls start at zero.
  global.fetch = jest.fn();
  await save_auth_tokens('old', 'refresh-1');
  store.dispatch(authActions.login('old', { id: 1 }));
});

/** A server that takes each refresh token once and only the newest access token. */
function serve() {
  // In round 0 every token counts as expired, `old` too. The first refresh takes `refresh-1` and
  // gives `new-1` with `refresh-2`; from then on `refresh-1` throws.
  let round = 0;
  jest.mocked(fetch).mockImplementation(async (_url, init) => {
    const token = new Headers(init?.headers).get('x-auth-token');
    return token === `new-${round}` && round > 0 ? Response.json({ ok: true }) : expired();
  });
  const refresh = jest.fn(async () => {
    if ((await get_refresh_token()) !== `refresh-${round + 1}`) throw new Error('Used already');
    round += 1;
    return { token: `new-${round}`, refresh_token: `refresh-${round + 1}` };
  });
  setRefresh(refresh);
  return refresh;
}

test('requests that meet an expired token at the same time share one refresh', async () => {
  const refresh = serve();
  const answers = await Promise.all([1, 2, 3].map(() => makeRequest(URL, 'POST', { a: 1 })));
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect([store.getState().token, await get_access_token(), await get_refresh_token()]).toEqual([
    'new-1',
    'new-1',
    'refresh-2',
  ]);
  // The session goes on; whoever is bound to it is not started anew.
  expect(store.getState().session).toBe('old');
});

test('a request that was sent before another one refreshed takes the new token', async () => {
  const refresh = serve();
  let answerLate: (response: Response) => void = () => {};
  jest.mocked(fetch).mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)));
  const late = makeRequest(URL);
  await makeRequest(URL);
  // This 401 speaks of `old`, but `new-1` is in place by now. Sending again with the current token
  // is enough, and a second refresh would be wasted.
  answerLate(expired());
  expect((await late).status).toBe(200);
  expect(refresh).toHaveBeenCalledTimes(1);
});

test('a second 401 reaches the caller', async () => {
  jest.mocked(fetch).mockImplementation(async () => expired());
  setRefresh(async () => ({ token: 'new', refresh_token: 'r' }));
  expect((await makeRequest(URL)).status).toBe(401);
  // One repetition with the new token and no more: a server that refuses every token would
  // otherwise keep the client in a loop.
  expect(sentTokens()).toEqual(['old', 'new']);
});

test('a refused refresh ends the session, whatever else fails, and says so', async () => {
  jest.mocked(fetch).mockImplementation(async () => expired());
  setRefresh(() => Promise.reject(new Error('Refused')));
  await storage.set('visit_count', 3);
  // One step of the clearing fails, and the checks below demand that storage, push token and
  // notifications are dealt with all the same.
  jest.spyOn(cookies, 'clear').mockRejectedValueOnce(new Error('There is no web view'));
  phone.show({ by: 'system', id: 'a', title: 'You have a new message', body: '', data: {} });
  const token = phone.pushToken;
  const answer = await makeRequest(URL);
  expect([answer.status, await answer.json()]).toMatchObject([
    401,
    { message: 'Your session has expired. Please login again' },
  ]);
  expect(store.getState().token).toBeNull();
  expect(await storage.all()).toEqual({});
  expect(phone.pushToken).not.toBe(token);
  expect(phone.notifications).toEqual([]);
});

/**
 * Unlike `EXPIRED`, this answer ends the session without an attempt to refresh, provided that it
 * was given to the current token.
 */
const over = () => Response.json({ code: 'AUTH401', message: 'No session' }, { status: 401 });

test('a session that the server calls over ends, but not because of a token replaced meanwhile', async () => {
  const refresh = serve();
  let answerLate: (response: Response) => void = () => {};
  jest.mocked(fetch).mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)));
  const late = makeRequest(URL);
  await makeRequest(URL);
  // The refusal was meant for `old`. Ending the session here would sign out a user who already
  // holds the valid `new-1`.
  answerLate(over());
  expect((await late).status).toBe(200);
  expect(refresh).toHaveBeenCalledTimes(1);

  jest.mocked(fetch).mockImplementation(async () => over());
  const answer = await makeRequest(URL);
  expect(await answer.json()).toMatchObject({
    message: 'Your session has expired. Please login again',
  });
  expect([store.getState().token, await get_refresh_token()]).toEqual([null, undefined]);
  // Without a session it is an answer like any other.
  await storage.set('language', { prefix: 'de' });
  expect(await (await makeRequest(URL)).json()).toMatchObject({ message: 'No session' });
  expect(await storage.get('language')).toEqual({ prefix: 'de' });
});

test('signing out while the refresh runs wins', async () => {
  jest.mocked(fetch).mockImplementation(async () => expired());
  // The user signs out before the refresh gives its pair. Storing that pair would bring the ended
  // session back to life.
  setRefresh(async () => {
    await save_auth_tokens('', undefined);
    store.dispatch(appActions.resetStore());
    return { token: 'zombie', refresh_token: 'zombie' };
  });
  await makeRequest(URL);
  expect([store.getState().token, await get_refresh_token()]).toEqual([null, undefined]);
});

test('what was asked for one user neither reaches the next one nor is sent in their name', async () => {
  const refresh = serve();
  const answers: ((response: Response | Promise<Response>) => void)[] = [];
  jest.mocked(fetch).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const [read, write] = [makeRequest(URL), makeRequest(URL, 'POST', { text: 'For my diary' })];
  const broken = makeRequest(URL, 'POST', { text: 'For my doctor' });
  // All three must have reached `fetch` before the session ends, since what is tested is an answer
  // on its way.
  await waitFor(() => expect(answers).toHaveLength(3));
  await endSession();
  await save_auth_tokens('next', 'refresh-next');
  store.dispatch(authActions.login('next', { id: 2 }));
  answers[0]?.(Response.json({ secret: 'of the first user' }));
  answers[1]?.(expired());
  // Resolving with a rejected promise makes `fetch` itself fail. Even a broken line is then
  // reported as the 401 of an ended session.
  answers[2]?.(Promise.reject(new TypeError('Network request failed')));

  expect((await read).status).toBe(401);
  expect((await write).status).toBe(401);
  expect((await broken).status).toBe(401);
  // Still the three first calls: the expired write was not repeated, which would have put it under
  // the next user's token.
  expect(fetch).toHaveBeenCalledTimes(3);
  expect(refresh).not.toHaveBeenCalled();
  expect(store.getState().token).toBe('next');
});

test.each([
  ['another reason', '{"error":"BLOCKED"}'],
  ['no JSON', '<html>'],
])('a 401 with %s is no expired token', async (_, text) => {
  const refresh = jest.fn();
  setRefresh(refresh);
  jest.mocked(fetch).mockResolvedValue(new Response(text, { status: 401 }));
  const answer = await makeRequest(URL);
  // The caller still gets the whole text, so the client's search for a reason must not use up the
  // body.
  expect([answer.status, await answer.text()]).toEqual([401, text]);
  expect(refresh).not.toHaveBeenCalled();
});

/** Never ends by itself; the first part of its body, if any, arrives. */
const stalled = (part?: string) => (_url: unknown, init?: RequestInit) =>
  new Promise<Response>((answer, fail) => {
    const signal = init?.signal as AbortSignal;
    // Not even the headers come, and the abort makes `fetch` reject. With a part, the response
    // arrives at once and the abort breaks its body instead.
    if (part === undefined) return signal.addEventListener('abort', fail);
    const start = (body: ReadableStreamDefaultController) => {
      body.enqueue(new TextEncoder().encode(part));
      signal.addEventListener('abort', () => body.error(signal.reason));
    };
    answer(new Response(new ReadableStream({ start })));
  });

/** How many seconds pass until the user reads that nothing came. */
async function patienceOf(answer: Promise<Response>): Promise<number> {
  const begin = Date.now();
  // The handler is attached before the clock moves, so the rejection is not left unhandled. Any
  // other error gives `false`, which ends as 0 seconds and fails the comparison.
  const end = answer.catch((error) => error instanceof ConnectivityError && Date.now() - begin);
  // Twice the longest patience in the table, which is 300 seconds.
  await jest.advanceTimersByTimeAsync(600_000);
  return Number(await end) / 1000;
}

const ask = () => makeRequest(URL);
const change = () => makeRequest(URL, 'POST', { a: 1 });
// The first part of an answer extends the patience for a question from 60 to 300 seconds, but that
// for a change stays at 60.
test.each([
  ['a question', 60, undefined, ask],
  ['a question whose answer has begun', 300, '{"sub":[', ask],
  ['a change', 60, undefined, change],
  ['a change whose answer has begun', 60, '{"sub":[', change],
  ['a change that holds the whole app', 30, undefined, () => holdingAll(change)],
])('on a dead line %s is given up after %i seconds', async (_, seconds, part, send) => {
  jest.useFakeTimers();
  jest.mocked(fetch).mockImplementation(stalled(part));
  expect(await patienceOf(send())).toBe(seconds);
  jest.useRealTimers();
});

/** As `final` of `useChange` does. */
const holdingAll = (mutationFn: () => Promise<Response>) =>
  queryClient
    .getMutationCache()
    .build(queryClient, { mutationFn, meta: { final: 'Please wait' } })
    .execute(undefined);

test('when the line is back, a question that has met ten seconds of silence is asked anew', async () => {
  jest.useFakeTimers();
  const asked: unknown[] = [];
  // Four requests go out while the line is dead. The fifth is already in the list when this is
  // asked, so it is the first to get an answer.
  const isBack = () => asked.length > 4;
  jest.mocked(fetch).mockImplementation((url, init) => {
    asked.push(url);
    if (isBack()) return Promise.resolve(new Response('"Here"'));
    return stalled(url === '/large' ? '{' : undefined)(url, init);
  });
  const silent = makeRequest('/silent');
  const others = [makeRequest('/large'), makeRequest('/change', 'POST')];
  await jest.advanceTimersByTimeAsync(5000);
  // Has waited five seconds when `askAnew` runs, too short a silence to be asked again.
  others.push(makeRequest('/young'));
  await jest.advanceTimersByTimeAsync(5000);
  askAnew();
  expect(await (await silent).json()).toBe('Here');
  expect(asked).toEqual(['/silent', '/large', '/change', '/young', '/silent']);
  // Collects the rejections before the clock moves. `/large` has the longest to go, 290 of its 300
  // seconds.
  const ends = Promise.allSettled(others);
  await jest.advanceTimersByTimeAsync(300_000);
  expect((await ends).map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  jest.useRealTimers();
});

const photo = new FormData();
photo.append('file', new Blob(['7'.repeat(700_000)]), 'photo.jpg');
// 2,000,000 bytes at 8,000 a second take 250 seconds; the 700,000 of the photo take 87.5, rounded
// up to 88. Both are beyond the 60 seconds that a small change gets.
test.each([
  ['a text of megabytes', () => makeRequest(URL, 'POST', { data: '7'.repeat(2_000_000) }), 250],
  ['a photo', () => makeRequestFormData(URL, photo), 88],
])('%s has the time that a line of 8 kB/s takes for it', async (_, send, seconds) => {
  jest.useFakeTimers();
  jest.mocked(fetch).mockImplementation(async (_url, init) => {
    await new Promise((arrived) => setTimeout(arrived, seconds * 1000));
    // Fails the test if the client gave up while the body was still on its way.
    init?.signal?.throwIfAborted();
    return new Response('{}');
  });
  const answer = send();
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  expect((await answer).status).toBe(200);
  jest.useRealTimers();
});

test('a change whose user has read that no answer came is not sent when its new token comes', async () => {
  jest.useFakeTimers();
  let sent = 0;
  jest.mocked(fetch).mockImplementation(async (_url, init) => {
    // Throws before the count, so `sent` leaves out a request that was already aborted.
    init?.signal?.throwIfAborted();
    sent += 1;
    return expired();
  });
  let refreshed: (pair: TokenPair) => void = () => {};
  setRefresh(() => new Promise((resolve) => (refreshed = resolve)));
  const answer = expect(makeRequest(URL, 'DELETE')).rejects.toThrow('No answer came');
  await jest.advanceTimersByTimeAsync(60_000);
  await answer;
  // The late pair is still stored for the session, but the DELETE stays unsent: its user has been
  // told that it failed and may have acted on that.
  refreshed({ token: 'new', refresh_token: 'refresh-2' });
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().token).toBe('new');
  expect(sent).toBe(1);
  jest.useRealTimers();
});

test('what hangs ends with its session, and leaves the line to the next user', async () => {
  jest.mocked(fetch).mockImplementation(stalled());
  const answer = makeRequest(URL, 'POST', { a: 1 });
  // The request has to hang in `fetch` first; from there only the abort of its signal can release
  // it.
  await waitFor(() => expect(fetch).toHaveBeenCalled());
  await endSession();
  expect((await answer).status).toBe(401);
});
