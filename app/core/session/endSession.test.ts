import { ConnectivityError } from '../http/errors';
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
  sessionGoesOn,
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
  await jest.advanceTimersByTimeAsync(5000);
  await ending;
  expect(store.getState().token).toBeNull();

  // A second reason to end the same session, while somebody signs in.
  const again = endSession();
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

const unreachable = new ConnectivityError('Unable to reach services');
test.each<[string, string, (answer: (lost?: Error) => void) => unknown]>([
  ['the answer comes late', 'You have left', (answer) => answer()],
  ['another request meets the end', 'You have left', () => endSession(SESSION_EXPIRED)],
  [
    'the answer is lost, and another request meets the end',
    'You have left',
    async (answer) => {
      answer(unreachable);
      await jest.advanceTimersByTimeAsync(0);
      await endSession(SESSION_EXPIRED);
    },
  ],
  [
    'it did not arrive, and the session ends some day',
    SESSION_EXPIRED,
    async (answer) => {
      answer(unreachable);
      await jest.advanceTimersByTimeAsync(0);
      sessionGoesOn();
      await endSession(SESSION_EXPIRED);
    },
  ],
])('who has read that nobody knows whether they have left: %s', async (_, told, end) => {
  store.dispatch(authActions.login('first', { id: 1 }));
  let answer: (lost?: Error) => void = () => {};
  const tell = () =>
    new Promise<void>((resolve, reject) => {
      answer = (lost) => (lost ? reject(lost) : resolve());
    });
  const leaving = leaveSession(tell, { reason: 'You have left', keepsWords: true });
  leaving.catch(() => {});
  await jest.advanceTimersByTimeAsync(30_000);
  await expect(leaving).rejects.toThrow('may have been done or not');
  expect(store.getState().token).toBe('first');

  end(answer);
  await jest.advanceTimersByTimeAsync(100);
  expect(store.getState().token).toBeNull();
  expect(snackbar.shown()?.text).toBe(told);
});

test('a photo that waits to be sent stays with the words until somebody else signs in', async () => {
  const clear = jest.spyOn(files, 'clearCaches');
  await storage.set(`${WRITTEN}chat`, { userId: 1 });
  await endSession(SESSION_EXPIRED);
  await clearTraces(1);
  expect(clear).not.toHaveBeenCalled();
  await clearTraces(2);
  expect(clear).toHaveBeenCalled();
});
