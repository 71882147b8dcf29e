import { addCustomFood, analyzeMeal } from './api';
import { emptyForm } from './custom/form';

const analysed = (answer: string) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(answer));
  return analyzeMeal('blob:photo', 'Lunch');
};

test('a photo without food is one that the server has read', async () => {
  expect(await analysed('{"items":null}')).toEqual({ items: [] });
  await expect(analysed('')).rejects.toThrow('something went wrong');
});

test('a food whose name ends with a blank is not stored again after a lost answer', async () => {
  const stored: { id: number; name: string }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
    if (init?.method !== 'POST') return new Response(JSON.stringify(stored));
    stored.push({ id: stored.length + 1, name: JSON.parse(String(init.body)).name });
    throw new TypeError('Network request failed');
  });
  expect(await addCustomFood(emptyForm('Dal '))).toBe(1);
  expect(stored).toHaveLength(1);
});
