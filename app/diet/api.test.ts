/*
 * Checks that analyzeMeal takes an answer with null items as a photo without food, but rejects an
 * empty answer with its failure text.
 */
import { analyzeMeal } from './api';

const analysed = (answer: string) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(answer));
  return analyzeMeal('blob:photo', 'Lunch');
};

test('a photo without food is one that the server has read', async () => {
  expect(await analysed('{"items":null}')).toEqual({ meal_name: '', items: [] });
  await expect(analysed('')).rejects.toThrow('something went wrong');
});
