/*
 * Drives the start of a session against a mocked `fetch` and reads the outcome mostly from the
 * shared store. Many of the tests turn on order: which answer comes first, what arrives after the
 * session has ended, and which start a later one may take over. Store and query cache are shared
 * by the tests, so several begin with `endSession` or a login of their own.
 */
import { render, waitFor } from '@testing-library/react-native';
import { messagesOf } from '../../chat/messagesOf';
import { SnackbarHost } from '../../ui/snackbar';
import { queryClient } from '../http/queryClient';
import { push } from '../platform/notices/push';
import { phone } from '../platform/phone.web';
import { storage } from '../platform/storage';
import type { SubscriptionInfo } from '../session/api';
import { endSession } from '../session/endSession';
import { followPushToken } from '../session/pushToken';
import { save_auth_tokens } from '../session/tokens';
import { authActions, type ChatMessage, chatActions, store } from '../store';
import { hydrateStore } from './hydrate';
import { afterStart, beginSession, sessionStart, startSession } from './startSession';

test('neither a missing push service nor unreadable settings keep anybody out', async () => {
  await save_auth_tokens('token', 'refresh');
  jest.spyOn(storage, 'all').mockRejectedValueOnce(new Error('The database is damaged'));
  await hydrateStore();
  expect(store.getState().token).toBe('token');

  jest.spyOn(push, 'register').mockRejectedValueOnce(new Error('The system did not respond'));
  jest.spyOn(push, 'token').mockRejectedValueOnce(new Error('There is no push service'));
  global.fetch = jest.fn(async () => Response.json({ user: { id: 7 }, rooms: [] }));
  expect(await startSession()).toMatchObject({ auth: true });
  expect(store.getState().user?.id).toBe(7);
});

test('lists that are missing and odd records leave the rest to the user', async () => {
  // Both have an id but a broken list inside: they are kept and the list becomes empty, while
  // `null` and the room without an id are dropped.
  const order = { id: 1, active: true, services: null };
  const room = { room_id: 5, participants: null };
  global.fetch = jest.fn(async () =>
    Response.json({
      ...{ user: { id: 7 }, sub: [null, order], tiles: null, services: 'none' },
      ...{ members: null, rooms: [{}, room], messages: [{ room_id: 5, messages: null }, null] },
    }),
  );
  await startSession();
  const { subs, tiles, services, chat } = store.getState();
  expect([subs, tiles, services]).toEqual([[{ ...order, services: [] }], [], []]);
  expect(chat.rooms).toMatchObject([{ ...room, participants: [] }]);
  expect(chat.messages).toEqual([{ room_id: 5, messages: [] }]);
});

test('what another user of the phone could not send is never sent as one’s own', async () => {
  await endSession();
  const message = { id: -1, room_id: 5, user_id: 1, content: 'Between us' };
  // Written by user 1, whereas the account that signs in below is user 7, so this message must not
  // join the room's list.
  await storage.set('written/chat', { userId: 1, outbox: [{ message, state: 'waiting' }] });
  const messages = [{ room_id: 5, messages: [] }];
  global.fetch = jest.fn(async () =>
    Response.json({ user: { id: 7 }, rooms: [{ room_id: 5 }], messages }),
  );
  await startSession();
  expect(store.getState().chat.messages).toEqual(messages);
});

test.each([
  ['accepted', Response.json({ user: { id: 7 } }), [2, 1]],
  ['refused', Response.json({}, { status: 401 }), []],
])('chats that came before the account is %s wait for it', async (_, account, shown) => {
  await endSession();
  store.dispatch(authActions.login('token', { id: 7 }));
  const message = (id: number) => ({ id, room_id: 5, user_id: 1 }) as ChatMessage;
  const chats = { rooms: [{ room_id: 5 }], messages: [{ room_id: 5, messages: [message(1)] }] };
  let answer = () => {};
  // Holds the account's answer back until `answer` is called, while the chats are answered at
  // once.
  const answered = new Promise<Response>((resolve) => {
    answer = () => resolve(account);
  });
  global.fetch = jest.fn(async (url) =>
    String(url).endsWith('/user/sub') ? answered : Response.json(chats),
  );
  const start = startSession();
  await waitFor(() => expect(fetch).toHaveBeenCalledTimes(3));
  // Gives the chats' answer time to be worked off; otherwise the empty list would prove nothing.
  await new Promise(setImmediate);
  expect(store.getState().chat.rooms).toEqual([]);
  // What the socket tells meanwhile is newer than the answer.
  store.dispatch(chatActions.setChatMessage(message(2)));
  answer();
  await start;
  // Accepted, the answer's message 1 joins message 2, newest first; refused, neither is shown.
  expect(messagesOf(5).map(({ id }) => id)).toEqual(shown);
});

test('a session that is refused to all who ask at once ends once', async () => {
  await endSession();
  store.dispatch(authActions.login('token', { id: 7 }));
  const ending = jest.spyOn(push, 'deleteToken').mockClear();
  const refused = () => Response.json({ code: 'AUTH401' }, { status: 401 });
  let answerLate = () => {};
  global.fetch = jest.fn(async (url) => {
    // This refusal is kept until another user has signed in. It belongs to the session 'token' and
    // must not end 'next'.
    if (!String(url).endsWith('/chat/user')) return refused();
    return new Promise<Response>((resolve) => {
      answerLate = () => resolve(refused());
    });
  });
  await startSession();
  expect(store.getState().session).toBeNull();
  store.dispatch(authActions.login('next', { id: 8 }));
  answerLate();
  await new Promise(setImmediate);
  expect(store.getState().session).toBe('next');
  expect(ending).toHaveBeenCalledTimes(1);
});

test('a start that a new window finds under way leaves none behind for the next one', async () => {
  store.dispatch(authActions.login('token', { id: 7 }));
  let plan = 'none';
  global.fetch = jest.fn(async () => Response.json({ user: { id: 7, name: plan }, rooms: [] }));
  const start = () =>
    queryClient.fetchQuery({
      queryKey: ['AppInit', 'token'],
      queryFn: () => sessionStart('token'),
    });
  const first = start();
  // The query is already fetching, so this must return without setting `begun`. A start left there
  // would be taken by the second `start()` below, which would then show 'none' instead of
  // 'bought'.
  beginSession('token');
  await first;
  await new Promise(setImmediate);
  plan = 'bought';
  expect((await start())?.body).toMatchObject({ user: { name: plan } });
  queryClient.clear();
});

test('a push token that comes too late for the start, or changes during it, is registered', async () => {
  const told = () =>
    jest
      .mocked(fetch)
      .mock.calls.filter(([url]) => String(url).endsWith('/push-token/add'))
      .map(([, init]) => JSON.parse(String(init?.body)).token);
  global.fetch = jest.fn(async () => Response.json({}));
  // The start knew `early`; the token changes before anybody follows it, so that following has to
  // compare the two and tell the server the new one.
  const early = phone.pushToken;
  phone.renewPushToken();
  const changed = phone.pushToken;
  const stop = followPushToken(early);
  await waitFor(() => expect(told()).toEqual([changed]));
  phone.renewPushToken();
  await waitFor(() => expect(told()).toEqual([changed, phone.pushToken]));
  stop();
  // A token that is already known is not sent again, and a follower that was stopped at once hears
  // no renewal: the count stays at two.
  followPushToken(phone.pushToken)();
  phone.renewPushToken();
  expect(told()).toHaveLength(2);
});

// The code decides, not the status, which is 403 in all rows. For 'AUTH401' the app's own text
// replaces the server's; for 'APP_MISMATCH' the server's words count, and a standard text stands
// in without them.
test.each([
  ['AUTH401', 'jwt expired', 'Your session has expired. Please login again'],
  ['APP_MISMATCH', undefined, 'Invalid session found, Please login again'],
  ['APP_MISMATCH', 'Please use the other app', 'Please use the other app'],
])('a session that the server ends with %s and "%s" says why', async (code, message, text) => {
  store.dispatch(authActions.login('token', { id: 7 }));
  global.fetch = jest.fn(async () => Response.json({ code, message }, { status: 403 }));
  expect(await startSession()).toBeNull();
  expect(store.getState().token).toBeNull();
  // The host is mounted after the text was told, and still has to show it.
  const { getByText } = await render(<SnackbarHost />);
  expect(getByText(text)).toBeTruthy();
});

test('the phone learns of the app’s calls after every start that was not put off', () => {
  // A body with `message` is a start put off: `afterStart` returns before it sets up anything.
  afterStart({ auth: true, body: { message: 'Back in an hour' } as SubscriptionInfo });
  expect(phone.callUi).toBeNull();
  afterStart({ auth: false });
  expect(phone.callUi).not.toBeNull();
});
