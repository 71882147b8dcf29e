/*
 * Runs `saveOver` against a server of one record, held in `stored`. A save reads that record, lays
 * its changes over it and writes the result back, unless `isBroken` makes the read fail first.
 * Both variables are set anew before each test, and the query cache is emptied after it.
 */
import { queryClient } from './queryClient';
import { carriedOver, saveOver } from './saveOver';

interface Client {
  phone: string;
  remarks: string;
}
let stored: Client;
let isBroken: boolean;
const reach = async () => {
  if (isBroken) throw new Error('Unable to reach services');
};
const read = async () => {
  await reach();
  return stored;
};
/** Stores it, and may lose the answer or the whole connection on the way back. */
const save = (changes: Partial<Client>, fate: 'answered' | 'unheard' | 'cut' = 'answered') =>
  saveOver(
    { key: ['client'], read },
    (newest) => ({ ...newest, ...changes }),
    async (client) => {
      stored = { ...client };
      isBroken = fate === 'cut';
      // The record is stored by now, so an 'unheard' save fails for its caller and still counts
      // for the next read.
      if (fate !== 'answered') throw new Error('Unable to reach services');
      return 'saved';
    },
  );

beforeEach(() => {
  stored = { phone: '1', remarks: '' };
  isBroken = false;
});
afterEach(() => queryClient.clear());

test('what was written elsewhere since the app has read the record stays', async () => {
  // The cache keeps the empty remarks; a save built on it would wipe out the allergy.
  queryClient.setQueryData(['client'], stored);
  stored = { phone: '1', remarks: 'Allergic to nuts' };
  expect(await save({ phone: '2' })).toBe('saved');
  expect(stored).toEqual({ phone: '2', remarks: 'Allergic to nuts' });
});

test('of two saves at once the second one begins when the first has ended, however', async () => {
  // Both start in the same tick. If the second read did not wait, it would still see phone '1' and
  // send that back.
  const saves = [save({ phone: '2' }, 'unheard'), save({ remarks: 'Allergic to nuts' })];
  expect(await Promise.allSettled(saves)).toMatchObject([
    { status: 'rejected', reason: { message: 'Unable to reach services' } },
    { status: 'fulfilled' },
  ]);
  expect(stored).toEqual({ phone: '2', remarks: 'Allergic to nuts' });
});

test.each([
  ['nothing', [], [1, 2], [1, 2]],
  ['put in', [[3, true]], [1, 2], [1, 2, 3]],
  ['put in on both sides', [[3, true]], [3], [3]],
  ['taken out', [[1, false]], [1, 2, 4], [2, 4]],
  ['taken out on both sides', [[1, false]], [2], [2]],
] satisfies [string, [number, boolean][], number[], number[]][])(
  'a list with %s here',
  (_, changes, newest, whole) => {
    expect(carriedOver(new Map<number, boolean>(changes), newest)).toEqual(whole);
  },
);
