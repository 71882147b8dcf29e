/*
 * Puts `startOnce` through bad connections, impatient presses and changes of user, and counts the
 * sessions that the server ends up with. `onTheWay` replaces `fetch` with a small server that
 * takes one `Way` from its list for each start or look, while `started` holds the uuids that
 * reached it. A test sets the ways first, presses next, and then compares the length of `started`
 * with the sessions that somebody would pay for.
 */
import { HOUR } from '../../core/dates/dates';
import { clearTraces, endSession } from '../../core/session/endSession';
import { authActions, store } from '../../core/store';
import { startWebSession } from './api';
import { joined, startOnce } from './startOnce';

/** What happens on the way to the server, request by request. */
type Way =
  | 'arrives'
  | 'arrives late'
  | 'is lost'
  | 'hangs'
  | 'loses its answer'
  | 'is refused'
  | 'breaks the server'
  | 'gets an empty answer';

/**
 * Shared by all tests here and emptied by `onTheWay`, so each test has to call that before its
 * first start.
 */
const started: string[] = [];
/** What the server says of a session that was begun. */
let begun = { active: true, state: 'active' };
/**
 * Requests beyond the listed ways simply arrive. Questions about a session's state are answered
 * from `begun` and use up no way, so a row lists starts and looks only.
 */
function onTheWay(...ways: Way[]) {
  started.splice(0);
  begun = { active: true, state: 'active' };
  global.fetch = jest.fn(async (url, init) => {
    if (String(url).includes('/session/video/')) return Response.json(begun);
    const way = ways.shift() ?? 'arrives';
    // Never settles, and is not noted in `started`: only the time limits of `startOnce` get past
    // it.
    if (way === 'hangs') return new Promise<Response>(() => {});
    if (way === 'is lost') throw new Error('No network');
    if (way === 'is refused')
      return Response.json({ message: 'No session is left' }, { status: 409 });
    if (way === 'breaks the server') return Response.json({}, { status: 500 });
    if (way === 'gets an empty answer') return Response.json(null);
    const isStart = init?.method === 'POST';
    const uuid = isStart ? JSON.parse(String(init.body)).uuid : String(url).split('/').at(-1);
    // Read before the push below. A look that 'arrives late' thus still gets a 404, though the
    // start counts as there from then on.
    const isThere = started.includes(uuid);
    if (isStart || way === 'arrives late') started.push(uuid);
    // Stands after the push, unlike 'is lost': the server has the session, and only the app does
    // not know.
    if (way === 'loses its answer') throw new Error('No network');
    if (!isStart && !isThere) return Response.json({}, { status: 404 });
    return Response.json({ id: 7, uuid, url: `https://meet.example/${uuid}` });
  });
}

const start = (name: string) =>
  startOnce(
    name,
    async (uuid) => ({ uuid, ...(await startWebSession(uuid, 1, 2)) }),
    ({ uuid, url }) => ({ uuid, url: url ?? '' }),
  );

// For 'is lost', 'arrives late' the first press sends a start that fails, and its look gets a 404
// while the uuid is noted. The second press looks for the same uuid, finds it and starts nothing,
// so one session is left.
test.each<[string, Way[]]>([
  ['nothing gets lost', []],
  ['the answer gets lost', ['loses its answer']],
  ['the answer gets lost, and the network is gone for a while', ['loses its answer', 'is lost']],
  ['the start gets lost', ['is lost', 'is lost']],
  ['the start arrives after it was looked for', ['is lost', 'arrives late']],
  ['the server refuses first', ['is refused']],
  ['a look for the lost start breaks the server', ['is lost', 'is lost', 'breaks the server']],
  ['a look for the lost start finds nothing', ['is lost', 'is lost', 'gets an empty answer']],
])('one session begins when %s', async (name, ways) => {
  onTheWay(...ways);
  // A failed press becomes its message, so that the next one still follows.
  const press = () => start(name).catch((error) => error.message);
  const answers = [await press(), await press(), await press()];
  expect(started).toHaveLength(1);
  expect(answers.at(-1)).toMatchObject({ url: `https://meet.example/${started[0]}` });
  // Whose call has broken off goes back into it.
  await joined(started[0] ?? '');
  // Since `joined`, the state is asked for as well: active leads back in, and the inactive 'valid'
  // set below makes the next press start a second session.
  await press();
  expect(started).toHaveLength(1);
  begun = { active: false, state: 'valid' };
  await press();
  expect(started).toHaveLength(2);
});

// The first start gives up after 15 seconds, looks, and finds nothing because it never arrived.
// Only then does the second have its turn, and its session is the one that counts.
test('a dead connection holds the next start up for a moment only', async () => {
  jest.useFakeTimers();
  onTheWay('hangs');
  const answers = [start('Kofi').catch(() => 'no answer'), start('Kofi')];
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await Promise.all(answers)).toMatchObject(['no answer', { uuid: started[0] }]);
  expect(started).toHaveLength(1);
  jest.useRealTimers();
});

// Inactive but 'created' still leads back in. So does a start 1.2 hours old: that is past the one
// hour for a session nobody has joined, but within the two for a joined one.
test('who has waited alone, or has run over, goes back into the same session', async () => {
  onTheWay();
  const first = await start('Ines');
  await joined(first.uuid);
  begun = { active: false, state: 'created' };
  expect(await start('Ines')).toEqual(first);
  begun = { active: true, state: 'active' };
  const later = Date.now() + 1.2 * HOUR;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  expect(await start('Ines')).toEqual(first);
  jest.restoreAllMocks();
});

// Starts of one name take turns, so the second begins by looking and finds what the first has
// started.
test('who presses again while the first start is on its way starts no second session', async () => {
  onTheWay();
  await Promise.all([start('Maya'), start('Maya')]);
  expect(started).toHaveLength(1);
});

// The first start arrives, but both its answer and the look are lost, so only the kept uuid leads
// to it. User 1 coming back gets into that session, which leaves one; user 2 must not, and starts
// a second.
test.each([
  ['back', 1, 1],
  ['another one', 2, 2],
])('when the session of the app ends, too, and its next user is %s', async (name, id, sessions) => {
  store.dispatch(authActions.login('token', { id: 1 }));
  onTheWay('loses its answer', 'is lost');
  await expect(start(name)).rejects.toThrow();
  await endSession(undefined, true);
  await clearTraces(id);
  store.dispatch(authActions.login('next', { id }));
  await start(name);
  expect(started).toHaveLength(sessions);
});
