import { analyzeMeal, saveAnalyzedMeal } from './api';

const analysed = (answer: string) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(answer));
  return analyzeMeal('blob:photo', 'Lunch');
};

test('a photo without food is one that the server has read', async () => {
  expect(await analysed('{"items":null}')).toEqual({ meal_name: '', items: [] });
  await expect(analysed('')).rejects.toThrow('something went wrong');
});

test('who changes the portions of a photographed meal after a lost answer has eaten those alone', async () => {
  type Seen = Parameters<typeof saveAnalyzedMeal>[0]['meals'][number];
  let stored: { id: number; name: string; quantity: number; mealType: string }[] = [];
  let isBroken = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    if (isBroken) throw new TypeError('Network request failed');
    const [, gone] = /deleteMeal\/(\d+)/.exec(String(url)) ?? [];
    if (gone) {
      stored = stored.filter(({ id }) => id !== Number(gone));
      return Response.json({ status: 1 });
    }
    if (init?.method !== 'POST') return Response.json({ foodTimeline: { lunch: stored } });
    const [{ name, quantity }] = JSON.parse(String(init.body)).meals;
    // The first answer gets lost, and the connection with it.
    isBroken = stored.length === 0;
    stored.push({ id: quantity, name, quantity, mealType: 'lunch' });
    if (isBroken) throw new TypeError('Network request failed');
    return Response.json({});
  });
  const save = (quantity: number) => {
    const meals = [{ name: 'Dal', quantity, date: '2024-05-10' } as Partial<Seen> as Seen];
    return saveAnalyzedMeal({ mealType: 'Lunch', meals, seen: 1 });
  };
  await expect(save(1)).rejects.toThrow('Unable to reach services');
  isBroken = false;
  stored.push({ id: 9, name: 'Tea', quantity: 1, mealType: 'lunch' });
  await save(2);
  expect(stored.map(({ name, quantity }) => `${quantity} ${name}`)).toEqual(['1 Tea', '2 Dal']);
});
