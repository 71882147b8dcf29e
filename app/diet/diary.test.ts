import { storeOnce } from './diary';
import type { PlannedMeal } from './records';

test('meals whose answer got lost with the connection are not sent again, and later ones are', async () => {
  const stored = [{ id: 1, name: 'Soup' }] as PlannedMeal[];
  let isOnline = true;
  const read = async () => {
    if (!isOnline) throw new Error('Unable to reach services');
    return [...stored];
  };
  const send = async (meals: { name: string }[]) => {
    for (const { name } of meals)
      stored.push({ id: stored.length + 1, name: name.trim() } as PlannedMeal);
    isOnline = false;
    throw new Error('Unable to reach services');
  };
  const soup = { name: 'Soup ' };
  await expect(storeOnce([soup], send, read, read)).rejects.toThrow('Unable to reach services');
  isOnline = true;
  const queue = [soup, { name: 'Bread' }];
  await expect(storeOnce(queue, send, read, read)).rejects.toThrow('Unable to reach services');
  isOnline = true;
  await storeOnce(queue, send, read, read);
  expect(stored.map(({ name }) => name)).toEqual(['Soup', 'Soup', 'Bread']);
});
