/*
 * Plays lost and refused answers against `sendOnce`, with `stored` as the server's list of wishes.
 * Each request of `adder`, whether count, send or look, passes through `answer`, which takes the
 * next entry of `fates` and throws it if there is one. The order of `fates` therefore decides
 * which step fails. Fake timers move the clock by which a doubt runs out, and the login gives the
 * session that is part of a wish's name.
 */
import { authActions, store } from '../store';
import { ConnectivityError, ServerError } from './errors';
import { sendOnce } from './sendOnce';

const lost = new ConnectivityError();
const refused = new ServerError('No', 403);
/** What becomes of the next requests. The others are answered. */
let fates: Error[] = [];
let stored: string[] = [];
const answer = <Answer>(value: Answer): Answer => {
  const fate = fates.shift();
  if (fate) throw fate;
  return value;
};

beforeEach(() => {
  jest.useFakeTimers();
  fates = [];
  stored = [];
  store.dispatch(authActions.login('first', { id: 1 }));
});
afterEach(() => jest.useRealTimers());

/** People do wish the same twice. */
const adder = () =>
  sendOnce({
    before: async (wish: string) => answer(stored.filter((one) => one === wish).length),
    async send(wish: string) {
      // Stored before the fate is drawn: a lost answer leaves the wish on the server.
      stored.push(wish);
      return answer('answered');
    },
    find: async (wish, before) =>
      answer(stored.filter((one) => one === wish).length > before ? 'found' : undefined),
  });

/**
 * As long as a doubt lasts. Its end must still lie ahead to count, so at exactly this time it is
 * over.
 */
const LATER = 5 * 60_000;
test.each<[string, Error[], () => unknown, string[], string]>([
  ['the answer gets lost', [lost], () => {}, ['apple', 'apple'], 'answered'],
  ['the line goes, too', [lost, lost], () => {}, ['apple'], 'found'],
  ['the evening is another time', [lost, lost], () => LATER, ['apple', 'apple'], 'answered'],
  [
    'somebody else has the phone',
    [lost, lost],
    () => void store.dispatch(authActions.login('second', { id: 2 })),
    ['apple', 'apple'],
    'answered',
  ],
  [
    'the look for it is refused',
    [lost, lost],
    () => void fates.push(refused),
    ['apple', 'apple'],
    'answered',
  ],
])('the same wish once more, when %s', async (_, first, meanwhile, all, outcome) => {
  const add = adder();
  // The leading undefined lets the count pass. The first `lost` then hits the send, and a second
  // one the look after it.
  fates = [undefined as never, ...first];
  await add('apple').catch(() => {});
  jest.advanceTimersByTime(Number(meanwhile() ?? 0));
  expect(await add('apple')).toBe(outcome);
  expect(stored).toEqual(all);
});

test('another wish neither waits nor asks, and two presses at once are one', async () => {
  const add = adder();
  fates = [undefined as never, lost, lost];
  await expect(add('apple')).rejects.toBe(lost);
  expect(await Promise.all([add('pear'), add('pear')])).toEqual(['answered', 'answered']);
  expect(stored).toEqual(['apple', 'pear']);
});

test('where nobody may look beforehand it is sent all the same; on a dead line it is not', async () => {
  const add = adder();
  // The refused count leaves nothing to compare with, so the lost send fails without a look.
  fates = [refused, lost];
  // Nothing to compare with, and so no look.
  await expect(add('apple')).rejects.toBe(lost);
  // Here the count itself is lost, which ends the try before `send` can store a pear.
  fates = [lost];
  await expect(add('pear')).rejects.toBe(lost);
  expect(stored).toEqual(['apple']);
});
