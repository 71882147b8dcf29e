import { ConnectivityError } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { adderTo } from './lists';

// Its timers would keep the test from ending.
afterEach(() => queryClient.clear());

const lose = () => Promise.reject(new ConnectivityError('Unable to reach services'));

/** A list on a server that can be out of reach. */
function server() {
  const line = { isBroken: false };
  const stored = [{ id: 1 }];
  const list = {
    queryKey: ['hours'],
    queryFn: async () => (line.isBroken ? lose() : [...stored]),
    remove: async () => {},
    removed: '',
  };
  const store = async (_day: string) => void stored.push({ id: stored.length + 1 });
  return { list, line, stored, store };
}

test('hours that never reached the server do not pass for those that were added before', async () => {
  const { list, stored, store } = server();
  await queryClient.fetchQuery(list);
  await adderTo(list)(1, store, 'Monday');
  await expect(adderTo(list)(1, lose)).rejects.toThrow('Unable to reach services');
  // These are there: only the answer was lost.
  await adderTo(list)(1, (day: string) => store(day).then(lose), 'Tuesday');
  expect(stored).toHaveLength(3);
});

test('who tries again after the connection broke does not enter the same hours twice', async () => {
  const { list, line, stored, store } = server();
  await queryClient.fetchQuery(list);
  const add = adderTo(list);
  const storeAndBreak = async (day: string) => {
    await store(day);
    line.isBroken = true;
    return lose();
  };
  await expect(add(1, storeAndBreak, 'Monday')).rejects.toThrow('Unable to reach services');
  await expect(add(1, store, 'Monday')).rejects.toThrow('Unable to reach services');
  line.isBroken = false;
  await add(1, store, 'Monday');
  expect(stored).toHaveLength(2);
  await add(1, store, 'Tuesday');
  expect(stored).toHaveLength(3);
});
