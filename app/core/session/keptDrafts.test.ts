/*
 * Follows drafts from the screen to the phone's disk and back, over restarts of the app and ends
 * of the session. A restart is played by a second `keptDrafts` of the same name, which shares
 * nothing with the first but the disk. The drafts made here stay registered for the end of a
 * session, so later ends reach them as well.
 */
import { push } from '../platform/notices/push';
import { storage } from '../platform/storage';
import { authActions, store } from '../store';
import { clearTraces, endSession, SESSION_EXPIRED } from './endSession';
import { keptDrafts } from './keptDrafts';

/** Each start of the app holds its own; the phone's disk stays. */
const start = (name = 'test') => keptDrafts<{ text: string }>(name);
/**
 * A timer fires after the promise steps that are already waiting, which gives a write on a quick
 * disk time to finish.
 */
const written = () => new Promise((resolve) => setTimeout(resolve));

test('what was written is there after a restart, until it is taken away', async () => {
  const before = start();
  before.change(7, { text: 'Dear diary' });
  before.change(8, { text: 'Another page' });
  await written();

  const after = start();
  // Undefined means not read yet; null, further down, means read and not there.
  expect(after.of(7)).toBeUndefined();
  // A change that comes before the disk is read takes no other page away.
  after.change(8, { text: 'Another page, changed' });
  // What was read goes under what was changed meanwhile: page 7 comes from the disk, page 8 keeps
  // its newer text.
  await after.restore();
  expect(after.of(7)).toEqual({ text: 'Dear diary' });
  expect(after.of(8)).toEqual({ text: 'Another page, changed' });
  after.change(7, null);
  await written();

  const last = start();
  await last.restore();
  expect([last.of(7), last.of(8)]).toEqual([null, { text: 'Another page, changed' }]);
});

test('the next user of the phone reads nothing of it', async () => {
  const drafts = start();
  drafts.change(7, { text: 'Dear diary' });
  await endSession();
  expect(drafts.of(7)).toBeUndefined();
  await drafts.restore();
  expect(drafts.of(7)).toBeNull();
  expect(JSON.stringify(await storage.all())).not.toContain('diary');
});

test('nor of what is still written while the session ends', async () => {
  const drafts = start();
  let goOn = () => {};
  const slow = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Holds the end open after its first round of releases, so that the next change falls between
  // that round and the second one.
  jest.spyOn(push, 'deleteToken').mockReturnValueOnce(slow);
  const ended = endSession();
  await written();
  drafts.change(7, { text: 'Dear diary' });
  goOn();
  await ended;
  expect(drafts.of(7)).toBeUndefined();
  await drafts.restore();
  expect(drafts.of(7)).toBeNull();
  expect(JSON.stringify(await storage.all())).not.toContain('diary');
});

test.each([
  ['the same user', 1, { text: 'Dear diary' }],
  ['another one', 2, null],
])('when the server ends the session, it waits: %s signs in', async (_, id, found) => {
  store.dispatch(authActions.login('first', { id: 1 }));
  const drafts = start();
  drafts.change(7, { text: 'Dear' });
  await written();
  drafts.change(7, { text: 'Dear diary' });
  await written();
  await endSession(SESSION_EXPIRED);
  expect(drafts.of(7)).toBeUndefined();
  // Nobody is signed in when the drafts are read again, so it is this clearing, by the writer's
  // id, that decides whether they are found.
  await clearTraces(id);
  await drafts.restore();
  expect(drafts.of(7)).toEqual(found);
});

test('a slow disk costs nobody the last words when the server ends the session', async () => {
  store.dispatch(authActions.login('first', { id: 1 }));
  const drafts = start('slow');
  await drafts.restore();
  // Bound before the spy takes its place, or the slow version would call itself.
  const write = storage.set.bind(storage);
  jest.spyOn(storage, 'set').mockImplementation(async (...entry) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await write(...entry);
  });
  // This write takes 20 ms and is still under way when the next change and the end come. Both
  // later texts must reach the disk after it.
  drafts.change(7, { text: 'Dear' });
  await written();
  drafts.change(7, { text: 'Dear diary' });
  const ended = endSession(SESSION_EXPIRED);
  // The screens are still open.
  drafts.change(8, { text: 'Another page' });
  await ended;
  jest.restoreAllMocks();

  await clearTraces(1);
  const after = start('slow');
  await after.restore();
  expect([after.of(7), after.of(8)]).toEqual([{ text: 'Dear diary' }, { text: 'Another page' }]);
});
