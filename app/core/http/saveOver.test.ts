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
const query = {
  queryKey: ['client'],
  queryFn: async () => {
    await reach();
    return stored;
  },
};
/** Stores it, and may lose the answer or the whole connection on the way back. */
const save = (changes: Partial<Client>, fate: 'answered' | 'unheard' | 'cut' = 'answered') =>
  saveOver(
    query,
    (newest) => ({ ...newest, ...changes }),
    async (client) => {
      stored = { ...client };
      isBroken = fate === 'cut';
      if (fate !== 'answered') throw new Error('Unable to reach services');
      return 'saved';
    },
  );

beforeEach(() => {
  stored = { phone: '1', remarks: '' };
  isBroken = false;
});
afterEach(() => queryClient.clear());

test('a record that was read long ago takes nothing with it that was written since', async () => {
  await queryClient.fetchQuery(query);
  stored = { phone: '1', remarks: 'Allergic to nuts' };
  expect(await save({ phone: '2' })).toBe('saved');
  expect(stored).toEqual({ phone: '2', remarks: 'Allergic to nuts' });
});

test('what has arrived unheard is no failure, as far as anybody can look', async () => {
  await expect(save({ phone: '2' }, 'unheard')).resolves.toBeUndefined();
  await expect(save({ phone: '3' }, 'cut')).rejects.toThrow('Unable to reach services');
});

test('a read that has begun before the last change does not pass for the newest', async () => {
  let answer = () => {};
  const slow = new Promise<Client>((resolve) => {
    const old = stored;
    answer = () => resolve(old);
  });
  const reading = queryClient.fetchQuery({ ...query, queryFn: () => slow }).catch(() => {});
  stored = { phone: '1', remarks: 'Allergic to nuts' };
  await save({ phone: '2' });
  answer();
  await reading;
  expect(stored.remarks).toBe('Allergic to nuts');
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
