import { ConnectivityError } from '../../../core/http/errors';
import { queryClient } from '../../../core/http/queryClient';
import { addTo } from './lists';

// Its timers would keep the test from ending.
afterEach(() => queryClient.clear());

test('hours that never reached the server do not pass for those that were added before', async () => {
  let stored = [{ id: 1 }];
  const list = {
    queryKey: ['hours'],
    queryFn: async () => stored,
    remove: async () => {},
    removed: '',
  };
  await queryClient.fetchQuery(list);
  const store = async () => {
    stored = [...stored, { id: stored.length + 1 }];
  };
  const lost = () => Promise.reject(new ConnectivityError('Unable to reach services'));
  await addTo(list, 1, store);
  await expect(addTo(list, 1, lost)).rejects.toThrow('Unable to reach services');
  // This one is there: only the answer was lost.
  await addTo(list, 1, () => store().then(lost));
  expect(stored).toHaveLength(3);
});
