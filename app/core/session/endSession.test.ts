/*
 * Checks how a session ends on the phone: what becomes of the store, the message in sight and the
 * unsaved words. The tests go through the real store and the module's own state, so what one
 * leaves there is met by the next. Time is faked, which lets the waiting for a silent push service
 * pass at once.
 */
import { ConnectivityError, NO_ANSWER } from '../http/errors';
import { files } from '../platform/files';
import { push } from '../platform/notices/push';
import { showSnackbar, snackbar } from '../platform/snackbar';
import { storage } from '../platform/storage';
import { authActions, store } from '../store';
import {
  clearTraces,
  endSession,
  leaveSession,
  SESSION_EXPIRED,
  serverAnswers,
  WRITTEN,
} from './endSession';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a push service that does not answer keeps nobody signed in, nor signs the next user out', async () => {
  jest.spyOn(push, 'deleteToken').mockReturnValue(new Promise(() => {}));
  store.dispatch(authActions.login('first', { id: 1 }));
  const ending = endSession();
  // More than the 4000 ms that the end waits for its steps, so it goes on without the push
  // service.
  await jest.advanceTimersByTimeAsync(5000);
  await ending;
  expect(store.getState().token).toBeNull();

  // A second reason to end the same session, while somebody signs in.
  const again = endSession();
  // The end has noted its session before this sign-in. When its wait is over it finds another one
  // and leaves the store alone.
  store.dispatch(authActions.login('second', { id: 2 }));
  await jest.advanceTimersByTimeAsync(5000);
  await again;
  expect(store.getState().token).toBe('second');
});

test('a message in sight ends with the session that it is of, and its reason is read', async () => {
  showSnackbar('Tracking stopped', { action: { label: 'Undo', onPress: () => {} } });
  await endSession();
  expect(snackbar.shown()).toBeUndefined();
  await endSession(SESSION_EXPIRED);
  expect(snackbar.shown()?.text).toBe(SESSION_EXPIRED);
});

const lost = () => Promise.reject(new ConnectivityError(NO_ANSWER));
test.each<[string, string, () => Promise<unknown>]>([
  ['the session answers, and ends some day', SESSION_EXPIRED, async () => {}],
  ['an answer that everybody gets says nothing of the session', 'You have left', lost],
])('who has read that nobody knows whether they have left: %s', async (_, told, ask) => {
  store.dispatch(authActions.login('first', { id: 1 }));
  const late = { reason: 'You have left', keepsWords: true };
  await expect(leaveSession(lost, late, ask)).rejects.toThrow('may have been done or not');
  expect(store.getState().token).toBe('first');

  // Only now is `ask` called. If it succeeds, the late reason is dropped and the next end gives
  // its own; if it is lost too, "You have left" still stands.
  serverAnswers();
  await jest.advanceTimersByTimeAsync(0);
  await endSession(SESSION_EXPIRED);
  expect(store.getState().token).toBeNull();
  expect(snackbar.shown()?.text).toBe(told);
});

test('a photo that waits to be sent stays with the words until somebody else signs in', async () => {
  const clear = jest.spyOn(files, 'clearCaches');
  await storage.set(`${WRITTEN}chat`, { userId: 1 });
  await endSession(SESSION_EXPIRED);
  await clearTraces(1);
  // The entry names user 1 as its writer, so it stays, and the caches with it. For user 2 nothing
  // is left to keep, and both are cleared.
  expect(clear).not.toHaveBeenCalled();
  await clearTraces(2);
  expect(clear).toHaveBeenCalled();
});
