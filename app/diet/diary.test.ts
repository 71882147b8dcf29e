import { storeOnce } from './diary';
import type { PlannedMeal } from './records';

test('meals whose answer got lost with the connection are not sent again', async () => {
  const stored = [{ id: 1, name: 'Soup' }] as PlannedMeal[];
  let isOnline = true;
  const read = async () => {
    if (!isOnline) throw new Error('Unable to reach services');
    return [...stored];
  };
  const send = async () => {
    stored.push({ id: stored.length + 1, name: 'Soup' } as PlannedMeal);
    isOnline = false;
    throw new Error('Unable to reach services');
  };
  const queue = [{ name: 'Soup' }];
  await expect(storeOnce(queue, send, read, read)).rejects.toThrow('Unable to reach services');
  isOnline = true;
  await storeOnce(queue, send, read, read);
  expect(stored).toHaveLength(2);
});
